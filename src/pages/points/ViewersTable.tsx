/*
 * Shows the viewers with search, sorting and a row of actions for each. Searching and sorting are
 * not done here: the choices go up through `onSearch` and `onSort`, and the rows follow the order
 * of the `page` that comes back. `Rows` picks between a loading, an empty and a filled view.
 * Adjusting points is left to the parent, while removing a viewer is confirmed and sent from here,
 * and then reported through `onChanged`.
 */
import { tellSaved } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Segmented } from '@/core/kit/controls/Segmented';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { EmptyState } from '@/core/kit/EmptyState';
import { ViewerName } from '@/core/kit/ViewerName';
import { confirm } from '@/core/kit/windows/confirm';
import { flashAnchor } from '@/core/links/flashAnchor';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import type { ViewerPage, ViewerRecord, ViewerSort } from '@/core/model/viewers/viewers';
import { PointsSortHeader } from './PointsSortHeader';
import { rulesCard, rulesTitle } from './RulesCard';
import { headingOf, severalOf } from './rates';
import { relativeSeen } from './relativeSeen';

interface ViewersTableProps {
  /** Null until the first answer. */
  page: ViewerPage | null;
  /** What the page answers to; `search` may be newer. */
  query: string;
  /**
   * The text in the search box right now, which can be ahead of `query` while an answer is on its
   * way.
   */
  search: string;
  onSearch: (text: string) => void;
  sort: ViewerSort;
  onSort: (sort: ViewerSort) => void;
  unit: string;
  /**
   * Only hands the chosen viewer up; the change itself happens elsewhere.
   */
  onAdjust: (viewer: ViewerRecord) => void;
  /**
   * Called after a viewer was removed, so the parent can ask for the page again.
   */
  onChanged: () => void;
}

export function ViewersTable(props: ViewersTableProps) {
  const { page, search, onSearch, sort, onSort, unit } = props;
  // Pairs of a sort and its label for the buttons above the table. They offer the same four sorts
  // as the column headings and share `sort` and `onSort` with them, so both show the same choice.
  // `as const` keeps the ids as exact values, as `ViewerSort` needs, where plain strings would not
  // fit.
  const sorts = [
    ['points', headingOf(unit)],
    ['coins', translate('מטבעות')],
    ['likes', translate('לייקים')],
    ['lastSeen', translate('אחרונים')],
  ] as const;
  return (
    <Card
      title={
        <>
          {translate('הצופים שלך')} {page && <span className="badge">{formatHe(page.total)}</span>}
        </>
      }
    >
      <div className="row points-tools">
        <SearchInput
          value={search}
          onChange={onSearch}
          placeholder={translate('חיפוש לפי שם או @משתמש')}
          label={translate('חיפוש צופה')}
        />
        <Segmented<ViewerSort> label={translate('מיון')} value={sort} options={sorts} onChange={onSort} />
      </div>
      <Button className="skip" size="sm" icon="down" onClick={() => flashAnchor(rulesCard)}>
        {rulesTitle()}
      </Button>
      <Rows {...props} />
    </Card>
  );
}

