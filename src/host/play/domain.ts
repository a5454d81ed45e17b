import { z } from 'zod';
import type { OperationResult } from '@/core/model/data/result';
import { isGameErrorCode } from '@/core/model/games/gameErrors';
import { cutText } from '@/core/model/text/textDirection';
import { screenNumberOf } from '@/core/model/widgets/widget';
import type { HostContext } from '../contract';
import { isSeen } from './seen';

const longestSpeech = 300;

const soundShape = z.object({
  url: z
    .string()
    .max(2000)
    .regex(/^(\/media\/|https?:\/\/)/),
  volume: z.number().min(0).max(1),
});

/** Plays what needs no domain of its own: it is the pages', the games' or the viewers' already. */
export default function play({
  player,
  routes,
  send,
  services,
  data,
  nextId,
  refuse,
  translate,
}: HostContext) {
  const missing = () => refuse('זה לא זמין בגרסה הזו של TAVRO.');

  const isDeleted = (url: string) => url.startsWith('/media/') && services.find('media')?.has(url) === false;
  const deleted = () => refuse('הקובץ כבר לא במדיה. בחר קובץ אחר.');

  player.offer('clip', clip => {
    if (isDeleted(clip.url)) return deleted();
    // It would hold up the screen for seconds with nothing on it.
    if (clip.kind === 'media' && !clip.url && !clip.text) return refuse('בחר סרטון או תמונה');
    // The dashboard's previews play it in any case.
    send.all({ t: 'action', play: { ...clip, id: nextId() } });
    const screen = clip.screen || 1;
    return isSeen(services.find('pages')!, 'screen', widget => screenNumberOf(widget) === screen)
      ? { ok: true }
      : refuse('אף אוברליי פתוח לא מציג את מסך פעולות {0}, אז זה לא נראה בשידור.', screen);
  });

  /** Nobody here hears whether something sounds on the stream, so the streamer has to be told when it can't. */
  const unheard = () =>
    data.current.audioOutput === 'overlay'
      ? refuse(
          'אין אוברליי שיכול להשמיע צליל. הוסף את האוברליי ל-OBS, או לחץ בתוכו פעם אחת אם הוא פתוח בדפדפן.',
        )
      : refuse('אין דף שיכול להשמיע צליל. פתח את TAVRO, או לחץ בתוכו פעם אחת אם הוא פתוח בדפדפן.');
  player.offer('sound', ({ url, volume }) => {
    if (!url) return refuse('בחר צליל');
    if (isDeleted(url)) return deleted();
    // What the streamer has switched off hasn't failed, and only whoever tries it out is told so.
    if (!data.current.soundsEnabled) return { ok: true, message: translate('הצלילים מושתקים') };
    return send.sound({ id: nextId(), url, volume }) ? { ok: true } : unheard();
  });
  /** The page that plays the sounds may be one that has no voices, as inside some versions of OBS. */
  const unspoken = () =>
    data.current.audioOutput === 'overlay'
      ? refuse(
          'אין אוברליי שיכול להקריא. הוסף את האוברליי ל-OBS, או לחץ בתוכו פעם אחת אם הוא פתוח בדפדפן. אם לתוכנה שמציגה אותו אין קולות, החזר את השמע למחשב בהגדרות.',
        )
      : refuse(
          'אין דף שיכול להקריא. פתח את TAVRO, או לחץ בתוכו פעם אחת אם הוא פתוח בדפדפן, וודא שבמחשב מותקנים קולות להקראה.',
        );
  player.offer('speech', ({ text, maxQueue }) => {
    if (!text.trim()) return refuse('אין מה להקריא: הטקסט ריק.');
    const { voice, rate, pitch, volume } = data.current.tts;
    // The page counts the one that is being spoken, too.
    const limit = maxQueue === undefined ? {} : { maxQueue: maxQueue + 1 };
    return send.speech({ id: nextId(), text, voice, rate, pitch, volume, ...limit })
      ? { ok: true }
      : unspoken();
  });

  /** Games answer the pages in codes, and with a text where they have done what nobody can see. */
  const inWords = (answer: OperationResult = missing()) => {
    if (answer.ok) return { ...answer, ok: !answer.message };
    if (!isGameErrorCode(answer.message ?? '')) return answer;
    return answer.message === 'unknown game' ? missing() : refuse('הפעולה נכשלה. נסה שוב.');
  };
  player.offer('spin', ({ viewer }) => inWords(services.find('games')?.operate('wheel', 'spin', { viewer })));
  player.offer('time', ({ seconds, viewer }) =>
    inWords(services.find('games')?.operate('timer', 'add', { seconds, viewer })),
  );

  player.offer('chat', ({ text }) => services.find('chatBot')?.send(text) ?? missing());

  player.offer('points', ({ points, viewer }) => {
    const viewers = services.find('viewers');
    if (!viewers) return missing();
    if (!viewer) return refuse('אין צופה שאפשר לתת לו נקודות.');
    viewers.addPoints(viewer, points);
    return { ok: true };
  });

  routes.post('/api/sound/test', { body: soundShape }, ({ body: { url, volume } }) => {
    if (!data.current.soundsEnabled) return refuse('הצלילים מושתקים');
    return player.play({ what: 'sound', url, volume });
  });

  routes.post('/api/tts/test', { body: z.object({ text: z.string() }) }, ({ body }) => {
    const { volume, maxQueue } = data.current.tts;
    if (!volume) return refuse('עוצמת ההקראה היא 0, אז לא שומעים אותה.');
    return player.play({ what: 'speech', text: cutText(body.text, longestSpeech), maxQueue });
  });
}
