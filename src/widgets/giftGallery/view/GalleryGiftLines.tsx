/*
 * Turns a gift's row into the lines around its picture: its name, how much was sent, who leads or
 * holds it, and what viewers are asked to do. All but the name can be switched off in the
 * settings. The leader and the call to action share one test for whether a lit gift can change
 * hands, so they agree on it.
 */
import { fillRemainingText, fillTakeoverText, type GoalProgress } from '@/core/model/gifts/giftGoals';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText, sentenceDirection } from '@/core/model/text/textDirection';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import { shortName } from '../rules';
import type { GallerySettings } from '../settings';
import type { GalleryGiftProps, GalleryView } from './galleryView';

const isTakeable = ({ lit, takeover, sponsor }: GoalProgress): boolean =>
  lit && takeover > 0 && sponsor !== null;

export const GalleryGiftName = ({ row }: { row: GoalProgress }) => (
  <TextLine className="gg-name" text={shortName(giftNameHe(row.gift), 18)} />
);

/** How many somebody has sent of how many; with what has just been added. */
export function GalleryProgress({ view: { settings, bump }, row }: GalleryGiftProps) {
  if (!settings.showProgress) return null;
  return (
    <span className="gg-progress">
      <TextLine
        whole
        text={row.lit ? translate('הודלקה!') : `${formatNumber(row.sent)} / ${formatNumber(row.goal)}`}
      />
      <GalleryBumpMark bump={bump} row={row} />
    </span>
  );
}

/**
 * Nothing is drawn for a rise of another gift. The id as key mounts a new element for each rise,
 * and the fixed direction keeps the plus before the number in Hebrew.
 */
const GalleryBumpMark = ({ bump, row }: Pick<GalleryView, 'bump'> & { row: GoalProgress }) =>
  bump?.key === row.key && (
    <b key={bump.id} className="gg-bump">
      <bdi dir="ltr">+{formatNumber(bump.added)}</bdi>
    </b>
  );

/** Who holds a gift that can be taken over, or who leads in one that isn't lit yet. */
export function GalleryLeader({ view: { settings }, row }: GalleryGiftProps) {
  const { leader, sponsor, lit } = row;
  if (!settings.showLeader) return null;
  // The sponsor is checked here as well because isTakeable returns a plain boolean, which doesn't
  // rule out null for TypeScript.
  if (sponsor && isTakeable(row))
    return (
      <span className="gg-leader">
        <Face user={sponsor} className="gg-face" />
        <NameLine name={shortName(sponsor.name)} />
      </span>
    );
  // A lit gift that can't be taken over names nobody.
  if (lit || !leader) return null;
  return (
    <span className="gg-leader">
      <span data-noglow="">👑</span>
      <NameLine name={shortName(leader.user.name)} />
    </span>
  );
}

/** What viewers are asked to do, and what it costs. */
export function GalleryCallToAction({ view: { settings }, row }: GalleryGiftProps) {
  // Stands before the early return, as React needs its hooks in the same order on each render.
  const place = useFittedText<HTMLSpanElement>({ wraps: true });
  const call = settings.showCta ? callOf(settings.ctas, row) : null;
  if (!call) return null;
  const { template, text, coins } = call;
  return (
    <span ref={place} className="gg-cta">
      <span dir={sentenceDirection(template.replace(/\{\w+\}/g, ' '), text, currentLanguage().dir)}>
        {text}
        {settings.showCoins && coins > 0 && (
          <>
            {' · '}
            <CoinIcon /> {formatNumber(coins)}
          </>
        )}
      </span>
    </span>
  );
}

function callOf(ctas: GallerySettings['ctas'], row: GoalProgress) {
  const gift = isolateText(giftNameHe(row.gift));
  const { lit, sponsor, takeover, coins, coinsToLight, remaining } = row;
  if (sponsor && isTakeable(row)) {
    // A copy with the name shortened and then isolated, so the row keeps the full one. For the
    // price, a takeover of 3 gifts at 5 coins makes 15.
    const holder = { ...sponsor, name: isolateText(shortName(sponsor.name)) };
    const text = fillTakeoverText(ctas.takeover, gift, { ...row, sponsor: holder });
    return { template: ctas.takeover, text, coins: takeover * coins };
  }
  if (lit) return null;
  // Serves only to find the direction of the sentence; the text itself comes from
  // fillRemainingText, which gets both wordings.
  const template = remaining > 1 ? ctas.many : ctas.one;
  return { template, text: fillRemainingText(ctas, gift, row), coins: coinsToLight };
}
