import type { ComponentType, RefObject } from 'react';
import type { CannonLook } from '../themes';
import { DragonBase } from './DragonBase';
import { DragonHead } from './DragonHead';
import { NeonBarrel } from './NeonBarrel';
import { NeonStand } from './NeonStand';
import { PirateBarrel } from './PirateBarrel';
import { PirateCarriage } from './PirateCarriage';

interface CannonArtProps {
  theme: CannonLook['id'];
  /** What the engine turns, and what jumps back with each shot. */
  barrel: RefObject<HTMLDivElement | null>;
  recoil: RefObject<HTMLDivElement | null>;
}

/** All are drawn in a box of 160 to 200. The barrel turns around 80, 164, and its muzzle is at 80, 18. */
const drawings: Record<CannonLook['id'], { Base: ComponentType; Head: ComponentType }> = {
  dragon: { Base: DragonBase, Head: DragonHead },
  neon: { Base: NeonStand, Head: NeonBarrel },
  pirate: { Base: PirateCarriage, Head: PirateBarrel },
};

export function CannonArt({ theme, barrel, recoil }: CannonArtProps) {
  const { Base, Head } = drawings[theme];
  return (
    <div className="gc-cannon" aria-hidden="true">
      <svg viewBox="0 0 160 200" data-glow-part="art">
        <Base />
      </svg>
      <div className="gc-nod" data-nods={theme === 'dragon' ? '' : undefined}>
        <div ref={barrel} className="gc-barrel">
          <div ref={recoil} className="gc-recoil">
            <svg viewBox="0 0 160 200">
              <Head />
            </svg>
          </div>
        </div>
      </div>
    </div>
  );
}
