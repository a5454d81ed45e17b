/*
 * The supporters page: it loads the viewers sorted by coins, keeps those who gave something and
 * shows them as a podium and a list. Typing in the search leads to a new load after a short pause,
 * and a counter makes sure that only the newest request may change the page. The dialogs and the
 * reset change data at the host and then call the same load, so the table is always redrawn from
 * the host's answer. While the host reports that it is away, the last table stays and loading is
 * repeated.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useReload } from '@/core/browser/useReload';
import { tellSaved } from '@/core/forms/tellSaved';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { EmptyState } from '@/core/kit/EmptyState';
import { PageHeader } from '@/core/kit/PageHeader';
import { confirm } from '@/core/kit/windows/confirm';
import { compactNumber, formatHe } from '@/core/model/text/numbers';
import { translate, wordAfter } from '@/core/model/text/translate';
import type { ViewerRecord } from '@/core/model/viewers/viewers';
import { AddSupporterDialog } from './AddSupporterDialog';
import { SupporterDialog } from './SupporterDialog';
import { SupporterList } from './SupporterList';
import { SupportersPodium } from './SupportersPodium';
import './supporters.css';

interface Supporters {
  /** Most coins first. */
  list: ViewerRecord[];
  /** There are more than the host lists at a time. */
  isCut: boolean;
  /**
   * The host's own total, not a sum over the list, which may be cut short.
   */
  coins: number;
}

/**
 * The pause between tries while the host is away.
 */
const reloadMs = 5000;

/** Everybody who ever gave gifts while the program ran, with the coins of all streams. */
export default function SupportersPage() {
  const [search, setSearch] = useState('');
  // Null only until the first usable answer, and the skeleton shows for that long. Later loads
  // leave the old table in view until the new one arrives.
  const [found, setFound] = useState<Supporters | null>(null);
  const [isAway, setAway] = useState(false);
  const [managed, setManaged] = useState<ViewerRecord | null>(null);
  const [adding, setAdding] = useState(false);

  // The number of the newest request. It is a ref because changing it must not cause a render.
  const latest = useRef(0);
  const load = useCallback(async () => {
    // Each load takes the next number and compares it after the wait. If the answer for 'da' (1)
    // comes after 'dan' was asked for (2), 1 is no longer the latest and the late answer is thrown
    // away.
    const own = ++latest.current;
    const { viewers, total, totals, away } = await api.viewers(search, 'coins');
    if (own !== latest.current) return;
    // The host also lists viewers who never gave; they do not belong in this table.
    const list = viewers.filter(({ coins }) => coins > 0);
    // The host sorts by coins, so one viewer without coins in the answer means that all the givers
    // have arrived. If 200 come back, all with coins, and the total is 500, the list is cut and
    // the page shows '200+'. If only 150 of the 200 have coins, it is complete.
    const isCut = list.length === viewers.length && total > list.length;
    setAway(away === true);
    // An answer given while away does not touch the table; it only switches the repeated loading
    // on.
    if (!away) setFound({ list, isCut, coins: totals.coins });
  }, [search]);
  // A new search text makes a new load function and so runs this again. The cleanup stops the
  // waiting timer, so quick typing sends one request, 250 ms after the last key. The first load
  // and a cleared search do not wait. A request that is already out is not stopped here; the
  // counter deals with it.
  useEffect(() => {
    const timer = setTimeout(() => void load(), search ? 250 : 0);
    return () => clearTimeout(timer);
  }, [load, search]);
  // The program may be starting again.
  useReload(load, reloadMs, isAway);

  // Sets the coins of all viewers to zero and leaves their points, unlike removing one supporter,
  // which deletes the viewer.
  const clear = async () => {
    const sure = await confirm({
      title: translate('למחוק את כל התומכים?'),
      body: translate('הסכומים של כל הצופים יתאפסו. אי אפשר לבטל את זה. הנקודות של הצופים לא נפגעות.'),
      confirmLabel: translate('מחק הכל'),
      danger: true,
    });
    if (!sure) return;
    tellSaved(await api.resetCoins(), {
      done: translate('טבלת התומכים התרוקנה'),
      failure: translate('המחיקה נכשלה. נסה שוב.'),
      whenDone: () => void load(),
    });
  };

  // Without a search the podium takes the first three and the list goes on from the fourth. In a
  // search the podium is hidden and the list starts from its first row, because the best three
  // hits need not be the best three supporters.
  return (
    <div className="page">
      <PageHeader
        icon="trophy"
        title={translate('תומכים')}
        description={translate('כל מי ששלח מתנות בזמן שהאפליקציה פעלה, לפי סך המטבעות מכל השידורים.')}
        actions={
          <>
            <Button icon="plus" onClick={() => setAdding(true)}>
              {translate('הוסף תומך')}
            </Button>
            <Button variant="ghost" icon="trash" onClick={() => void clear()}>
              {translate('מחק את כל התומכים')}
            </Button>
          </>
        }
      />
      <Card>
        <div className="supporters-head">
          <span>
            <strong className="ltr">
              {found ? `${formatHe(found.list.length)}${found.isCut ? '+' : ''}` : '0'}
            </strong>{' '}
            <span className="muted">{wordAfter(`${found?.list.length ?? 0}`, translate('תומכים¦unit'))}</span>
          </span>
          <span>
            <strong>{compactNumber(found?.coins ?? 0)}</strong>{' '}
            <span className="muted">{translate('מטבעות בסך הכל')}</span>
          </span>
          <SearchInput
            value={search}
            onChange={setSearch}
            placeholder={translate('חיפוש לפי שם או שם משתמש')}
            label={translate('חיפוש תומכים')}
          />
        </div>
        {!found && <div className="skeleton" style={{ height: 240 }} />}
        {found?.list.length === 0 && (
          <EmptyState
            icon="trophy"
            title={search ? translate('לא נמצאו תומכים') : translate('עוד אין תומכים')}
          >
            {search
              ? translate('נסה חיפוש אחר.')
              : translate('כל מי שישלח מתנה בשידור יופיע כאן, עם הסכום המצטבר שלו.')}
          </EmptyState>
        )}
        {found && found.list.length > 0 && (
          <>
            {!search && (
              <SupportersPodium top={found.list.slice(0, 3)} total={found.coins} onManage={setManaged} />
            )}
            <SupporterList list={found.list} from={search ? 0 : 3} onManage={setManaged} />
          </>
        )}
      </Card>
      {managed && (
        <SupporterDialog v={managed} onClose={() => setManaged(null)} onChanged={() => void load()} />
      )}
      {adding && <AddSupporterDialog onClose={() => setAdding(false)} onChanged={() => void load()} />}
    </div>
  );
}
