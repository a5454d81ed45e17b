/*
 * Sends the streamer's commands for the giveaway to the host and tells how they went. Everything
 * goes through run, which lets one request through at a time; open and clear put a confirmation
 * before it where people would be lost. The giveaway itself is not changed here: the hook reads
 * entries and winners from the state passed in.
 */
import { useRef, useState } from 'react';
import { api } from '@/core/host/api';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import type { GiveawayState } from '@/core/model/live/live';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';

type GiveawayOp = 'open' | 'close' | 'draw' | 'reopen' | 'reset';

/** What the streamer can do with the giveaway, one thing at a time. */
export function useGiveawayOps({ entries, winners }: GiveawayState, config: AppData['giveaway']) {
  // This one is for drawing the buttons; the ref below is the actual lock.
  const [busy, setBusy] = useState(false);
  // The second click of a quick pair comes before the page is drawn again.
  const isBusy = useRef(false);

  const run = async (op: GiveawayOp, success?: string) => {
    // A call during a request is dropped without a message.
    if (isBusy.current) return;
    isBusy.current = true;
    setBusy(true);
    const { ok, message } = await api.game('giveaway', op);
    isBusy.current = false;
    setBusy(false);
    // A success text hides the host's message. A draw passes none, so what the host says about it
    // is shown.
    if (!ok) toast.error(translate('ההגרלה לא הגיבה. ודא שהאפליקציה פועלת ונסה שוב.'));
    else if (success) toast(success);
    // The winners are announced by themselves, but nobody sees them on the stream.
    else if (message) toast(message, { kind: 'info' });
  };

  return {
    busy,
    run,
    async open() {
      const body =
        winners.length > 0
          ? translate('{0} המשתתפים והזוכים של ההגרלה הנוכחית יימחקו, וההרשמה תיפתח מאפס.', formatHe(entries))
          : translate('{0} המשתתפים של ההגרלה הנוכחית יימחקו, וההרשמה תיפתח מאפס.', formatHe(entries));
      // With no entries nothing can be lost, so the question is skipped and the request goes out
      // at once.
      const isFree =
        entries === 0 ||
        (await confirm({
          title: translate('להתחיל הגרלה חדשה?'),
          confirmLabel: translate('התחל הגרלה חדשה'),
          body,
          danger: true,
        }));
      if (!isFree) return;
      await run('open', translate('ההרשמה פתוחה. הצופים כותבים {0} בצ׳אט', isolateLtr(config.keyword)));
    },
    async clear() {
      const agrees = await confirm({
        title: translate('לסגור ולנקות את ההגרלה?'),
        body: translate('המשתתפים והזוכים יימחקו מהמסך ומהשידור.'),
        confirmLabel: translate('נקה'),
        danger: true,
      });
      // Unlike open, this asks even when nobody has entered.
      if (agrees) await run('reset', translate('ההגרלה נוקתה'));
    },
  };
}

export type GiveawayOps = ReturnType<typeof useGiveawayOps>;
