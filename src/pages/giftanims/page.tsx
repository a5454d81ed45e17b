import { useCallback, useDeferredValue, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { api } from '@/core/api';
import { Button } from '@/core/kit/Button';
import { EmptyState } from '@/core/kit/EmptyState';
import { Icon } from '@/core/kit/Icon';
import { IconButton } from '@/core/kit/IconButton';
import { Notice } from '@/core/kit/Notice';
import { PageHeader } from '@/core/kit/PageHeader';
import { SearchInput } from '@/core/kit/SearchInput';
import { Segmented } from '@/core/kit/Segmented';
import { isWidgetInStudio } from '@/core/kit/studioWidgets';
import { toast } from '@/core/kit/toast';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
import type { GiftAnimRow } from '@/core/model/gifts/giftAnims';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { translate } from '@/core/translator';
import type { PageProps } from '@/dashboard/pageContract';
import { TikTokAnimPicker } from '@/overlay/giftAnims/picker/TikTokAnimPicker';
import { AnimSummary } from './AnimSummary';
import { GiftAnimCard } from './GiftAnimCard';
import { giftAnimStatusLabel } from './GiftAnimStatusChip';
import { GiftChooser } from './GiftChooser';
import './giftanims.css';
import { type CoinOrder, countAnims, giftAnimKey, type StatusFilter, shownAnims } from './rules';
import { useActiveCard } from './useActiveCard';
import { useGiftAnims } from './useGiftAnims';

const statusFilters: readonly StatusFilter[] = ['all', 'ready', 'learned', 'none'];
const noGifts: readonly GiftAnimRow[] = [];

/** Which animation TikTok shows for each gift, and what the streamer has chosen in its place. */
export default function GiftAnimations({ data }: PageProps<'giftanims'>) {
  const { view, failed, load } = useGiftAnims();
  const [status, setStatus] = useState<StatusFilter>('all');
  const [order, setOrder] = useState<CoinOrder>('desc');
  const [search, setSearch] = useState('');
  const [choosing, setChoosing] = useState(false);
  const [assigned, assign] = useState<GiftAnimRow | null>(null);
  const { active, enter, leave, pin } = useActiveCard();

  const gifts = view?.gifts ?? noGifts;
  const { counts } = useMemo(() => countAnims(gifts), [gifts]);
  const sought = useDeferredValue(search);
  const shown = useMemo(
    () => shownAnims(gifts, { search: sought, status, order }),
    [gifts, sought, status, order],
  );
  const drawn = useDrawnCount(shown.length);
  const free = useMemo(() => new Set(view?.unmatched), [view?.unmatched]);

  const latestData = useRef(data);
  useLayoutEffect(() => {
    latestData.current = data;
  });
  const show = useCallback(async (row: GiftAnimRow) => {
    const { ok } = await api.showGiftAnim(row);
    if (!ok) return toast.error(translate('הבדיקה לא נשלחה. ודא שהאפליקציה פועלת.'));
    if (isWidgetInStudio(latestData.current, 'topGift'))
      return toast(translate('{0} מוצגת עכשיו בטופ גיפט לכמה שניות', giftNameHe(row.name)));
    toast(translate('אין טופ גיפט במסך הלייב. הוסף אותו כדי לראות את הבדיקה.'), {
      kind: 'info',
      action: { label: translate('פתח'), run: () => location.assign('#/studio') },
    });
  }, []);
  const save = useCallback(
    async (row: GiftAnimRow, md5: string | null) => {
      const { ok } = await api.setGiftAnim(row, md5);
      if (!ok) return toast.error(translate('השיוך לא נשמר. נסה שוב.'));
      const name = giftNameHe(row.name);
      toast(md5 ? translate('האנימציה שויכה ל{0}', name) : translate('השיוך הידני של {0} בוטל', name));
      await load();
    },
    [load],
  );
  const actions = useMemo(
    () => ({
      onEnter: enter,
      onLeave: leave,
      onPin: pin,
      onShow: (row: GiftAnimRow) => void show(row),
      onAssign: assign,
      onUnassign: (row: GiftAnimRow) => void save(row, null),
      onReady: () => void load(),
    }),
    [enter, leave, pin, show, save, load],
  );

  return (
    <div className="page ga">
      <PageHeader
        title={translate('אנימציות מתנות')}
        description={translate(
          'כשמתנה עולה לראש הטופ גיפט, מוצגת האנימציה שלה מטיקטוק (למשל האריה רץ ושואג). כל מתנה נלמדת לבד בפעם הראשונה שמישהו שולח אותה בשידור.',
        )}
        actions={
          <>
            <Button icon="link" disabled={!view} onClick={() => setChoosing(true)}>
              {translate('שיוך ידני')}
            </Button>
            <IconButton icon="refresh" label={translate('רענן')} onClick={() => void load()} />
          </>
        }
      />
      {view && <AnimSummary view={view} />}
      {view && !view.liveStudio.found && (
        <Notice>
          {translate(
            'TikTok LIVE Studio לא נמצא במחשב הזה. האנימציות יורדו מטיקטוק ויוכנו לבד כשהמתנות יגיעו.',
          )}
        </Notice>
      )}

      <div className="row">
        <nav className="row ga-filters" aria-label={translate('סינון לפי מצב')}>
          {statusFilters.map(each => (
            <button
              key={each}
              type="button"
              className="chip"
              aria-pressed={each === status}
              onClick={() => setStatus(each)}
            >
              {each === 'all' ? translate('הכל') : giftAnimStatusLabel(each)}
              <span className="count">{counts[each]}</span>
            </button>
          ))}
        </nav>
        <SearchInput value={search} onChange={setSearch} placeholder={translate('חיפוש מתנה')} />
        <Segmented<CoinOrder>
          label={translate('מיון לפי מטבעות')}
          options={[
            ['desc', translate('יקרות קודם')],
            ['asc', translate('זולות קודם')],
          ]}
          value={order}
          onChange={setOrder}
        />
      </div>

      {shown.length > 0 && (
        <div className="ga-grid">
          {shown.slice(0, drawn).map(row => (
            <GiftAnimCard
              key={giftAnimKey(row)}
              row={row}
              active={active === giftAnimKey(row)}
              {...actions}
            />
          ))}
        </div>
      )}
      {view && shown.length === 0 && (
        <EmptyState icon="gift" title={translate('אין מתנות שמתאימות לסינון')}>
          {translate('נסה סינון אחר או חיפוש אחר.')}
        </EmptyState>
      )}
      {!view && failed && (
        <EmptyState
          icon="warn"
          title={translate('לא הצלחנו לטעון את המתנות')}
          action={
            <Button variant="primary" onClick={() => void load()}>
              {translate('נסה שוב')}
            </Button>
          }
        >
          {translate('ודא ש-TAVRO פתוח ונסה שוב.')}
        </EmptyState>
      )}
      {!view && !failed && (
        <div className="ga-grid" aria-busy="true">
          {Array.from({ length: 12 }, (_, i) => (
            <div key={i} className="ga-card ga-awaited" />
          ))}
        </div>
      )}

      <p className="ga-hint small muted">
        <Icon name="info" size={16} />
        <span>
          {translate('מעבר עם העכבר מנגן את האנימציה, לחיצה משאירה אותה פועלת.')} "
          {translate('הצג בטופ גיפט')}"{' '}
          {translate('מציג את המתנה בכרטיס בשידור לכמה שניות, בלי לשנות את הטופ האמיתי.')}
        </span>
      </p>

      {choosing && view && (
        <GiftChooser
          gifts={gifts}
          onClose={() => setChoosing(false)}
          onPick={row => {
            setChoosing(false);
            assign(row);
          }}
        />
      )}
      {assigned && (
        <TikTokAnimPicker
          key={giftAnimKey(assigned)}
          gift={giftNameHe(assigned.name)}
          value={assigned.source === 'manual' ? assigned.md5 : null}
          free={free}
          onClose={() => assign(null)}
          onPick={md5 => {
            assign(null);
            void save(assigned, md5);
          }}
        />
      )}
    </div>
  );
}
