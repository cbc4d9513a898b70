// Tests and journeys use the development settings, even if the environment has those of a release.
for (const name of Object.keys(process.env)) if (name.startsWith('TOVALIN_')) delete process.env[name];
