/*
 * Lays out the page of connections: the TikTok strip on top, then the cards for OBS, the event API
 * and the webhook test in columns. It holds no state. Saved settings come in as `data` and the
 * current condition as `live`, and each card receives only its own part of `live.integrations`.
 */
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import './connections.css';
import { EventApiCard } from './EventApiCard';
import { ObsCard } from './ObsCard';
import { TikTokStatusStrip } from './TikTokStatusStrip';
import { WebhookTestCard } from './WebhookTestCard';

/** The program's links to other programs, and whether each of them works. */
export default function Connections({ live, data }: PageProps<'connections'>) {
  return (
    <div className="page">
      <PageHeader
        title={translate('חיבורים')}
        description={translate('כל חיבור כאן הוא רשות. מפעילים רק את מה שצריך, והסטטוס אומר אם הוא עובד.')}
      />
      <TikTokStatusStrip online={live.online} conn={live.conn} />
      <div className="columns connections">
        <ObsCard data={data} status={live.integrations.obs} />
        <EventApiCard data={data} status={live.integrations.eventApi} />
        <WebhookTestCard />
      </div>
    </div>
  );
}
