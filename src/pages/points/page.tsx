/*
 * Shows the points page and keeps two viewer lists for it: the table, which follows the search and
 * the sort order, and the leaders, which ignore both. A single load function fetches the two
 * together; it is handed to the periodic reload and is also called after a change in the table, a
 * reset or an adjustment. The leaders feed the figures and the total on the reset card, so a
 * search doesn't alter those numbers.
 */
import { useCallback, useRef, useState } from 'react';
import { useReload } from '@/core/browser/useReload';
import { api } from '@/core/host/api';
import { PageHeader } from '@/core/kit/PageHeader';
import { translate } from '@/core/model/text/translate';
import type { ViewerPage, ViewerRecord, ViewerSort } from '@/core/model/viewers/viewers';
import { useDebounced } from '@/core/time/useDebounced';
import type { PageProps } from '@/dashboard/pageContract';
import { BoardButton } from './BoardButton';
import { PointsAdjustDialog } from './PointsAdjustDialog';
import { PointsFigures } from './PointsFigures';
import './points.css';
import { ResetCard } from './ResetCard';
import { RulesCard } from './RulesCard';
import { severalOf } from './rates';
import { ViewersTable } from './ViewersTable';

const reloadMs = 5000;

/** What viewers earn from stream to stream, and by which rules. */
export default function Points({ data }: PageProps<'points'>) {
  const [search, setSearch] = useState('');
  const [sort, setSort] = useState<ViewerSort>('points');
  const [table, setTable] = useState<ViewerPage | null>(null);
  const [leaders, setLeaders] = useState<ViewerPage | null>(null);
  // The viewer whose points are being adjusted; null keeps the dialog closed.
  const [adjusted, setAdjusted] = useState<ViewerRecord | null>(null);
  // The field shows the text as typed, while requests use this trimmed and delayed copy.
  const query = useDebounced(search.trim(), 250);
  const unit = data.points.name || translate('נקודות¦unit');

  // Number of the newest request. Each load takes the next one and compares it again once its
  // answers are in.
  const latest = useRef(0);
  const load = useCallback(async () => {
    const own = ++latest.current;
    const listed = api.viewers(query, sort);
    // With no search and sorting by points, the table's own request already is the ranking, so its
    // promise is used twice and one request is sent.
    const best = query || sort !== 'points' ? api.viewers('', 'points') : listed;
    const [newTable, newLeaders] = await Promise.all([listed, best]);
    // An answer that was overtaken would show what was looked for before.
    if (own !== latest.current) return;
    // A page marked away doesn't replace one that is already shown; it is taken over just when
    // there is none yet.
    setTable(shown => (newTable.away && shown) || newTable);
    setLeaders(shown => (newLeaders.away && shown) || newLeaders);
  }, [query, sort]);
  useReload(load, reloadMs);

  return (
    <div className="page">
      <PageHeader
        title={translate('נקודות וצופים')}
        description={translate(
          'הצופים צוברים נקודות על מתנות, לייקים, שיתופים והודעות, לאורך כל השידורים. כאן רואים את כולם ומתקנים ידנית.',
        )}
        actions={<BoardButton data={data} unit={severalOf(unit)} />}
      />
      <PointsFigures page={leaders} unit={unit} />
      <div className="points-main">
        <ViewersTable
          page={table}
          query={query}
          search={search}
          onSearch={setSearch}
          sort={sort}
          onSort={setSort}
          unit={unit}
          onAdjust={setAdjusted}
          onChanged={() => void load()}
        />
        <div className="stack">
          <RulesCard data={data} />
          <ResetCard total={leaders?.total ?? 0} unit={unit} onDone={() => void load()} />
        </div>
      </div>
      {adjusted && (
        <PointsAdjustDialog
          viewer={adjusted}
          unitName={unit}
          onClose={() => setAdjusted(null)}
          onDone={() => void load()}
        />
      )}
    </div>
  );
}
