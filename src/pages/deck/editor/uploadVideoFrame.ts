import { api } from '@/core/host/api';
import { captureVideoFrame } from '@/core/media/clips/captureVideoFrame';
import { reloadMediaLibrary } from '@/core/media/library';
import { stillImageName } from '@/core/model/media/mediaNames';

/** The stills of videos, also those under way, as long as the dashboard is open. */
const frameUploads = new Map<string, Promise<string>>();

/** Puts a still of a video beside it into the library, once, and answers its address; empty when there is none. */
export async function uploadVideoFrame(video: string, clipName: string, folder: string): Promise<string> {
  const known = frameUploads.get(video);
  if (known) {
    const still = await known;
    if (!still || (await isThere(still))) return still;
    // The streamer has deleted it since.
    if (frameUploads.get(video) === known) frameUploads.delete(video);
    return uploadVideoFrame(video, clipName, folder);
  }
  const upload = takeFrame(video, clipName, folder).catch(() => '');
  frameUploads.set(video, upload);
  const still = await upload;
  // The next choice of the video tries again.
  if (!still) frameUploads.delete(video);
  return still;
}

async function isThere(still: string): Promise<boolean> {
  const files = await api.listMedia();
  return files === null || files.some(({ url }) => url === still);
}

async function takeFrame(video: string, clipName: string, folder: string): Promise<string> {
  const picture = await captureVideoFrame(video);
  if (!picture) return '';
  const file = new File([picture], stillImageName(clipName), { type: 'image/png' });
  const { ok, url } = await api.upload(file, folder);
  if (!ok || !url) return '';
  void reloadMediaLibrary();
  return url;
}
