/** Why a test set off nothing, in sentences that say what to change before it is sent again. */

import type { AppData } from '../data/appData';
import type { LiveUser } from '../events/events';
import { translate, translatedOnce } from '../text/translate';
import { normalizeUsername, parseUserList } from '../viewers/username';
import type { AutomationRule } from './automations';
import { vipReasons } from './explainEntrance';
import { barOf, isMetBy, isOutdone, triggersOf } from './firing';
import { isolated, listed, onceReason, ruleName, type SimulatedEvent } from './reasons';
import { triggerKinds } from './triggers';

/**
 * Entrances take at most two of these, so rules keep at least two places, and all four when no
 * entrance has a reason.
 */
const maxReasons = 4;
const maxVipReasons = 2;

/**
 * The `Record` type demands a word for every simulated event, so a new type without one won't
 * compile.
 */
const eventPlurals = translatedOnce(
  (): Readonly<Record<SimulatedEvent['type'], string>> => ({
    gift: translate('מתנות'),
    follow: translate('עוקבים חדשים'),
    share: translate('שיתופים'),
    subscribe: translate('מנויים'),
    like: translate('לייקים'),
    chat: translate('הודעות בצ׳אט'),
    join: translate('כניסות לשידור'),
    treasure: translate('תיבות אוצר'),
  }),
);

/**
 * Entrances go first, and the second cut falls on the end of the joined list, so the order in
 * `automationReasons` decides which reasons survive.
 */
export function explainNothingFired(
  event: SimulatedEvent,
  data: Pick<AppData, 'automationsEnabled' | 'automations' | 'vips'>,
): string[] {
  return [...vipReasons(event, data.vips).slice(0, maxVipReasons), ...automationReasons(event, data)].slice(
    0,
    maxReasons,
  );
}

/** Why a rule isn't for this viewer, or nothing when it is. */
export function audienceReason(rule: AutomationRule, user: LiveUser): string | null {
  const users = parseUserList(rule.users);
  const bar = barOf(rule, user, {
    // The page can't know, and whoever tests can bring it about.
    isTopGifter: () => false,
    // Compares user names only; `uids` plays no part here.
    isListed: () => users.includes(normalizeUsername(user.id)),
  });
  const name = ruleName(rule);
  if (bar === null) return null;
  if (bar === 'level')
    return translate(
      '{0} דורשת מועדון מעריצים ברמה {1} ומעלה. העלה את הרמה של הצופה ושלח שוב.',
      name,
      rule.minTeamLevel,
    );
  switch (rule.audience) {
    case 'followers':
      return translate('{0} מגיבה רק לעוקבים. סמן "עוקב" ושלח שוב.', name);
    case 'subscribers':
      return translate('{0} מגיבה רק למנויים. סמן "מנוי" ושלח שוב.', name);
    case 'moderators':
      return translate('{0} מגיבה רק למנחים. סמן "מנחה" ושלח שוב.', name);
    case 'top_gifter':
      return translate('{0} מגיבה רק למלך המתנות של השידור. שלח קודם מתנה גדולה מאותו צופה.', name);
    // Reached for `users` alone, since `all` never yields a bar.
    default:
      return translate(
        '{0} מגיבה רק ל-{1}. שלח בתור אחד מהם.',
        name,
        listed(users.map(user => isolated(`@${user}`))),
      );
  }
}

export function automationReasons(
  event: SimulatedEvent,
  { automationsEnabled, automations }: Pick<AppData, 'automationsEnabled' | 'automations'>,
): string[] {
  // This and the next two answers stand alone: while one of them holds, details of single rules
  // wouldn't help.
  if (!automationsEnabled)
    return [translate('כל האוטומציות כבויות עכשיו. הדלק את המתג הראשי במסך האוטומציות.')];
  const triggers = triggersOf(event.type);
  const candidates = automations.filter(({ trigger }) => triggers.includes(trigger));
  // A first-activity rule isn't made for this kind of event. Counted here, it would hide that no
  // rule answers gifts, for example.
  const specific = candidates.filter(({ trigger }) => trigger !== 'first_activity');
  const kind = eventPlurals()[event.type];
  if (specific.length === 0)
    return [translate('אין אוטומציה שמגיבה ל{0}. אפשר ליצור אחת במסך האוטומציות.', kind)];
  if (!specific.some(({ enabled }) => enabled))
    return [
      translate(
        'כל האוטומציות שמגיבות ל{0} כבויות ({1}). הדלק אחת במסך האוטומציות.',
        kind,
        listed(specific.map(ruleName)),
      ),
    ];

  const inForce = candidates.filter(({ enabled }) => enabled);
  // Disabled rules are tested too, so one that would have matched can be pointed out. `missed`
  // holds only enabled ones.
  const met = candidates.filter(rule => isMetBy(rule, event));
  const missed = inForce.filter(rule => !met.includes(rule));
  const greetings = met.filter(({ trigger }) => trigger === 'first_activity');
  const others = met.filter(rule => !greetings.includes(rule));
  const isForViewer = (rule: AutomationRule) => audienceReason(rule, event.user) === null;

  /** What kept a rule from running that waits for just this. */
  function whySilent(rule: AutomationRule): string | null {
    // From the surest cause to the vaguest: the audience, a higher sound alert, a rule that runs
    // once, then a wait. Once comes before the wait, because waiting wouldn't make such a rule run
    // again.
    const audience = audienceReason(rule, event.user);
    if (audience) return audience;
    // The higher alert tells why it kept silent.
    if (event.type === 'gift' && isOutdone(rule, event, inForce, isForViewer)) return null;
    if (triggerKinds[rule.trigger].isOnce?.(rule)) return onceReason(rule);
    // Both waits must have passed, so the longer one is named: 5 and 60 give 60.
    const wait = Math.max(rule.cooldown, rule.userCooldown);
    return wait > 0
      ? translate('{0} כנראה בהמתנה בין הפעלות ({1} שניות). חכה רגע ושלח שוב.', ruleName(rule), wait)
      : translate('{0} התאימה אבל לא רצה. ייתכן שהיא עדיין בהמתנה מהפעלה קודמת.', ruleName(rule));
  }

  // The most useful reasons come first, as the caller keeps only the first few: enabled rules that
  // matched, disabled ones that matched, then rules the event didn't meet, and first-activity
  // rules last.
  return [
    ...others.filter(({ enabled }) => enabled).flatMap(rule => whySilent(rule) ?? []),
    ...others
      .filter(({ enabled }) => !enabled)
      .map(rule => translate('{0} מתאימה לאירוע הזה, אבל היא כבויה.', ruleName(rule))),
    ...missed.flatMap(rule => triggerKinds[rule.trigger].whyNot?.(rule, event) ?? []),
    ...triggers.flatMap(trigger => {
      // `whyNone` speaks for all unmet rules of one trigger together, and also gets those that
      // were met. It is asked only if some were unmet, and an empty answer adds nothing.
      const [unmet, same] = [missed, met].map(rules => rules.filter(rule => rule.trigger === trigger));
      return (unmet?.length && triggerKinds[trigger].whyNone?.(unmet, event, same ?? [])) || [];
    }),
    ...greetings
      .filter(rule => rule.enabled && isForViewer(rule))
      .map(rule =>
        translate('{0} מגיבה רק לפעילות הראשונה של צופה בשידור. לחץ "צופה חדש" ושלח שוב.', ruleName(rule)),
      ),
  ];
}
