import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import type { PotatoHold } from '../rules';

const mostShown = 7;

/** Through whose hands the bomb has gone lately, the newest at the right. */
export const PotatoChain = ({ chain }: { chain: readonly PotatoHold[] }) => (
  <ol className="tk-chain" dir="ltr" aria-label={translate('עברה דרך')}>
    {chain
      .slice(0, mostShown)
      .reverse()
      .map(({ user, at, thrown }) => (
        <li key={`${user.id} ${at}`} data-thrown={thrown ? '' : undefined}>
          <Face user={user} size={13} />
        </li>
      ))}
  </ol>
);
