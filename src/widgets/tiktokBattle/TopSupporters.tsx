import type { BattleSupporter } from '@/core/model/battles/battleEvent';
import { formatCompact } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';

/** The three who have given a side the most. */
export const TopSupporters = ({ top }: { top: readonly BattleSupporter[] }) => (
  <ol className="tb-top">
    {top.map((supporter, index) => (
      <li key={supporter.id}>
        <span className="tb-ranked">
          <Face user={supporter} className="tb-small-face" colorByName />
          <b className="tb-rank" data-rank={index + 1} data-own-color="">
            {index + 1}
          </b>
        </span>
        <NameLine name={supporter.name} />
        <b className="tb-given">{formatCompact(supporter.score)}</b>
      </li>
    ))}
  </ol>
);
