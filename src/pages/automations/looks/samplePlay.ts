import { actionPlay } from '@/core/model/automations/actionPlay';
import type { AutomationAction, RuleOverlay } from '@/core/model/automations/automations';
import { defaultActionOf } from '@/core/model/data/newRecords';
import type { ActionPlay, GiftEvent } from '@/core/model/events/events';

export const SAMPLE_GIFT = {
  gift: 'Lion',
  coins: 29_999,
  count: 1,
  image:
    'https://p16-webcast.tiktokcdn.com/img/maliva/webcast-va/4fb89af2082a290b37d704e20f4fe729~tplv-obj.jpg',
} satisfies Partial<GiftEvent>;

export type SamplePlay = Omit<ActionPlay, 'id'>;

/** What a step shows on the stream, as if a viewer had just sent a gift. Its details come at once. */
export function samplePlay(
  step: AutomationAction | undefined,
  viewer: { name: string; avatar: string },
  overlay: RuleOverlay,
  text: string,
): SamplePlay {
  const event: GiftEvent = { type: 'gift', user: { id: 'sample', ...viewer }, ...SAMPLE_GIFT };
  const shown = { ...(step ?? { ...defaultActionOf('media'), duration: 0 }), text };
  const { what: _, ...play } = actionPlay(shown, { event, overlay: { ...overlay, delay: 0 } });
  // Only steps that show something come here.
  return play as SamplePlay;
}
