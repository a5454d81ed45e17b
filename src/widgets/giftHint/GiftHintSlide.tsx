/*
 * Draws a single gift: what it does, its picture, its name and worth, and how often it was sent.
 * The picture's own hue colours the slide through CSS variables. A rise in the count mounts the
 * picture anew so that it flares up. The look changes only some parts here: 'opus' adds an aura,
 * an orbit and rays, 'card' marks the slide as a panel, and 'float' drops the own colour of the
 * words.
 */
import type { CSSProperties } from 'react';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { mixColors } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { colorVars } from '@/overlay/art/colorVars';
import { Picture } from '@/overlay/art/Picture';
import { useImageHue } from '@/overlay/gifts';
import { useRises } from '@/overlay/queues/useRises';
import { TextLine } from '@/overlay/text/TextLine';
import { useFittedText } from '@/overlay/text/useFittedText';
import type { Hint } from './rules';

interface GiftHintSlideProps {
  hint: Hint;
  /**
   * The id of a theme, compared below as plain text.
   */
  look: string;
  /** How many have been sent; null without the counter. */
  count: number | null;
  /** Whether it says what the gift is worth. */
  value: boolean;
}

/**
 * For a picture that yields no hue.
 */
const usualColor = '#ff6b35';
/**
 * Ten rays, 36 degrees apart: 8, 44, 80 and on to 332. The delays go round 0, 40 and 80 ms, so
 * neighbours don't start together. They never change, so they are made once for all slides.
 */
const rays = Array.from({ length: 10 }, (_, i) => ({
  '--angle': `${8 + 36 * i}deg`,
  animationDelay: `${40 * (i % 3)}ms`,
})) as CSSProperties[];

/** One gift in its turn. */
export function GiftHintSlide({ hint, look, count, value }: GiftHintSlideProps) {
  // An empty what leaves its box out, and coins of 0 mean an unknown worth, which is not shown
  // even when value is on.
  const { gift, image, coins, what } = hint;
  const color = useImageHue(image) ?? usualColor;
  // A hook can't be skipped, so a hidden counter is passed as 0 and never rises. The result serves
  // as the key of the picture: each new number mounts it again, which restarts its CSS animations.
  // At 0 the flare mark is absent, so a slide doesn't flare just by appearing.
  const flares = useRises(count ?? 0);
  const words = useFittedText<HTMLDivElement>();
  // Only for showing; the counts and the catalog are looked up by the gift's original name.
  const name = giftNameHe(gift);
  return (
    <div
      className="gh-slide"
      data-panel={look === 'card' ? 'own' : ''}
      data-glow-part={look === 'card' ? 'card' : undefined}
      style={{ ...colorVars(color), '--light': mixColors(color, '#ffffff', 0.45) } as CSSProperties}
    >
      {what && (
        <div className="gh-what" data-own-color={look === 'float' ? undefined : ''}>
          <div ref={words}>
            <bdi>{what}</bdi>
          </div>
        </div>
      )}
      <div className="gh-stage">
        {look === 'opus' && (
          <>
            <i className="gh-aura" />
            <i className="gh-orbit">
              <b />
              <b />
              <b />
              <b />
            </i>
            <i className="gh-burst">
              {rays.map((ray, i) => (
                <b key={i} style={ray} />
              ))}
            </i>
          </>
        )}
        <span key={flares} className="gh-art" data-flare={flares > 0 ? '' : undefined}>
          <Picture
            src={image}
            className="gh-picture"
            standIn={
              <span className="gh-none" aria-hidden="true">
                🎁
              </span>
            }
          />
        </span>
      </div>
      <div className="gh-name">
        <TextLine text={name} keep={7} />
        {value && coins > 0 && (
          <span className="gh-coins" dir="ltr">
            <CoinIcon />
            <TextLine whole text={formatNumber(coins)} />
          </span>
        )}
      </div>
      {count !== null && (
        <div className="gh-count" data-zero={count === 0 ? '' : undefined}>
          <TextLine text={name} keep={7} />{' '}
          <b key={count}>
            <TextLine whole text={`×${formatNumber(count)}`} />
          </b>
        </div>
      )}
    </div>
  );
}
