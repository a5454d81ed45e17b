import { actionPlay, needsEvent, type Occasion } from '@/core/model/automations/actionPlay';
import type { AutomationRule } from '@/core/model/automations/automations';
import { triggerKinds } from '@/core/model/automations/triggers';
import { whyUnspoken, withoutBlockedNames } from '@/core/model/chat/readAloud';
import type { TtsSettings } from '@/core/model/data/appData';
import type { OperationResult } from '@/core/model/data/result';
import type { EventOutcome, LiveEvent } from '@/core/model/events/events';
import { tellsOfEvent } from '@/core/model/events/eventText';
import type { Playable } from '@/core/model/events/plays';
import type { HostContext } from '../contract';
import { quotes } from '../feed/quotes';
import type { Circles } from './circles';
import { tellFailures } from './failures';
import { drawSteps } from './stepOrder';

/** A rule for every message, with a wait of minutes in it, would fill the memory in a busy chat. */
const mostWaiting = 5000;

export interface Order {
  rule: AutomationRule;
  /** What has happened on the stream set it off, and nobody who waits for its clips. */
  automatic?: boolean;
  occasion: Omit<Occasion, 'overlay'>;
  /** Of the event that set the rule off: the feed can then show its clips again. */
  outcome?: EventOutcome;
  /** What the streamer tries it out with: failures are then told each time. */
  trial?: object;
  /** Whoever runs it is answered why a step didn't begin, so nobody else is told. */
  answers?: boolean;
  /** Asked after each wait: the rule may have been switched off meanwhile. */
  isWanted: () => boolean;
}

interface Step {
  /** Names it among all steps of all rules. */
  key: string;
  /** Seconds after the step before. */
  delay: number;
  playable: Playable;
  /** There is nothing that its text could tell of. */
  isHollow: boolean;
  /** Why it stays silent, though nothing is wrong with the rule. */
  unspoken: string | null;
}

export const hollowReason = ({ trigger }: AutomationRule): string =>
  triggerKinds[trigger].events.length === 0
    ? 'הטקסט מזכיר מתנה או הודעה, וכאן לעולם אין כזו. ערוך את הטקסט כדי שיופיע.'
    : 'הטקסט מזכיר מתנה או הודעה, והפעם אין כזו. הוא יופיע כשזה יקרה בשידור.';

/** Nobody is there to get the points, or to have written what is to be read aloud after a command. */
const needsSomebody = (playable: Playable): boolean =>
  playable.what === 'points'
    ? !playable.viewer
    : (playable.what === 'speech' || playable.what === 'chat') && !playable.text.trim();

/** The streamer's blocked words hold for what viewers put into her texts. */
function asSpoken(
  settings: TtsSettings,
  playable: Playable,
  { event, viewer, parameters = '' }: Order['occasion'],
): Pick<Step, 'playable' | 'unspoken'> {
  if (playable.what !== 'speech') return { playable, unspoken: null };
  const user = event && event.type !== 'viewers' ? event.user : viewer;
  const written = [event && 'text' in event ? event.text : '', parameters];
  return {
    playable: user ? { ...playable, text: withoutBlockedNames(settings, playable.text, user) } : playable,
    unspoken: whyUnspoken(settings, playable.text, written),
  };
}

/** As many as clips wait for a screen: after a flood of commands or a raid the voice would go on for half an hour. */
const mostSpoken = 30;
/** They are thanked in any case. */
const paid: ReadonlySet<LiveEvent['type']> = new Set(['gift', 'treasure', 'subscribe', 'donation']);

/** Where too many clips wait for each other, a rose's gives way to a great gift's. */
function inQueue(playable: Playable, { automatic, occasion: { event } }: Order): Playable {
  if (!automatic) return playable;
  if (playable.what === 'speech' && event && !paid.has(event.type))
    return { ...playable, maxQueue: mostSpoken };
  if (playable.what !== 'clip') return playable;
  return { ...playable, automatic, worth: event?.type === 'gift' ? event.coins * event.count : 0 };
}

