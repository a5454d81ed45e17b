/*
 * Draws the compact layout: the rival's face, name and score, with an icon while fog hides them.
 * It takes the battle but not the look, so the look acts on it only through the theme and
 * properties that BattleBar sets on the wrapper.
 */
import { FogIcon } from '@/core/battles/FogIcon';
import { battleSideNames, fogWords } from '@/core/battles/sideWords';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { BattleScore } from './BattleScore';
import { DemoBadge } from './DemoBadge';
import type { BattleLayoutProps } from './FullBar';
import { fogOn } from './rules';

/** The rival's score alone. */
export function RivalBadge({ battle: { theirs, boosts, demo } }: Pick<BattleLayoutProps, 'battle'>) {
  // An empty name falls back to the general word for the rival.
  const name = theirs.name || battleSideNames().theirs;
  // The score is keyed by the rival's id, so that another rival doesn't inherit the pops of the
  // last one.
  return (
    <>
      {demo && <DemoBadge />}
      <div className="tb-rival" data-side="theirs" data-glow-part="bar" data-own-color="">
        <Face user={{ name, avatar: theirs.avatar }} className="tb-face" />
        <NameLine name={name} className="tb-rival-name" />
        <BattleScore key={theirs.id} side={theirs} />
        {fogOn(boosts, 'theirs') && (
          <span className="tb-rival-fog" role="img" aria-label={fogWords().theirs}>
            <FogIcon />
          </span>
        )}
      </div>
    </>
  );
}
