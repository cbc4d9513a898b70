// Tests and journeys use the development settings, whatever stands in the environment for a release.
for (const name of Object.keys(process.env)) if (name.startsWith('TOVALIN_')) delete process.env[name];
