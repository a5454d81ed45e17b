import { memo } from 'react';
import type { BossTheme } from '@/games/bossBattle/themes';
import { BoneMonarchArt } from './BoneMonarchArt';
import { MechaArt } from './MechaArt';
import { StarforgeArt } from './StarforgeArt';

const drawings = { starforge: StarforgeArt, bonemonarch: BoneMonarchArt, mecha: MechaArt };

/** The boss itself. It is drawn once: what happens to it comes by the variables and marks of the widget's root. */
export const BossArt = memo(function BossArt({ look }: { look: BossTheme['id'] }) {
  const Drawing = drawings[look];
  return <Drawing />;
});
