/** What the page knows of challenges and their links. */

import { ladderStages, tugEndMode } from '@/core/model/challenges/challengeRules';
import {
  type GiftChallengeConfig,
  giftChallengeDefaults,
  maxChallengeTarget,
  newChallengeId,
} from '@/core/model/challenges/giftChallenges';
import { safePicture } from '@/core/model/challenges/safePictures';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { giftKey } from '@/core/model/gifts/giftKey';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { linkWidget, upsertLinkWidget } from '@/core/model/widgets/widgetLinks';

type Counted = Pick<GiftChallengeConfig, 'gift' | 'countBy'>;

/** What a challenge without a name is called. */
export const challengeDisplayName = ({ gift, countBy }: Counted): string =>
  gift || (countBy === 'coins' ? translate('מטבעות מכל המתנות') : translate('כל המתנות'));

/**
 * A name of spaces trims to an empty string, so challengeDisplayName takes over: the gift, or else
 * a text chosen by countBy.
 */
export const challengeName = (challenge: Counted & Pick<GiftChallengeConfig, 'name'>): string =>
  challenge.name.trim() || challengeDisplayName(challenge);

export const challengeUnit = ({ countBy }: Pick<GiftChallengeConfig, 'countBy'>): string =>
  countBy === 'coins' ? translate('מטבעות¦unit') : translate('מתנות¦unit');

/**
 * Keyed by mechanic, so a new mechanic is a type error until it has its texts here.
 */
export const mechanicLabels = translatedOnce(
  (): Record<GiftChallengeConfig['mechanic'], { name: string; description: string }> => ({
    count: {
      name: translate('ספירה רגילה'),
      description: translate('כל מתנה מקדמת את האתגר עד היעד'),
    },
    race: {
      name: translate('מרוץ נגד הזמן'),
      description: translate('השעון מתחיל במתנה הראשונה. לא הגיעו ליעד בזמן? האתגר מתחיל מחדש'),
    },
    tug: {
      name: translate('משיכת חבל'),
      description: translate('שתי מתנות מושכות לשני הצדדים. מי שמוביל בהפרש של היעד מנצח בסיבוב'),
    },
    ladder: {
      name: translate('סולם שלבים'),
      description: translate('היעד מתחלק לשלבים, ולכל שלב פרס משלו שמוצג בשידור'),
    },
  }),
);

/**
 * A list keeps the order of the modes, but one left out is no type error here. From 50, 'raise'
 * adds 50 each time (100, 150), while 'double' goes on from the last target (100, 200, 400).
 */
export const reachedModes = translatedOnce(
  (): [mode: GiftChallengeConfig['onReached'], label: string, hint: string][] => [
    ['keep', translate('ממשיך לספור'), translate('עובר את היעד וממשיך לעלות')],
    ['reset', translate('מתחיל מאפס'), translate('מה שעבר את היעד נספר לסיבוב הבא')],
    ['raise', translate('מעלה את היעד'), translate('היעד גדל שוב באותו סכום: 50, 100, 150…')],
    ['double', translate('מכפיל את היעד'), '50, 100, 200, 400…'],
    ['hide', translate('נעלם כשמושלם'), translate('יורד מהשידור עד שמאפסים אותו')],
  ],
);

/** What a new challenge begins with: roses, which everybody can send. */
export function newGiftChallenge(
  existing: readonly Pick<GiftChallengeConfig, 'id'>[],
  gifts: readonly CatalogueGift[],
): GiftChallengeConfig {
  // A gift whose giftKey is 'rose' comes first, then the first one with a picture. With neither,
  // as in an empty catalogue, the challenge starts with an empty gift name and giftId 0.
  const gift = gifts.find(({ name }) => giftKey(name) === 'rose') ?? gifts.find(({ image }) => image);
  return {
    ...giftChallengeDefaults,
    id: newChallengeId(existing.map(({ id }) => id)),
    gift: gift?.name ?? '',
    giftId: gift?.id ?? 0,
    image: safePicture(gift?.image),
  };
}

/** A challenge as it is stored: within its bounds, and by the rules of its way to play. */
export function finishedChallenge(challenge: GiftChallengeConfig): GiftChallengeConfig {
  // Rounds before it clamps, so 0.4 becomes 0 and then 1, while 12.6 becomes 13. Anything above
  // maxChallengeTarget ends at that maximum.
  const target = Math.min(maxChallengeTarget, Math.max(1, Math.round(challenge.target)));
  const { mechanic, onReached, stages } = challenge;
  // The spread comes first so that the corrected fields win. A ladder's stages are fitted to the
  // clamped target, not to the one passed in.
  return {
    ...challenge,
    name: challenge.name.trim(),
    gift: challenge.gift.trim(),
    target,
    onReached: tugEndMode(mechanic, onReached),
    stages: mechanic === 'ladder' ? ladderStages(stages, target, 8) : stages,
  };
}

// ---- Links ------------------------------------------------------------------------------------------

export const sharedChallengeLinks = ['gc-rotator', 'gc-bar'] as const;

export const challengeKey = (id: string): string => `gc-${id}`;

/** They say what a link shows, and never go to another one. */
const challengeContentKeys: readonly string[] = ['mode', 'challengeId', 'gift', 'title', 'target'];

/**
 * The source is left out because its design is the one to copy. Ids a and b with source gc-a give
 * gc-rotator, gc-bar and gc-b.
 */
export const designTargets = (source: string, items: readonly Pick<GiftChallengeConfig, 'id'>[]): string[] =>
  [...sharedChallengeLinks, ...items.map(({ id }) => challengeKey(id))].filter(key => key !== source);

/** The links with the design of one of them in the others, also in those that never had one of their own. */
export function copyDesign(
  links: readonly WidgetRecord[],
  source: string,
  targets: readonly string[],
): WidgetRecord[] {
  const pattern = linkWidget({ links: [...links] }, source);
  if (!pattern) return [...links];
  // Splits settings in two: negated, it picks the design of the pattern; as it stands, the content
  // of each target.
  const isContent = ([key]: [string, unknown]) => challengeContentKeys.includes(key);
  const design = Object.fromEntries(Object.entries(pattern.settings).filter(entry => !isContent(entry)));
  // Each step works on the list that the one before returned. Looking up and writing into the
  // first list every time would lose the earlier targets.
  return targets.reduce<WidgetRecord[]>(
    (list, key) => {
      const widget = linkWidget({ links: list }, key);
      if (!widget) return list;
      const content = Object.fromEntries(Object.entries(widget.settings).filter(isContent));
      // Settings are replaced, not merged, so a design setting that only the target has is
      // dropped. A pattern {mode: a, color: red} and a target {mode: b, color: blue, size: 2} give
      // {color: red, mode: b}.
      return upsertLinkWidget({ links: list }, key, { ...widget, settings: { ...design, ...content } });
    },
    [...links],
  );
}
