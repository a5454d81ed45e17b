import type { MediaFile } from '../../model/media/media';
import { useClipInfo } from '../clips/clipInfo';
import { formatClipDuration } from '../mediaTexts';

/** The length of a file in a list or among its facts. */
export function ClipDurationText({ file }: { file: MediaFile }) {
  const info = useClipInfo(file.url, file.kind, true);
  return info ? formatClipDuration(info.duration) || '—' : '…';
}
