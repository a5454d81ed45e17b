/*
 * Sample hearts to look at: the looks at several fill levels, the themes at one level taken from
 * the page's address, and one heart that fills by pressing.
 */
import { type CSSProperties, useState } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { HeartMeter } from './HeartMeter';
import { heartLooks, heartThemes } from './heartThemes';

/** `&pct=100` fills the hearts so far. */
const pct = Number(new URLSearchParams(location.search).get('pct') ?? 66);
const frame: CSSProperties = {
  width: 220,
  height: 240,
  display: 'inline-block',
  background: 'linear-gradient(160deg, #355c7d, #c06c84 60%, #f8b195)',
  fontSize: 14,
};

/**
 * One theme throughout, so that only look and fill differ; 0 and 100 show the empty and the full
 * heart.
 */
export const Looks = () =>
  heartLooks.map(look =>
    [0, 30, 66, 100].map(fill => (
      <div key={look + fill} style={frame}>
        <HeartMeter pct={fill} value={0} theme={heartThemes[1]!} look={look} pill={`${fill} / 100`} />
      </div>
    )),
  );

export const Themes = () =>
  heartThemes.map(theme => (
    <div key={theme.id} style={frame}>
      <HeartMeter pct={pct} value={0} theme={theme} pill="6,600 / 10,000" />
    </div>
  ));

/** Each press is worth a few. */
export function Filling() {
  // Serves as both count and percentage, since the goal is 100. It runs 10, 25, 40 and reaches 100
  // at the sixth press; further presses go beyond.
  const [value, setValue] = useState(10);
  return (
    <>
      <button type="button" onClick={() => setValue(value + 15)}>
        +15
      </button>
      <div style={frame}>
        <HeartMeter pct={value} value={value} theme={heartThemes[2]!} pill={`${formatNumber(value)} / 100`} />
      </div>
    </>
  );
}
