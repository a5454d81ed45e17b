/*
 * Starts the streamer's rules and answers whoever orders one or tries one out. An event comes by
 * in two stages, `increments` and `whole`, and both hand its rules to `fire`, which checks the
 * viewer, rival rules and pauses before any step runs. Goals and intervals go through `runForAll`,
 * which has no viewer to check. The `rule` order and the test route ask for no pause and report
 * how the steps began. These ways share one ruleset and one runner.
 */
import { playsOnlyWithEvent } from '@/core/model/automations/actionPlay';
import type { AutomationRule } from '@/core/model/automations/automations';
import { barOf, countFirings, countNewGifts, firesPerGift, isOutdone } from '@/core/model/automations/firing';
import { ruleTitle } from '@/core/model/automations/ruleTexts';
import { triggerKinds } from '@/core/model/automations/triggers';
import { parametersOf } from '@/core/model/automations/triggers/command';
import type { OperationResult } from '@/core/model/data/result';
import type { GiftEvent, LiveEvent, LiveUser } from '@/core/model/events/events';
import { builtInGifts } from '@/core/model/gifts/builtInGifts';
import { isolateText } from '@/core/model/text/textDirection';
import { testViewer } from '@/core/model/viewers/testViewer';
import { parseUserList } from '@/core/model/viewers/username';
import type { HostContext, Passage } from '../contract';
import { watchCircles } from './circles';
import { watchIntervals } from './intervals';
import { followLikes } from './likes';
import { keepPauses } from './pauses';
import { sortRules } from './ruleset';
import { hollowReason, runSteps } from './running';

/** What a rule has come to whose steps answer so: the first reason why one did not begin, or why nobody hears it. */
async function sumUp(begun: readonly Promise<OperationResult>[]): Promise<OperationResult> {
  const answers = await Promise.all(begun);
  // A refusal outranks a message wherever it stands in the list. No answers at all count as
  // success.
  return answers.find(({ ok }) => !ok) ?? answers.find(({ message }) => message) ?? { ok: true };
}

