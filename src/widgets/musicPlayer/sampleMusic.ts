/*
 * Builds a made-up music state with one playing song and two waiting ones. It goes through
 * translatedOnce because its titles and names are translated texts.
 */
import type { MusicState } from '@/core/model/live/live';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** What a preview plays while the stream has no music. */
export const sampleMusic = translatedOnce((): MusicState => {
  // The uids have to differ, since the queue uses them as React keys.
  const song = (uid: string, title: string, by: string, byName: string) => ({
    uid,
    videoId: '',
    title,
    seconds: 0,
    by,
    byName,
  });
  return {
    current: song('s', translate('השיר שמתנגן עכשיו'), 'noa', translate('נועה')),
    queue: [
      song('s2', translate('השיר הבא בתור'), 'itay', translate('איתי')),
      song('s3', translate('ועוד שיר'), 'dana', translate('דנה')),
    ],
    paused: false,
    volume: 60,
  };
});
