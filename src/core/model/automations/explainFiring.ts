/** Why a test set off nothing, in sentences that say what to change before it is sent again. */

import type { AppData } from '../data/appData';
import type { LiveUser } from '../events/events';
import { formatHe } from '../text/numbers';
import { translate, translatedOnce } from '../text/translate';
import { normalizeUsername, parseUserList } from '../viewers/username';
import type { AutomationRule } from './automations';
import { vipReasons } from './explainEntrance';
import {
  barOf,
  coinRange,
  holdsText,
  isNamedGift,
  isOutdone,
  likeStep,
  parametersOf,
  shareStep,
  triggersOf,
} from './firing';
import { isolated, listed, quoted, type SimulatedEvent } from './reasons';

const maxReasons = 4;
const maxVipReasons = 2;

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

export function explainNothingFired(
  event: SimulatedEvent,
  data: Pick<AppData, 'automationsEnabled' | 'automations' | 'vips'>,
): string[] {
  return [...vipReasons(event, data.vips).slice(0, maxVipReasons), ...automationReasons(event, data)].slice(
    0,
    maxReasons,
  );
}

const ruleName = ({ name }: AutomationRule): string => quoted(name.trim() || translate('אוטומציה ללא שם'));

/** Why a rule isn't for this viewer, or nothing when it is. */
export function audienceReason(rule: AutomationRule, user: LiveUser): string | null {
  const users = parseUserList(rule.users);
  const bar = barOf(rule, user, {
    // The page can't know, and whoever tests can bring it about.
    isTopGifter: () => false,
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
    default:
      return translate(
        '{0} מגיבה רק ל-{1}. שלח בתור אחד מהם.',
        name,
        listed(users.map(user => isolated(`@${user}`))),
      );
  }
}

/** Whoever sends more as the same viewer would wait for ever. */
const onceReason = (rule: AutomationRule): string =>
  translate('{0} מופעלת פעם אחת לכל צופה בשידור. אם זה כבר קרה, לחץ "צופה חדש" ושלח שוב.', ruleName(rule));

/** Of the rules that want more than was sent, the one that wants the least. */
interface Unreached {
  rule: AutomationRule;
  least: number;
  count: number;
}

function reachFor(known: Unreached | undefined, rule: AutomationRule, least: number): Unreached {
  const count = (known?.count ?? 0) + 1;
  return known && known.least <= least ? { ...known, count } : { rule, least, count };
}

const othersAbove = ({ count }: Unreached): string =>
  count > 1 ? translate(' (ועוד {0} עם סף גבוה יותר)', count - 1) : '';

export function automationReasons(
  event: SimulatedEvent,
  { automationsEnabled, automations }: Pick<AppData, 'automationsEnabled' | 'automations'>,
): string[] {
  if (!automationsEnabled)
    return [translate('כל האוטומציות כבויות עכשיו. הדלק את המתג הראשי במסך האוטומציות.')];
  const triggers = triggersOf(event.type);
  const candidates = automations.filter(({ trigger }) => triggers.includes(trigger));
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

  const held: string[] = [];
  const disabled: string[] = [];
  const conditions: string[] = [];
  const firstActivity: string[] = [];
  const otherGifts: string[] = [];
  const commands: string[] = [];
  let isCommand = false;
  const unreached: { coins?: Unreached; likes?: Unreached } = {};

  /** Whether the event is what the rule waits for; an enabled one says what it misses. */
  function isMet(rule: AutomationRule): boolean {
    const { enabled, trigger } = rule;
    const value = rule.value.trim();
    if (trigger === 'gift_named' && event.type === 'gift') {
      const met = isNamedGift(rule, event.gift);
      if (!met && enabled) otherGifts.push(value || '?');
      return met;
    }
    if (trigger === 'gift_min' && event.type === 'gift') {
      const worth = event.coins * event.count;
      const { least, most } = coinRange(rule);
      if (worth < least && enabled) unreached.coins = reachFor(unreached.coins, rule, least);
      if (worth > most && enabled)
        conditions.push(
          translate(
            '{0} מגיבה רק למתנות בשווי של עד {1} מטבעות, ונשלחו {2}.',
            ruleName(rule),
            formatHe(most),
            formatHe(worth),
          ),
        );
      return worth >= least && worth <= most;
    }
    if (trigger === 'command') {
      if (event.type !== 'chat' || !value) return false;
      if (enabled) commands.push(value);
      const met = parametersOf(rule, event.text) !== null;
      isCommand ||= met;
      return met;
    }
    if (trigger === 'chat' && event.type === 'chat') {
      const met = holdsText(rule, event.text);
      if (!met && enabled)
        conditions.push(translate('{0} מגיבה רק להודעות שמכילות "{1}".', ruleName(rule), value));
      return met;
    }
    if (trigger === 'like' && event.type === 'like') {
      const met = event.count >= likeStep(rule);
      if (!met && enabled) unreached.likes = reachFor(unreached.likes, rule, likeStep(rule));
      return met;
    }
    if (trigger === 'share' && shareStep(rule) > 1) {
      if (enabled)
        conditions.push(
          translate(
            '{0} מחכה ל-{1} שיתופים של אותו צופה. השיתופים מצטברים, אז אפשר לשלוח עוד.',
            ruleName(rule),
            formatHe(shareStep(rule)),
          ),
          ...(rule.once ? [onceReason(rule)] : []),
        );
      return false;
    }
    return true;
  }

  const inForce = candidates.filter(({ enabled }) => enabled);
  const isForViewer = (rule: AutomationRule) => audienceReason(rule, event.user) === null;
  for (const rule of candidates) {
    if (!isMet(rule)) continue;
    const name = ruleName(rule);
    const { enabled, trigger, cooldown, userCooldown } = rule;
    const audience = audienceReason(rule, event.user);
    const wait = Math.max(cooldown, userCooldown);
    if (trigger === 'first_activity') {
      if (enabled && !audience)
        firstActivity.push(
          translate('{0} מגיבה רק לפעילות הראשונה של צופה בשידור. לחץ "צופה חדש" ושלח שוב.', name),
        );
    } else if (!enabled) disabled.push(translate('{0} מתאימה לאירוע הזה, אבל היא כבויה.', name));
    else if (audience) held.push(audience);
    // The higher alert tells why it kept silent.
    else if (event.type === 'gift' && isOutdone(rule, event, inForce, isForViewer)) continue;
    else if (trigger === 'like' && rule.once) held.push(onceReason(rule));
    else if (wait > 0)
      held.push(translate('{0} כנראה בהמתנה בין הפעלות ({1} שניות). חכה רגע ושלח שוב.', name, wait));
    else held.push(translate('{0} התאימה אבל לא רצה. ייתכן שהיא עדיין בהמתנה מהפעלה קודמת.', name));
  }

  const { coins: lowestCoins, likes: lowestLikes } = unreached;
  if (lowestCoins && event.type === 'gift')
    conditions.push(
      translate(
        '{0} דורשת מתנה בשווי {1} מטבעות לפחות, ונשלחו {2}{3}.',
        ruleName(lowestCoins.rule),
        formatHe(lowestCoins.least),
        formatHe(event.coins * event.count),
        othersAbove(lowestCoins),
      ),
    );
  if (lowestLikes)
    conditions.push(
      translate(
        '{0} מופעלת כל {1} לייקים{2}. הלייקים מצטברים, אז אפשר לשלוח עוד.',
        ruleName(lowestLikes.rule),
        formatHe(lowestLikes.least),
        othersAbove(lowestLikes),
      ),
    );
  const summaries: string[] = [];
  if (!isCommand && commands.length > 0)
    summaries.push(
      translate('ההודעה לא תואמת אף פקודה. הפקודות שלך: {0}.', listed(commands.map(isolated), 4)),
    );
  if (event.type === 'gift' && otherGifts.length > 0)
    summaries.push(
      translate(
        'יש אוטומציות למתנות {0}, אבל לא ל-{1}.',
        listed(otherGifts.map(isolated)),
        isolated(event.gift),
      ),
    );
  return [...held, ...disabled, ...conditions, ...summaries, ...firstActivity];
}