/** Runs the streamer's rules: when something happens in the stream, when a goal is reached, and every few minutes. */
export default function automations(context: HostContext) {
  const { road, routes, data, send, services, player, limits, refuse, clock, log } = context;
  const rules = sortRules(data);
  const pauses = keepPauses(context.clock);
  const circles = watchCircles(clock);
  const run = runSteps(context, circles);
  const partIn = followLikes(context);

  const standingOf = (viewer: LiveUser) => ({
    isTopGifter: () => services.find('stream')?.gifterPlace(viewer) === 1,
    // The text list is parsed only while the `listedViewers` service is absent: a false from the
    // service stands, since `??` gives way to null and undefined alone. A matching uid counts
    // either way.
    isListed: ({ users, uids }: Pick<AutomationRule, 'users' | 'uids'>) =>
      (services.find('listedViewers')?.has(users, viewer) ?? parseUserList(users).includes(viewer.id)) ||
      (viewer.uid !== undefined && parseUserList(uids).includes(viewer.uid)),
  });

  function fire(
    rule: AutomationRule,
    event: Exclude<LiveEvent, { type: 'viewers' }>,
    passage: Passage,
  ): boolean {
    const { user } = event;
    const isForViewer = (each: AutomationRule) => barOf(each, user, standingOf(user)) === null;
    if (!isForViewer(rule)) return false;
    if (event.type === 'gift' && isOutdone(rule, event, rules.mayFire(event), isForViewer)) return false;
    const gift = event.type === 'gift' ? String(event.giftId ?? event.gift) : undefined;
    // Must stay behind the checks above: `pass` starts the pauses when it agrees, so a viewer who
    // is turned away, or a rule that another one outdoes, would otherwise use up the wait of a
    // rule that never ran.
    if (!pauses.pass(rule, user, passage, gift) || !circles.mayAnswer(rule, event)) return false;
    const parameters =
      rule.trigger === 'command' && event.type === 'chat' ? parametersOf(rule, event.text) : null;
    passage.outcome.automations.push(ruleTitle(rule));
    run({
      rule,
      automatic: true,
      occasion: { event, parameters: parameters ?? '' },
      outcome: passage.outcome,
      trial: passage.source === 'simulated' ? passage.outcome : undefined,
      isWanted: () => rules.isInForce(rule.id),
    });
    return true;
  }

  /** A rule that fails must not keep the others from running. */
  function forEachRule(event: LiveEvent, work: (rule: AutomationRule) => void): void {
    for (const rule of rules.mayFire(event)) {
      try {
        work(rule);
      } catch (error) {
        log.error(`The automation "${ruleTitle(rule)}" did not run`, error);
      }
    }
  }

  road.join('automations', 'increments', passage => {
    const { event, streak } = passage;
    if (event.type === 'viewers') return;
    // Once per event and outside the loop, because the call moves its own memory on. If the total
    // goes from 100 to 120 with a like of 5, the first call finds 120 - 5 - 100 = 15 untold likes;
    // a second one would find 120 - 5 - 120, cut off at 0.
    const part = partIn(event, passage.turnout);
    forEachRule(event, rule => {
      let caught: Exclude<LiveEvent, { type: 'viewers' }> = event;
      // Stays 0 for a gift rule that has combos but doesn't fire per gift: the `whole` stage takes
      // care of it.
      let times = 0;
      if (event.type !== 'gift' || !triggerKinds[rule.trigger].hasCombos) {
        // A long combo greets its viewer at its first gift.
        times = countFirings(rule, event, part);
      } else if (firesPerGift(rule, event)) {
        caught = { ...event, count: 1 } satisfies GiftEvent;
        times = countNewGifts(event.count, streak?.total ?? event.count);
      }
      // Ends at the first refusal. With three firings due and a cooldown that stops the second,
      // the rule runs once and the third is not tried.
      while (times-- > 0 && fire(rule, caught, passage));
    });
  });

  road.join('automations', 'whole', passage => {
    const { event, turnout } = passage;
    if (event.type !== 'gift') return;
    forEachRule(event, rule => {
      // The exact opposite of the choice in `increments`, so that a gift sets a rule off in one of
      // the two stages and not in both. Change them together.
      if (!triggerKinds[rule.trigger].hasCombos || firesPerGift(rule, event)) return;
      if (countFirings(rule, event, turnout) > 0) fire(rule, event, passage);
    });
  });

  /** Nobody in particular has set it off, so nobody is asked who they are. */
  function runForAll(rule: AutomationRule): void {
    // With no viewer and no gift, only the rule's own cooldown can hold it back. As `live` it
    // shares that cooldown with the rule's runs on real events.
    if (!pauses.pass(rule, null, { at: clock.now(), source: 'live', streak: null, limits })) return;
    run({ rule, automatic: true, occasion: { event: null }, isWanted: () => rules.isInForce(rule.id) });
  }
  watchIntervals(context, rules, runForAll);
  data.onChange(changed => {
    if (changed.has('automationsEnabled') && !data.current.automationsEnabled)
      send.all({ t: 'automationsOff' });
  });
  services.when('goals', goals => {
    goals.onReached(goal => {
      for (const rule of rules.of('goal')) if (rule.value.trim() === goal) runForAll(rule);
    });
  });

  /** What keeps a rule from running also when the streamer orders it by name, or when she only tries it out. */
  function hindrance(rule: AutomationRule): OperationResult | null {
    const title = isolateText(ruleTitle(rule));
    if (services.find('strangersRules')?.has(rule.id))
      return refuse('האקשן "{0}" הגיע מקובץ. בדוק מה הוא עושה והדלק אותו קודם.', title);
    // An empty rule would otherwise look like a success: no steps give no answers, and `sumUp`
    // makes ok of that.
    return rule.actions.length === 0
      ? refuse('באקשן "{0}" עוד אין שלבים. הוסף לו שלב בעמוד האקשנים.', title)
      : null;
  }

  // Whoever orders a rule by name means it, so its own switch counts as little as what else would set it off.
  player.offer('rule', async ({ id, viewer, byGame }) => {
    const rule = rules.find(id);
    if (!rule) return refuse('האקשן הזה נמחק.');
    if (!data.current.automationsEnabled) return refuse('כל האקשנים כבויים. הדלק אותם בעמוד האקשנים.');
    const hindered = hindrance(rule);
    if (hindered) return hindered;
    if (byGame && !circles.maySpin(rule, viewer)) return refuse('האקשן הפעיל את עצמו שוב ושוב, אז הוא נעצר.');
    if (playsOnlyWithEvent(rule)) return refuse(hollowReason(rule));
    const begun = run({
      rule,
      automatic: byGame,
      occasion: { event: null, viewer },
      // Looser than `isInForce`, which would drop the later steps of a rule whose own switch is
      // off.
      isWanted: () => data.current.automationsEnabled && rules.find(id) !== undefined,
    });
    // Covers only the steps before the first wait. A rule that opens with a delay answers ok at
    // once, and what fails later is told by the runner.
    return sumUp(begun);
  });

  routes.post('/api/automations/:id/test', async ({ params }) => {
    const rule = rules.find(params.id ?? '');
    if (!rule) return refuse('האקשן הזה נמחק.');
    const hindered = hindrance(rule);
    if (hindered) return hindered;
    const gifts = services.find('room')?.gifts.gifts ?? builtInGifts;
    const begun = run({
      rule,
      occasion: { event: triggerKinds[rule.trigger].sample?.(testViewer(), rule, gifts) ?? null },
      trial: {},
      answers: true,
      // The main switch isn't asked, so a rule can be tried out while all automations are off.
      // Deleting it still ends the steps that wait.
      isWanted: () => rules.find(rule.id) !== undefined,
    });
    return sumUp(begun);
  });
}
