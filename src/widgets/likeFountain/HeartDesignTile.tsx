import { useMemo } from 'react';
import { type LikeFountainConfig, likeFountainSettings } from './settings';
import type { LikeFountainThemeId } from './themes';
import { useLikeFountain } from './useLikeFountain';
import '@/overlay/stage/stage.css';
import './likeFountain.css';

/** The same in every tile, whatever the streamer has set up besides colours. */
const tileSettings = {
  ...likeFountainSettings({ size: 22, avatars: 0, rise: 95, spread: 30, combo: false, maxOnScreen: 24 }),
  stagger: 0,
  glow: [],
};

interface HeartDesignTileProps extends Pick<LikeFountainConfig, 'colorMode' | 'color1' | 'color2'> {
  theme: LikeFountainThemeId;
  /** Hearts keep rising; else three of them stand. */
  live: boolean;
}

/** A design of the fountain, for its picker. */
export function HeartDesignTile({ theme, live, colorMode, color1, color2 }: HeartDesignTileProps) {
  const config = useMemo(
    () => ({ ...tileSettings, theme, colorMode, color1, color2 }),
    [theme, colorMode, color1, color2],
  );
  const { canvas } = useLikeFountain(config, true, live);
  return (
    <div className="stage lf-tile" data-freeze={live ? undefined : ''}>
      {canvas}
    </div>
  );
}
