/*
 * Shows the topGift widget in the gallery under many settings and stats, for judging by eye. topOf
 * builds the gift records, and each exported component hands them to Scene, either fixed or
 * changing with a button. The people come from the gallery's list of difficult names, so that
 * long, Hebrew and emoji names meet the designs.
 */
import { useState } from 'react';
import type { TopGift } from '@/core/model/live/stats';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { useTiktokAnims } from '@/overlay/giftAnims';
import { sampleGift } from '@/overlay/reactions/samples';
import { topGiftPresets, topGiftTextEffects } from './themes';

/**
 * Taken by position, with the third and fourth skipped. Reordering hardPeople would change who
 * appears here without an error.
 */
const [long, hebrew, , , emoji, latin] = hardPeople;

/**
 * A name without a sample gets no picture. Callers that replay arrivals pass a new time with each
 * press, which makes the same gift a different record.
 */
const topOf = (user: TopGift['user'], name: string, coins: number, at = 0): TopGift => ({
  user,
  gift: name,
  image: sampleGift(name)?.image ?? '',
  coins,
  at,
});

/** Each design with a dear gift, a cheap one, one without a picture, and before the first gift. */
export const Presets = () => (
  <>
    {topGiftPresets().map(({ id: preset }) => (
      <Row key={preset}>
        {[topOf(hebrew!, 'Lion', 29_999), topOf(long!, 'Rose', 1), topOf(latin!, 'Blow a kiss', 5), null].map(
          (topGiftWeek, index) => (
            <Scene key={index} kind="topGift" px={2} settings={{ preset }} stats={{ topGiftWeek }} />
          ),
        )}
      </Row>
    ))}
  </>
);

/** Another gift comes to the top with each press. */
export function Arrivals() {
  const [count, setCount] = useState(0);
  // Odd presses bring the Galaxy, even ones the Lion, so sender, gift, value and time all change
  // at once.
  const top = count % 2 ? topOf(hebrew!, 'Galaxy', 1000, count) : topOf(emoji!, 'Lion', 29_999, count);
  return (
    <>
      <button type="button" onClick={() => setCount(count + 1)}>
        Next
      </button>
      <Row>
        {topGiftPresets().map(({ id: preset }) => (
          <Scene key={preset} kind="topGift" px={1.5} settings={{ preset }} stats={{ topGiftWeek: top }} />
        ))}
      </Row>
    </>
  );
}

/** With each press another gift comes, whose animation plays over the stage first; the computer must have some. */
export function WholeAnimations() {
  const [count, setCount] = useState(0);
  const anims = [...useTiktokAnims().keys()];
  // Goes round the list again and again. With no animations the remainder is NaN and anim is
  // undefined, so the spread below adds nothing.
  const anim = anims[count % anims.length];
  // Gift and sender stay the same; the time, and with several animations the animation, sets one
  // press apart from the next.
  const topGiftWeek = { ...topOf(hebrew!, 'Galaxy', 1000, count), ...(anim && { anim }) };
  return (
    <>
      <button type="button" onClick={() => setCount(count + 1)}>
        Next
      </button>
      <Scene kind="topGift" settings={{ giftDisplay: 'tiktok' }} stats={{ topGiftWeek }} />
    </>
  );
}

/**
 * Each colour effect twice, first plain and then with the wave on both lines and a glow on the
 * name. The title mixes Latin and Hebrew, so the effects have to cope with both directions in one
 * line.
 */
export const Texts = () => (
  <Row>
    {topGiftTextEffects().flatMap(([effect]) =>
      [false, true].map(wave => (
        <Scene
          key={`${effect} ${wave}`}
          kind="topGift"
          px={2}
          settings={{
            titleText: 'Top Gift של השבוע',
            titleEffect: effect,
            titleWave: wave,
            usernameEffect: effect,
            usernameWave: wave,
            usernameGlow: wave,
            usernameGlowColor: '#ff2d88',
          }}
          stats={{ topGiftWeek: topOf(latin!, 'Lion', 29_999) }}
        />
      )),
    )}
  </Row>
);

/**
 * Has a streak and a top gift together, so that a card that rotates between them has two things to
 * show.
 */
const streak = {
  topStreak: { ...topOf(hebrew!, 'Rose', 12), count: 12 },
  topGiftWeek: topOf(long!, 'Lion', 29_999),
};

/**
 * The less usual states: turning every two seconds, a border around a round gift, very large
 * sizes, gift and value switched off, an image address that leads nowhere, and finally a tall
 * narrow box and a wide flat one.
 */
export const States = () => (
  <Row>
    <Scene
      kind="topGift"
      px={2}
      settings={{ streakRotateEnabled: true, streakRotateMs: 2000 }}
      stats={streak}
    />
    <Scene kind="topGift" px={2} settings={{ enableBorder: true, roundGift: true }} stats={streak} />
    <Scene
      kind="topGift"
      px={2}
      settings={{ titleSize: 120, usernameSize: 200, giftSize: 600 }}
      stats={streak}
    />
    <Scene kind="topGift" px={2} settings={{ giftEnabled: false, showGiftValue: false }} stats={streak} />
    <Scene
      kind="topGift"
      px={2}
      settings={{ avatarFlipEnabled: false }}
      stats={{ topGiftWeek: { ...topOf(hebrew!, 'Lion', 29_999), image: 'gone' } }}
    />
    <Scene kind="topGift" px={2} size={[50, 140]} stats={streak} />
    <Scene kind="topGift" px={2} size={[200, 50]} stats={streak} />
  </Row>
);
