/*
 * Draws one gift card, or the card that waits for the first gift when there is none: title, gift
 * art with its effects, sender and value. The look becomes CSS variables and letter sides, and the
 * gift's tier sets the reach of the waves, the sparks and whether the card may shake. Entrances
 * replay through React keys, since a part whose key changes is mounted anew. Title, sparks, count
 * and value are keyed by card number and combo step; art and name are keyed by the number alone,
 * so they stay put while a combo grows.
 */
import { type CSSProperties, type ReactNode, useMemo, useState } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { Face } from '@/overlay/art/Face';
import { useFittedText } from '@/overlay/text/useFittedText';
import { ringScales } from './burst';
import { ExtrudedText } from './ExtrudedText';
import { GiftArt } from './GiftArt';
import { GiftBurst } from './GiftBurst';
import { GiftRing } from './GiftRing';
import { extrudedShadow, lastGiftPalette } from './palette';
import { cardTotal, type LastGiftCard, lastGiftTier } from './rules';
import type { LastGiftLook } from './settings';

interface LastGiftCardViewProps {
  /** None for the card that waits for the first gift. */
  card: LastGiftCard | null;
  look: LastGiftLook;
  title: string;
  /** No event, but what stood there before: nothing moves. */
  still: boolean;
}

const letterStep = 0.022;

/**
 * Kept until the theme or the accent changes, so a new size or title doesn't build the shadows
 * again.
 */
function useColors({ theme, accent }: LastGiftLook) {
  return useMemo(() => {
    const palette = lastGiftPalette(accent, theme.accent);
    const { depth, letters } = theme;
    // Asks the theme's depth and not `steps`, because `small` is at least 3 even in a flat theme.
    // With depth 0 all three sides are null.
    const side = (color: string, steps: number) => (depth ? extrudedShadow(color, steps, letterStep) : null);
    // Name and value are two steps shallower than the title, but never under 3: depth 8 gives 6,
    // depth 4 gives 3.
    const small = Math.max(3, depth - 2);
    return {
      vars: {
        '--lg-accent': palette.accent,
        '--lg-highlight': palette.highlight,
        '--lg-deep': palette.deep,
        '--lg-depth': palette.depth,
        '--lg-halo-rgb': palette.haloRgb,
        '--lg-ray-rgb': palette.rayRgb,
        '--lg-name-top': letters.top,
        '--lg-name-bottom': letters.bottom,
      },
      title: side(palette.depth, depth),
      name: side(letters.depth, small),
      value: side(palette.depth, small),
    };
  }, [theme, accent]);
}

