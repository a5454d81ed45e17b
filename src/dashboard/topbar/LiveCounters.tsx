/*
 * Draws the stream's figures in the top bar, one small counter for each entry of a fixed table.
 * Each counter reads its own figure from the live client through useCalmLive and shows it in
 * compact form.
 */
import { Icon } from '@/core/kit/drawings/Icon';
import type { LiveClient } from '@/core/live/liveClient';
import { useCalmLive } from '@/core/live/useCalmLive';
import { compactNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';

/**
 * The `as const` keeps each kind a literal, so it can index the stats with its type checked. A new
 * entry needs a figure of the same name there.
 */
const counters = [
  { kind: 'viewers', icon: 'eye', label: 'צופים עכשיו' },
  { kind: 'likes', icon: 'heart', label: 'לייקים' },
  { kind: 'coins', icon: 'coin', label: 'מטבעות' },
] as const;

export function LiveCounters({ client }: { client: LiveClient }) {
  return (
    <div className="topbar-counters" role="group" aria-label={translate('נתוני השידור')}>
      {counters.map(counter => (
        <LiveCounter key={counter.kind} client={client} {...counter} />
      ))}
    </div>
  );
}

/**
 * The label is drawn for screen readers and as the tooltip, because only the icon and the number
 * are visible.
 */
function LiveCounter({ client, kind, icon, label }: { client: LiveClient } & (typeof counters)[number]) {
  const value = useCalmLive(client, state => state.stats[kind]);
  return (
    <span
      className="topbar-counter sr-place"
      data-kind={kind}
      data-tip={translate(label)}
      data-tip-pos="below"
    >
      <Icon name={icon} size={16} />
      <span className="sr-only">{translate(label)}</span>
      <span className="ltr tabular">{compactNumber(value)}</span>
    </span>
  );
}
