/*
 * Sends a test event through the host api and reports the result in a toast: an error, the effects
 * it had, or a hint that leads to the simulator when nothing reacted. useTestSender wraps this
 * with the key of the running test, so that buttons can show it.
 */
import { useState } from 'react';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import type { EventOutcome } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { testViewer } from '@/core/model/viewers/testViewer';
import type { HomeTestEvent } from './homeTestEvents';

/** Sends an event from the test viewer, and tells what it set off. */
export async function sendTestEvent({ event, sentText }: HomeTestEvent): Promise<void> {
  const { ok, result } = await api.simulate(event(testViewer({ follower: true })));
  // The result is read below, so an answer without one counts as a failure even when ok is set.
  if (!ok || !result) {
    toast.error(translate('השליחה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.'));
    return;
  }
  const sent = translate(sentText);
  const effects = effectTexts(result);
  if (effects.length > 0) {
    toast(`${sent}: ${withCommas(effects)}`);
    return;
  }
  toast(translate('{0}. שום דבר לא הופעל.', sent), {
    kind: 'info',
    action: {
      label: translate('למה?'),
      run: () => {
        location.hash = '#/simulator';
      },
    },
  });
}

/**
 * Several VIP entries still give one text, while automations are counted: two automations and an
 * alert make two texts. An empty list means that nothing was set off.
 */
function effectTexts({ automations, vips, alert }: EventOutcome): string[] {
  const texts: string[] = [];
  if (automations.length === 1) texts.push(translate('הופעלה אוטומציה אחת'));
  if (automations.length > 1) texts.push(translate('הופעלו {0} אוטומציות', automations.length));
  if (vips.length > 0) texts.push(translate('הוצגה כניסת VIP'));
  if (alert) texts.push(translate('הוצגה התראה'));
  return texts;
}

export interface TestSender {
  /** The key of the test that is on its way. */
  sending: string | null;
  send: (test: HomeTestEvent) => Promise<void>;
}

export function useTestSender(): TestSender {
  // Holds one key, that of the latest test. If a follow is sent while a gift is still running, the
  // end of the gift finds 'follow' here and leaves it.
  const [sending, setSending] = useState<string | null>(null);
  return {
    sending,
    send: async test => {
      setSending(test.key);
      await sendTestEvent(test);
      // Another one may have been sent meanwhile.
      setSending(current => (current === test.key ? null : current));
    },
  };
}
