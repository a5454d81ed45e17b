/*
 * Stores, reorders, resets and deletes gift challenges for the page, and tells the user how it
 * went. Changes to the list go through saveSection as functions from the stored section to the
 * next one, so they build on what is stored and not on a copy held by the page. Resets and manual
 * adjustments change progress, not settings, and therefore go to the host through api. Deleting
 * touches two sections in a fixed order: the challenge first, then its link.
 */
import { entryList } from '@/core/forms/entryList';
import { saveAndTell, tellSaved } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import {
  formatInteger,
  type GiftChallengeConfig,
  type GiftChallengeList,
  type GiftChallengeView,
} from '@/core/model/challenges/giftChallenges';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { linkWidgetId } from '@/core/model/widgets/widgetLinks';
import type { Change } from '@/core/saving/saveQueue';
import { saveSection } from '@/core/saving/sectionSaver';
import { challengeKey, challengeName, copyDesign, designTargets } from './rules';

/**
 * A function, so that the text is translated when a save fails and not once when the module loads.
 */
const failure = () => translate('השמירה נכשלה. ודא שהאפליקציה פועלת ונסה שוב.');

const saveList = (change: Change<GiftChallengeList>) =>
  saveSection('giftChallenges', change, { atOnce: true });

/**
 * entryList deals with a bare array of entries. This adapter applies its change to items and
 * spreads the rest of the section, so resetOnNewStream survives each edit of an entry.
 */
export const challenges = entryList<GiftChallengeConfig>(
  change => saveList(list => ({ ...list, items: change(list.items) })),
  { newest: 'last', failure },
);

export const switchReset = async (resetOnNewStream: boolean): Promise<boolean> =>
  tellSaved(await saveList(list => ({ ...list, resetOnNewStream })), { failure });

/** One place to the front or to the back; the links of all challenges follow the order. */
export const moveChallenge = (id: string, step: -1 | 1): Promise<boolean> =>
  saveAndTell(
    challenges.save,
    items => {
      // An unknown id gives -1, and a step past either end gives an index without an item. In both
      // cases moved or other is undefined and the list comes back unchanged.
      const from = items.findIndex(item => item.id === id);
      const [moved, other] = [items[from], items[from + step]];
      // Moving b one back in [a, b, c]: from is 1, the first with gives [a, a, c], the second
      // gives [b, a, c]. Both make copies, so the stored array isn't mutated.
      return moved && other ? items.with(from, other).with(from + step, moved) : items;
    },
    { failure },
  );

export async function deleteChallenge(
  challenge: GiftChallengeConfig,
  links: readonly WidgetRecord[],
): Promise<void> {
  const sure = await confirm({
    title: translate('למחוק את "{0}"?', isolateText(challengeName(challenge))),
    body: translate('הלינק של האתגר יפסיק לעבוד וההתקדמות תימחק. אי אפשר לבטל.'),
    confirmLabel: translate('מחק'),
    danger: true,
  });
  // The link goes only after the challenge is really gone. If the user cancels or the removal
  // fails, the link stays with its challenge.
  if (!sure || !(await challenges.remove(challenge.id, { done: translate('האתגר נמחק') }))) return;
  const link = linkWidgetId(challengeKey(challenge.id));
  // Nobody misses it: without its challenge it shows nothing.
  if (links.some(({ id }) => id === link)) {
    // Not waited for, and its result isn't told: the user has already heard that the challenge was
    // deleted. The filter runs on the stored links, not on the list passed in, which only decides
    // whether a save is needed.
    void saveSection('links', stored => stored.filter(({ id }) => id !== link));
  }
}

const tellReset = ({ ok }: { ok: boolean }, done: string) => {
  if (ok) toast(done);
  else toast.error(translate('האיפוס לא הצליח. נסה שוב.'));
};

export async function resetChallenge(
  challenge: GiftChallengeConfig,
  view?: GiftChallengeView,
): Promise<void> {
  // In a tug the other side may be the one that was given for.
  const reached = Math.max(view?.value ?? 0, view?.rivalValue ?? 0);
  // Asks only when there is something to lose: a count above 0 on either side, or earlier
  // completions even if the count is back at 0. With a value of 0 and a rivalValue of 30, reached
  // is 30 and the question names 30. Without a view the reset runs at once.
  if (reached > 0 || (view && view.completions > 0)) {
    const sure = await confirm({
      title: translate('לאפס את "{0}"?', isolateText(challengeName(challenge))),
      body: translate('האתגר יורד מ-{0} ל-0 והצופים יראו את זה בשידור.', formatInteger(reached)),
      confirmLabel: translate('איפוס ל-0'),
      danger: true,
    });
    if (!sure) return;
  }
  tellReset(await api.challengeReset(challenge.id), translate('האתגר אופס ל-0'));
}

export async function resetAllChallenges(): Promise<void> {
  const sure = await confirm({
    title: translate('לאפס את כל האתגרים?'),
    body: translate('כל האתגרים חוזרים ל-0 וליעד ההתחלתי שלהם.'),
    confirmLabel: translate('איפוס הכל'),
    danger: true,
  });
  if (sure) tellReset(await api.challengesReset(), translate('כל האתגרים אופסו'));
}

export async function adjustChallenge(id: string, delta: number): Promise<void> {
  // Success stays silent, since only a failure needs a word here. The delta is passed on as it is,
  // so its sign and size are up to the caller.
  const { ok } = await api.challengeAdjust(id, delta);
  if (!ok) toast.error(translate('השינוי לא נשמר. נסה שוב.'));
}

/** Lets the other links of challenges look like this one. */
export async function spreadDesign(source: string, items: readonly GiftChallengeConfig[]): Promise<void> {
  // Targets come from the challenges that the caller sees, while copyDesign runs on the links as
  // they are stored at the time of the save. The toast counts the targets.
  const targets = designTargets(source, items);
  const { ok } = await saveSection('links', links => copyDesign(links, source, targets));
  if (ok) toast(translate('העיצוב הועתק ל-{0} לינקים של אתגרים', targets.length));
  else toast.error(translate('השמירה נכשלה. נסה שוב.'));
}