export function LastGiftCardView({ card, look, title, still }: LastGiftCardViewProps) {
  const { theme } = look;
  const colors = useColors(look);
  // The waiting card counts as tier 1, so its reach is 1.18.
  const tier = card ? lastGiftTier(card) : 1;
  const { n = 0, bumps = 0 } = card ?? {};
  // What has this for its key plays its entrance for each card, and again whenever a combo goes on.
  const moment = `${n}-${bumps}`;
  // Only the first showing of a card shakes. A combo that climbs to tier 4 later has bumps above
  // 0, and so doesn't.
  const shakes = !still && look.shake && tier >= 4 && bumps === 0;
  // Numbers may be left out between two cards, so they don't tell every other one.
  const [turn, setTurn] = useState({ n, isOdd: false });
  // Set while rendering, so React draws again with the new turn before anything reaches the
  // screen; the comparison keeps this from looping. Going from card 3 to card 5 still flips
  // `isOdd`, where the parity of `n` would stay the same and the shake would not restart.
  if (turn.n !== n) setTurn({ n, isOdd: !turn.isOdd });
  // Null without a card and empty for 'none'; either way the value line is left out.
  const value = card && valueText(card, look.value);
  const isRow = theme.layout === 'row';
  // The cast is needed because CSSProperties has no custom properties such as `--lg-size`.
  const style = {
    '--lg-size': look.size,
    '--lg-art-size': look.artSize,
    '--lg-title-size': look.titleSize,
    '--lg-name-size': look.nameSize,
    '--lg-reach': ringScales[tier],
    '--lg-tier': tier,
    ...colors.vars,
  } as CSSProperties;
  return (
    <div
      className="lg-card"
      data-theme={theme.id}
      data-layout={theme.layout}
      data-tier={tier}
      data-still={still ? '' : undefined}
      data-waiting={card ? undefined : ''}
      style={style}
    >
      <div
        className="lg-body"
        // The same movement under two names: a new name begins it anew.
        data-shake={shakes ? (turn.isOdd ? 'a' : 'b') : undefined}
        data-panel={isRow ? 'own' : ''}
        data-glow-part={isRow ? 'card' : undefined}
      >
        {look.showTitle && title && (
          <Line key={`title ${moment}`} className="lg-title">
            <ExtrudedText text={title} side={colors.title} glint={!still} />
          </Line>
        )}
        <div className="lg-art">
          <i className="lg-halo" />
          {card && <GiftRing ring={theme.ring} />}
          <i className="lg-floor" />
          {theme.id === 'royal' && <Laurel />}
          {theme.id === 'ice' && <i className="lg-crystal" />}
          {card && !still && (
            <GiftBurst
              key={`burst ${moment}`}
              tier={tier}
              seed={n * 31 + bumps}
              small={bumps > 0}
              shape={theme.sparks}
            />
          )}
          <GiftArt key={`art ${n}`} card={card} tier={tier} art={look.art} still={still} />
          {card && card.count > 1 && (
            <b key={`count ${moment}`} className="lg-count" dir="ltr" data-own-color="" data-glow-part="card">
              ×{formatNumber(card.count)}
            </b>
          )}
        </div>
        <Line className="lg-sender">
          {card && look.avatar && <Face key={card.key} user={card.user} className="lg-face" />}
          <ExtrudedText
            key={`name ${n}`}
            text={card ? card.user.name : translate('ממתין למתנה')}
            side={colors.name}
            glint={!still}
          />
        </Line>
        {value && (
          <Line key={`value ${moment}`} className="lg-value">
            <span className="lg-amount" dir="ltr">
              <CoinIcon className="lg-coin" />
              <ExtrudedText text={value} side={colors.value} glint={!still} dir="ltr" />
            </span>
          </Line>
        )}
      </div>
    </div>
  );
}

/** Its letters are as large as the streamer made them, or as the card allows. */
function Line({ className, children }: { className: string; children: ReactNode }) {
  // The sender's line has no key, so this ref stays on one element from card to card, while title
  // and value lines come with a new element at each moment.
  const place = useFittedText<HTMLDivElement>();
  return (
    <div ref={place} className={`lg-line ${className}`}>
      {children}
    </div>
  );
}

/**
 * For 'each', a unit of 5 sent 3 times reads "5 × 3", and sent once just "5".
 */
function valueText(card: LastGiftCard, value: LastGiftLook['value']): string {
  if (value === 'none') return '';
  if (value === 'total') return formatNumber(cardTotal(card));
  const unit = formatNumber(card.unit);
  return card.count > 1 ? `${unit} × ${formatNumber(card.count)}` : unit;
}

/**
 * Each number is a place on the stem, 15 degrees after the one before: from -8 for leaf 0 to -98
 * for leaf 6, at radius 44 like the stem's arc. Every place holds two leaves, and the whole side
 * is mirrored for the other.
 */
const leaves = [0, 1, 2, 3, 4, 5, 6];

/** Gold leaves on both sides of the gift. */
const Laurel = () => (
  <svg className="lg-laurel" viewBox="-50 -50 100 100" aria-hidden="true">
    {[-1, 1].map(side => (
      <g key={side} transform={`scale(${side} 1)`}>
        <path className="lg-stem" d="M3 44A44 44 0 0 0 38-22" />
        {leaves.map(leaf => (
          <g key={leaf} transform={`rotate(${-8 - 15 * leaf}) translate(0 44)`}>
            <path d="M0 0q8-6 13 1q-6 6-13-1z" transform="rotate(-34)" />
            <path d="M0 0q7-5 11 1q-5 5-11-1z" transform="rotate(38)" />
          </g>
        ))}
      </g>
    ))}
  </svg>
);
