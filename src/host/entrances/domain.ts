/*
 * Shows viewers' personal entrances when an event of theirs matches, and on request from a button
 * or the dashboard. Events pass through a chain of conditions, the last of which uses up the
 * entrance's limit. Requests skip that chain and go straight to the stored entrance. Both ways end
 * in the same `show`, whose reason, if it gives one, says why viewers don't see the entrance.
 */
import type { VipEntry } from '@/core/model/data/appData';
import type { EventOutcome } from '@/core/model/events/events';
import type { Limit } from '@/core/model/live/limits';
import { isolateText } from '@/core/model/text/textDirection';
import { normalizeUsername } from '@/core/model/viewers/username';
import { vipLabel } from '@/core/model/viewers/vipTexts';
import { vipMatchesEvent, vipPauseSeconds } from '@/core/model/viewers/vipTrigger';
import type { HostContext } from '../contract';
import { tellReasons } from '../play/reasons';
import { entrancesByViewer } from './byViewer';
import { type Showing, showEntrances } from './showing';

/**
 * Even 'always' has a pause, given in milliseconds; other frequencies are passed on as they are.
 */
const limitOf = ({ frequency }: VipEntry): Limit =>
  frequency === 'always' ? vipPauseSeconds * 1000 : frequency;

/** Greets the streamer's regular viewers with their own clips. */
export default function entrances(context: HostContext) {
  const { road, routes, data, player, services, translate, log } = context;
  const entrancesOf = entrancesByViewer(context);
  const show = showEntrances(context);

  const reasons = tellReasons(context);

  function tell(vip: VipEntry, { reason }: Showing, trial: object | undefined): void {
    if (reason)
      reasons.tell(reason, translate('כניסת ה-VIP {0}: {1}', isolateText(vipLabel(vip)), reason), trial);
  }

  /** What a streak of gifts has shown already: however long it is, it greets once, and at its beginning. */
  const shown = new WeakMap<EventOutcome, Set<string>>();

  road.join('entrances', 'increments', ({ event, source, turnout, outcome, limits }) => {
    if (event.type === 'viewers') return;
    for (const vip of entrancesOf(event.user)) {
      if (!vipMatchesEvent(vip, event) || (vip.trigger === 'first_activity' && !turnout.first)) continue;
      const already = shown.get(outcome) ?? new Set();
      if (already.has(vip.id)) continue;
      // Comes last because passing uses the limit up: an event that doesn't match mustn't cost the
      // viewer the one entrance of the day.
      if (!limits.pass({ [`entrance ${vip.id}`]: limitOf(vip) })) continue;
      shown.set(outcome, already.add(vip.id));
      outcome.vips.push(vipLabel(vip));
      // Not awaited, so the event goes on while the clip is prepared; a failure has to be caught
      // here, as nobody else would see it.
      show(vip, event.user.name, outcome)
        .then(showing => tell(vip, showing, source === 'simulated' ? outcome : undefined))
        .catch(error => log.error('An entrance was not shown', error));
    }
  });

  /** Shows the stored one, also when it is switched off, and uses nothing up. */
  async function showNow(id: string): Promise<Showing> {
    // Searches the stored list itself, since `entrancesOf` leaves out what is switched off.
    const vip = data.current.vips.find(each => each.id === id);
    if (!vip) return { sent: false, reason: translate('כניסת ה-VIP הזו נמחקה.') };
    const viewers = services.find('viewers');
    // The account's number goes first, as it outlasts a change of name. A viewer who isn't found
    // gets an empty name.
    const viewer = (vip.uid && viewers?.findByUid(vip.uid)) || viewers?.find(normalizeUsername(vip.handle));
    return show(vip, viewer?.name ?? '');
  }
  // Stricter than the test route below: any reason is a failure, even when the entrance was sent.
  player.offer('entrance', async ({ id }) => {
    const { reason } = await showNow(id);
    return reason ? { ok: false, message: reason } : { ok: true };
  });

  routes.post('/api/vips/:id/test', async ({ params }) => {
    const { sent, reason } = await showNow(params.id ?? '');
    const { portrait, landscape } = services.find('pages')!.presence();
    // Without an overlay the dashboard's previews show it, and that is what one tests with.
    const ok = sent && (!reason || portrait + landscape === 0);
    return { ok, seen: !reason, ...(reason && { message: reason }) };
  });
}
