/*
 * Draws the text components with samples that mix scripts, directions, emoji and long names, so
 * that faults in order, breaking or fitting can be seen. Templates pass through `resolveRichText`,
 * most of them with values from one made-up set of statistics, and the resulting runs go to
 * `RichText` or `SplitLetters`. Names go to `NameLine` as they are, and `FilledText` gets its
 * parts from `fillTokens`. The exhibits don't depend on each other and share only these samples
 * and the dark ground.
 */
import { Fragment, type ReactNode } from 'react';
import '@/core/kit/fonts.css';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { useTickEvery } from '@/overlay/time/useTickEvery';
import { FilledText } from './FilledText';
import { NameLine } from './NameLine';
import { placeholderValues, resolveRichText } from './placeholders';
import { RichText } from './RichText';
import { SplitLetters } from './SplitLetters';
import { sampleChatUser } from './sampleChatUser';
import { fillTokens } from './textParts';

const stats: StatsRecord = {
  ...emptyLiveStats,
  likes: 123_456,
  topGifters: [{ user: { id: 'john', name: 'John Smith', avatar: '' }, coins: 500 }],
};

/**
 * Two exhibits draw this list in the same order, so their lines can be compared one by one. Each
 * text is also its React key, so no two may be equal. The last one leaves its `[b]` open.
 */
const texts = [
  '{top_gifter} {likes} ❤️',
  'שלחו Rose (x5) ב-!discord או @{streamer}!',
  'תודה {top_gifter}, כבר [b]{likes}[/b] לייקים!',
  'מתחילים ב-21:00, [color=#ffd34d]50% הנחה[/color] על VIP',
  'Thanks محمد! [color=#4fd8e0]{followers}[/color] followers 🎉',
  'شكرا لكم على [b]الهدايا[/b] الجميلة',
  'שָׁלוֹם לכל המשפחה 👨‍👩‍👧 [b]{top_gifter}',
];

function Sheet({ children }: { children: ReactNode }) {
  return (
    <div style={{ background: '#17202e', color: '#fff', padding: 24, font: '600 24px Rubik' }}>
      {children}
    </div>
  );
}

/**
 * Runs without a colour of their own inherit the white of the sheet, since `runStyle` leaves
 * `color` undefined for them.
 */
export const Rich = () => (
  <Sheet>
    {texts.map(text => (
      <p key={text}>
        <RichText runs={resolveRichText(text, placeholderValues(stats, true))} />
      </p>
    ))}
  </Sheet>
);

/** Every line must read like the one above it in the first exhibit, though each letter is a box. */
export const Letters = () => (
  <Sheet>
    <style>{`
      .tl-word, .tl { display: inline-block }
      .tl-word { white-space: nowrap }
      .tl { background: #0008; border-radius: 4px; padding: 2px 1px; animation: tl-in .3s calc(var(--i) * 20ms) both }
      @keyframes tl-in { from { transform: rotateX(90deg) } }
    `}</style>
    {texts.map(text => (
      <p key={text}>
        <SplitLetters runs={resolveRichText(text, placeholderValues(stats, true))} className="tl" />
      </p>
    ))}
  </Sheet>
);

/**
 * Keys as well, so no name may appear twice. "noa !!" ends in signs without a direction: in a
 * right-to-left row they would move to its left if the line didn't take its direction from the
 * letters.
 */
const names = [
  'נועה',
  'Bartholomew Featherstonehaugh the Third of Somewhere',
  'המלכה הגדולה של כל הלייבים בישראל ובעולם כולו',
  'الملكة العظيمة لكل البث المباشر في العالم',
  '🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥🔥',
  'noa !!',
];

/** In a row, in a column and in the middle: each name begins where it should, and its light isn't cut. */
export const Names = () => (
  <Sheet>
    <style>{`
      .tn { text-shadow: 0 0 14px #ff3d8b, 0 0 4px #ff3d8b; display: grid; grid-template-columns: 240px 240px 240px; gap: 20px }
      .tn > * { outline: 1px solid #fff4 }
    `}</style>
    {(['rtl', 'ltr'] as const).map(dir => (
      <div key={dir} dir={dir} className="tn" style={{ marginBottom: 40 }}>
        {names.map(name => (
          <Fragment key={name}>
            <div style={{ display: 'flex', gap: 8 }}>
              <span>1.</span>
              <NameLine name={name} />
              <b>500</b>
            </div>
            <div style={{ display: 'flex', flexDirection: 'column' }}>
              <NameLine name={name} />
            </div>
            <div style={{ textAlign: 'center' }}>
              <NameLine name={name} />
            </div>
          </Fragment>
        ))}
      </div>
    ))}
  </Sheet>
);

/**
 * One prefix has its word in the text itself, the other stands before a value that is filled in,
 * so both ways of keeping them together are drawn.
 */
const live = 'עולים לאוויר היום ב-Instagram וב-{streamer} ביחד';
/**
 * In pixels, 30 apart, so that the same sentence breaks at different words.
 */
const widths = [110, 140, 170, 200, 230];

/** No line ends in a lone "ב-". */
export const Prefixes = () => (
  <Sheet>
    <div style={{ display: 'flex', gap: 16 }}>
      {widths.map(width => (
        <div key={width} style={{ width, outline: '1px solid #fff4' }}>
          <RichText runs={resolveRichText(live, { streamer: 'TikTok' })} />
          <FilledText parts={fillTokens('תודה על הצפייה ב-{name} היום', { name: 'Instagram' })} />
        </div>
      ))}
    </div>
  </Sheet>
);

export function InTurn() {
  return <Sheet>{sampleChatUser(useTickEvery(1000, true)).name}</Sheet>;
}
