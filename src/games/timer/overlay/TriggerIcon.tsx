import { CoinIcon } from '@/overlay/art/CoinIcon';
import type { TimerDelta } from '../rules';

const signs: Partial<Record<TimerDelta['trigger'], string>> = {
  follow: '+',
  share: '↗',
  likes: '♥',
  chat: '#',
  subscribe: '★',
};

/** What has moved the clock, where there is no picture of a gift. */
export function TriggerIcon({ trigger }: Pick<TimerDelta, 'trigger'>) {
  if (trigger === '') return null;
  const sign = signs[trigger];
  return sign ? <span className="tm-sign">{sign}</span> : <CoinIcon />;
}
