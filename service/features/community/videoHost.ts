/**
 * The host of the community's videos. Tests can make uploads slow, or let the host still be processing a video:
 *
 *   service.answer('POST video-host/*', { delay: 2000 });
 *   service.answer('video-player/*', { body: { request: { files: { progressive: [] } } }, times: 1 });
 */
import { readSettings } from '../../../app.config';
import { sendFile } from '../../files';
import { ledger, picture, type Feature } from '../../kit';
import type { People } from '../../people';

/** The videos that the host has from the start, with the names of their files and posters. */
const samples: Record<string, string> = { '/videos/700001': 'delivery', '/videos/700002': 'harbour' };
/**
 * Taken by position, so the order of the entries in `samples` matters: the first uri becomes
 * DELIVERY, the second HARBOUR.
 */
export const [DELIVERY = '', HARBOUR = ''] = Object.keys(samples);

/**
 * Filled step by step during an upload: the first request makes an entry with the uri alone, the
 * second adds the file, and the completing one sets isFinished. The name and description can come
 * at any time after the first step.
 */
type Video = {
  /** "/videos/700003" */
  uri: string;
  file?: Blob;
  isFinished?: true;
  name?: string;
  description?: string;
};

/** The uploaded videos, also unfinished ones: uploadedVideos(service.people) */
export const uploadedVideos = ledger<Video>();

/**
 * Uploaded videos have no entry in `samples`, so they all share one road picture.
 */
export const posterOf = (uri: string) => picture(samples[uri] ?? 'photo-road-1');

/**
 * The samples count from the start, an upload only once it is completed. Until then the player's
 * config answers 404 for it.
 */
export const isHosted = (people: People, uri: string) =>
  uri in samples || uploadedVideos(people).some((video) => video.uri === uri && video.isFinished);

const settings = readSettings(process.env);
/**
 * Only the path of each address is used, as the prefix of the routes below.
 */
const host = new URL(settings.videoHostUrl).pathname;
const player = new URL(settings.videoPlayerUrl).pathname;

/** All renditions are the same small file. */
const renditions = ['720p', '240p', '360p'];

export const videoHost: Feature = ({ web, people }) => {
  const videos = uploadedVideos(people);
  const videoWith = (number: string) => videos.find(({ uri }) => uri === `/videos/${number}`);

  web.use(`${host}/*`, async (context, next) => {
    // The file addresses in the player's config carry no token, so paths under files/ pass without
    // one. All other paths below the prefix need it.
    const isPlayed = context.req.path.startsWith(`${host}/files/`);
    if (isPlayed || context.req.header('authorization')?.toLowerCase() === `bearer ${settings.videoHostToken}`)
      return next();
    return context.json({ error: 'You must provide a valid authenticated access token.' }, 401);
  });
  web.post(`${host}/me/videos`, ({ req, json }) => {
    // Goes on after the two samples: with two entries in the list, the next number is 700005.
    // Entries must only be added, since removing one would give a number out twice.
    const number = 700_003 + videos.length;
    videos.push({ uri: `/videos/${number}` });
    return json(
      {
        upload_link_secure: `${new URL(req.url).origin}${host}/upload/${number}?ticket=${number * 7}`,
        complete_uri: `/users/4100/uploads/${number}?signature=${number * 13}&upgrade=true`,
      },
      201,
    );
  });
  web.post(`${host}/upload/:number`, async (context) => {
    const video = videoWith(context.req.param('number'));
    // A form field that holds plain text arrives as a string, so the Blob check below refuses it.
    const file = (await context.req.parseBody()).file_data;
    if (!video || !(file instanceof Blob)) return context.json({ error: 'No file came.' }, 400);
    video.file = file;
    return context.body(null, 200);
  });
  // Completes an upload in spite of its method: nothing is removed. The file has to be there
  // first, and the location header tells the app the video's uri.
  web.delete(`${host}/users/4100/uploads/:number`, (context) => {
    const video = videoWith(context.req.param('number'));
    if (!video?.file || !context.req.query('signature')) return context.json({ error: 'Nothing was uploaded.' }, 400);
    video.isFinished = true;
    return context.body(null, 201, { location: video.uri });
  });
  web.patch(`${host}/videos/:number`, async (context) => {
    const video = videoWith(context.req.param('number'));
    if (!video) return context.json({ error: 'There is no such video.' }, 404);
    const { name, description } = await context.req.json<Pick<Video, 'name' | 'description'>>();
    // A field that is left out of the request is undefined here and replaces the earlier value
    // too.
    Object.assign(video, { name, description });
    return context.json({ uri: video.uri, name, description });
  });
  web.get(`${host}/files/:number`, (context) => {
    const file = videoWith(context.req.param('number'))?.file;
    return file ? sendFile(file, context.req.header('range')) : context.notFound();
  });

  web.get(`${player}/video/:number/config`, ({ req, json }) => {
    const number = req.param('number');
    const uri = `/videos/${number}`;
    if (!isHosted(people, uri)) return json({ message: 'This video does not exist.' }, 404);
    const { origin } = new URL(req.url);
    // Number 700001 leads to /media/delivery.mp4, while 700003 leads to the files route above.
    const file = samples[uri] ? `${origin}/media/${samples[uri]}.mp4` : `${origin}${host}/files/${number}`;
    const progressive = renditions.map((quality) => ({ quality, url: `${file}?quality=${quality}` }));
    return json({ request: { files: { progressive } } });
  });
};