/** Plays the steps of a rule one after the other, each after its wait. Whatever else runs doesn't matter to them. */
export function runSteps(
  context: Pick<
    HostContext,
    'player' | 'data' | 'stopping' | 'services' | 'send' | 'clock' | 'log' | 'translate' | 'refuse'
  >,
  circles: Circles,
) {
  const { player, data, stopping, services, log, refuse } = context;
  const failures = tellFailures(context);
  const draw = drawSteps(Math.random);
  /** Each until its next step. */
  const waiting = new Set<Order>();
  let isFull = false;
  stopping.onStop(() => waiting.clear());
  /** Comments that are gone from the chat, though a step of theirs is still to come. */
  const removed = new WeakSet<LiveEvent>();
  services.when('room', room =>
    room.onRemoved(isRemoved => {
      for (const { occasion } of waiting) {
        const { event } = occasion;
        if (event?.type === 'chat' && isRemoved(event)) removed.add(event);
      }
    }),
  );
  /** The other steps go on: one may lead back to the usual scene. */
  const showsRemoved = ({ event }: Order['occasion'], playable: Playable): boolean =>
    event?.type === 'chat' && removed.has(event) && 'text' in playable && quotes(playable.text, event.text);

  async function begin(order: Order, step: Step): Promise<OperationResult> {
    const { key, playable, isHollow, unspoken } = step;
    const { rule, trial, answers } = order;
    if (unspoken) return { ok: true, message: unspoken };
    if (showsRemoved(order.occasion, playable)) return { ok: true };
    if (playable.what === 'chat' && !isHollow) circles.writes(playable.text);
    const answer = isHollow ? refuse(hollowReason(rule)) : await player.play(inQueue(playable, order));
    if (answer.ok) failures.played(key);
    else if (!answers) failures.failed(rule, key, answer.message ?? '', trial);
    return answer;
  }

  /**
   * No step waits for the answer of another one: an address that stays silent would hold it up. Answers those of the
   * steps that begin at once. Without an event one may have nothing to tell of, or nobody to give points to: that is no
   * failure of its rule, of which the rest plays all the same, but whoever tries the rule out hears of it, and whoever
   * pressed a button for a rule of which nothing else is left.
   */
  function playFrom(place: number, steps: readonly Step[], order: Order): Promise<OperationResult>[] {
    const begun: Promise<OperationResult>[] = [];
    const idle: Promise<OperationResult>[] = [];
    for (let next = place; next < steps.length; next++) {
      const step = steps[next]!;
      if (step.delay <= 0) {
        const answer = begin(order, step);
        const isIdle = !order.answers && (step.isHollow || needsSomebody(step.playable));
        (isIdle ? idle : begun).push(answer);
        continue;
      }
      if (waiting.size >= mostWaiting) {
        if (!isFull) log.warn('Too many automations wait for their next step, so some end before it');
        isFull = true;
        return begun;
      }
      isFull = false;
      waiting.add(order);
      stopping.after(step.delay * 1000, () => {
        waiting.delete(order);
        if (!order.isWanted()) return;
        const later = { ...order, answers: false };
        void begin(later, step);
        playFrom(next + 1, steps, later);
      });
      return begun;
    }
    return begun.length > 0 ? begun : idle;
  }

  /** The feed can then let the event be seen and heard again. */
  function keepPlays(outcome: EventOutcome, steps: readonly Step[]): void {
    const feed = services.find('feed');
    let afterMs = 0;
    for (const { key, delay, playable, unspoken } of steps) {
      afterMs += Math.max(0, delay) * 1000;
      if (unspoken) continue;
      if (playable.what === 'clip' || playable.what === 'sound' || playable.what === 'speech')
        feed?.keepPlay(outcome, key, { ...playable, afterMs });
    }
  }

  return (order: Order): Promise<OperationResult>[] => {
    const { rule, occasion, outcome } = order;
    const steps = draw(rule).map(step => {
      // A clip is shown all the same, without a text that would have a hole.
      const text = occasion.event || !tellsOfEvent(step.text) ? step.text : '';
      const playable = actionPlay({ ...step, text }, { ...occasion, overlay: rule.overlay });
      return {
        key: `${rule.id} ${rule.actions.indexOf(step)}`,
        delay: step.delay,
        ...asSpoken(data.current.tts, playable, occasion),
        isHollow: !occasion.event && needsEvent(step),
      };
    });
    if (outcome) keepPlays(outcome, steps);
    return playFrom(0, steps, order);
  };
}