function Rows({ page, query, onSearch, sort, onSort, unit, onAdjust, onChanged }: ViewersTableProps) {
  // Placeholder rows until the first answer, hidden from screen readers as they say nothing.
  if (!page) {
    return (
      <div className="stack" aria-hidden="true">
        {[1, 2, 3].map(row => (
          <div key={row} className="skeleton" style={{ height: 44 }} />
        ))}
      </div>
    );
  }
  // An empty page means one of two things: the search found nobody, or there are no viewers yet.
  // `query` decides, not `search`, because the message must name the text this page answers to.
  // While someone types on, the box can already hold a text that has not been looked up. Clearing
  // sends an empty text through `onSearch`.
  if (page.viewers.length === 0) {
    return query ? (
      <EmptyState
        icon="search"
        title={translate('לא נמצא צופה בשם "{0}"', isolateText(query))}
        action={<Button onClick={() => onSearch('')}>{translate('נקה חיפוש')}</Button>}
      >
        {translate('בדוק את האיות, או חפש לפי שם המשתמש בלי @.')}
      </EmptyState>
    ) : (
      <EmptyState
        icon="users"
        title={translate('עוד אין צופים')}
        action={
          <a className={buttonClass()} href="#/simulator">
            {translate('נסה בסימולטור')}
          </a>
        }
      >
        {translate(
          'צופים מופיעים כאן מהפעולה הראשונה שלהם בשידור: הודעה, לייק, שיתוף או מתנה. הנקודות שלהם נשמרות משידור לשידור.',
        )}
      </EmptyState>
    );
  }
  // The number in the first column is the place in this answer, from 1, and not a fixed rank: the
  // same viewer can be 1 by likes and 7 by points, and a search counts its results from 1 again.
  // When `total` is higher than the number of rows, a line below says how many are shown, such as
  // 200 of 950, and suggests a search for the others.
  return (
    <>
      <div className="points-table">
        <table data-sort={sort}>
          <thead>
            <tr>
              <th>#</th>
              <th>{translate('צופה')}</th>
              <PointsSortHeader label={headingOf(unit)} id="points" sort={sort} onSort={onSort} />
              <PointsSortHeader label={translate('מטבעות')} id="coins" sort={sort} onSort={onSort} />
              <PointsSortHeader label={translate('לייקים')} id="likes" sort={sort} onSort={onSort} />
              <th className="points-messages">{translate('הודעות')}</th>
              <PointsSortHeader label={translate('נראה לאחרונה')} id="lastSeen" sort={sort} onSort={onSort} />
              <th className="sr-place">
                <span className="sr-only">{translate('פעולות')}</span>
              </th>
            </tr>
          </thead>
          <tbody>
            {page.viewers.map((viewer, place) => (
              <tr key={viewer.id}>
                <td className="dim tabular">{place + 1}</td>
                <td className="points-viewer">
                  <span className="points-who">
                    <Avatar src={viewer.avatar} name={viewer.name} size={30} />
                    <span className="points-names">
                      <ViewerName name={viewer.name} />
                      <span className="dim small ltr cut">@{viewer.id}</span>
                    </span>
                  </span>
                </td>
                <td className="tabular">
                  <strong>{formatHe(viewer.points)}</strong>
                </td>
                <td className="tabular">{formatHe(viewer.coins)}</td>
                <td className="tabular">{formatHe(viewer.likes)}</td>
                <td className="tabular points-messages">{formatHe(viewer.messages)}</td>
                <td className="muted small">{relativeSeen(viewer.lastSeen)}</td>
                <td>
                  <span className="points-actions">
                    <IconButton
                      size="sm"
                      icon="edit"
                      label={translate('שנה את ה{0} של {1}', severalOf(unit), viewer.name)}
                      onClick={() => onAdjust(viewer)}
                    />
                    <IconButton
                      size="sm"
                      icon="trash"
                      label={translate('מחק את {0}', viewer.name)}
                      onClick={() => void remove(viewer, severalOf(unit), onChanged)}
                    />
                  </span>
                </td>
              </tr>
            ))}
          </tbody>
        </table>
      </div>
      {page.total > page.viewers.length && (
        <p className="muted small">
          {translate(
            'מוצגים {0} מתוך {1}. חפש שם כדי למצוא צופה שלא ברשימה.',
            formatHe(page.viewers.length),
            formatHe(page.total),
          )}
        </p>
      )}
    </>
  );
}

/**
 * Deletes one viewer after a confirmation. `unit` arrives here already in the form `severalOf`
 * gives, unlike the `unit` prop of the table, so it goes into the text as it is.
 */
async function remove({ id, name }: ViewerRecord, unit: string, onDone: () => void): Promise<void> {
  // The text warns that points and history go with the viewer, and that one who returns to the
  // stream starts from zero. The name is isolated so that its writing direction does not disturb
  // the sentence around it.
  const sure = await confirm({
    title: translate('למחוק את {0}?', isolateText(name)),
    body: translate('ה{0} וההיסטוריה של הצופה יימחקו. אם הצופה יחזור לשידור, הספירה תתחיל מאפס.', unit),
    confirmLabel: translate('מחק צופה'),
    danger: true,
  });
  if (!sure) return;
  // The row is not taken out here: it stays until the parent, told through `onDone`, brings in a
  // new page.
  tellSaved(await api.removeViewer(id), {
    done: translate('{0} נמחק מהרשימה', isolateText(name)),
    failure: translate('המחיקה נכשלה. נסה שוב.'),
    whenDone: onDone,
  });
}
