import { useCallback, useState } from 'react';
import { useReload } from '@/core/browser/useReload';
import { useStoredState } from '@/core/browser/useStoredState';
import { api } from '@/core/host/api';
import { Tabs } from '@/core/kit/controls/Tabs';
import { PageHeader } from '@/core/kit/PageHeader';
import { ResetStreamButton } from '@/core/kit/ResetStreamButton';
import { type AnalyticsView, analyticsViewKey, analyticsViews } from '@/core/links/analyticsView';
import { translate } from '@/core/model/text/translate';
import type { StreamSession } from '@/core/model/viewers/viewers';
import type { PageProps } from '@/dashboard/pageContract';
import './analytics.css';
import { CurrentStream } from './current/CurrentStream';
import { Rankings } from './current/Rankings';
import { HistoryCard } from './history/HistoryCard';
import { StoryTab } from './story/StoryTab';

const reloadMs = 30_000;

/** A picture that thanks the supporters, and the figures of this stream and of all before. */
export default function Analytics({ live }: PageProps<'analytics'>) {
  const [view, setView] = useStoredState<AnalyticsView>(analyticsViewKey, 'story', analyticsViews);
  const [sessions, setSessions] = useState<StreamSession[] | null>(null);
  const { online, conn } = live;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a stream that begins or ends changes the list
  const load = useCallback(async () => setSessions(await api.sessions()), [conn.status]);
  // Without the host no stream would be listed, as if all were gone.
  useReload(load, reloadMs, online);

  return (
    <div className="page">
      <PageHeader
        icon="chart"
        title={translate('תודות ונתונים')}
        description={translate(
          'תמונת תודה לסטורי אחרי השידור: כותבים הודעה, בוחרים אילו דירוגים להציג ומורידים. ובלשונית השנייה, כל הנתונים של השידורים.',
        )}
        actions={<ResetStreamButton variant="ghost" onReset={() => void load()} />}
      />
      <Tabs<AnalyticsView>
        label={translate('מה להציג')}
        value={view}
        onChange={setView}
        tabs={[
          { id: 'story', icon: 'image', label: translate('תמונת תודה לסטורי') },
          { id: 'data', icon: 'chart', label: translate('נתוני השידורים') },
        ]}
      />
      {view === 'story' && <StoryTab live={live} latest={sessions?.[0] ?? null} />}
      {/* The chart's figure and the chosen stream stay as they were. */}
      <div className="stack" hidden={view !== 'data'}>
        <CurrentStream live={live} />
        <Rankings stats={live.stats} />
        <HistoryCard sessions={sessions} startedAt={live.stats.startedAt} onChanged={() => void load()} />
      </div>
    </div>
  );
}
