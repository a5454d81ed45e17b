/*
 * Renders one ping as a banner with the viewer's face and a sentence chosen by the ping's kind.
 * Its animation lasts pingMs, the same time for which the board keeps it mounted, so the two end
 * together.
 */
import type { ReactNode } from 'react';
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { visibleName } from '@/core/model/viewers/username';
import { Face } from '@/overlay/art/Face';
import { useSince } from '@/overlay/party/useSince';
import { NameLine } from '@/overlay/text/NameLine';
import { pingMs, type QueuePing } from '../rules';

/** What has just happened in the queue. An overlay that opens late joins in where the others are. */
export function PingBanner({ ping: { user, position, at, kind } }: { ping: QueuePing }) {
  // Spread into the style ahead of animationDuration, so the duration set there wins.
  const since = useSince(at);
  const name = visibleName(user.name) || translate('צופה');
  return (
    <div
      className="qu-ping"
      data-kind={kind}
      data-own-color=""
      style={{ ...since, animationDuration: `${pingMs}ms` }}
    >
      <Face user={user} size={16} />
      <p dir="auto">{sentences[kind](<NameLine name={name} />, formatNumber(position))}</p>
    </div>
  );
}

/**
 * Keyed by every kind, so a new kind of ping doesn't compile until it has its sentence. The boost
 * sentence leaves the position out.
 */
const sentences: Record<QueuePing['kind'], (name: ReactNode, position: string) => ReactNode> = {
  boost: name => translateRich('{0} דילג לראש התור!', name),
  where: (name, position) => translateRich('{0}, אתה במקום {1}', name, position),
  join: (name, position) => translateRich('{0} הצטרף · מקום {1}', name, position),
};
