import { memo, type ReactNode } from 'react';
import type { GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { tileShape } from './rules';
import type { ChallengeLook } from './settings';
import type { TileShape } from './themes';
import { ChallengeTile, type TileProps } from './tile/ChallengeTile';
import { TugTile } from './tile/TugTile';

/** One challenge on its own. On a busy stream others change, and this one stays as it is. */
const ChallengeItem = memo(function ChallengeItem({ shape, ...tile }: TileProps & { shape: TileShape }) {
  return tile.view.mechanic === 'tug' ? <TugTile {...tile} /> : <ChallengeTile {...tile} shape={shape} />;
});

interface RenderOptions extends Pick<TileProps, 'from' | 'demoAt'> {
  /** Plays nothing. */
  still?: boolean;
}

export type TileRenderer = (view: GiftChallengeView, options?: RenderOptions) => ReactNode;

/** What draws a challenge in this look, wherever it stands. */
export function tileRenderer(look: ChallengeLook): TileRenderer {
  const quiet = { ...look, animated: false, celebrate: false };
  const shape = tileShape(look);
  return (view, { still = false, ...options } = {}) => (
    <ChallengeItem {...options} key={view.id} view={view} look={still ? quiet : look} shape={shape} />
  );
}

/** What several challenges together are given. */
export interface SharedProps {
  items: readonly GiftChallengeView[];
  look: ChallengeLook;
  render: TileRenderer;
  demoAt?: number;
}
