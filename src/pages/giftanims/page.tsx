/*
 * Shows gifts as cards with the state of their animations, and lets the streamer filter, play,
 * show and reassign them. useGiftAnims loads the view and repeats that on a timer; the filter then
 * narrows and sorts its gifts into the grid. Assigning by hand takes two dialogs in turn: the
 * first sets the gift, the second the md5 of its animation. Only a save that succeeded loads
 * again, so the cards show what the host holds and not a local guess.
 */
import { useDeferredValue, useMemo, useState } from 'react';
import { useLatest } from '@/core/browser/useLatest';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Icon } from '@/core/kit/drawings/Icon';
import { EmptyState } from '@/core/kit/EmptyState';
import { Notice } from '@/core/kit/Notice';
import { PageHeader } from '@/core/kit/PageHeader';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
import type { GiftAnimRow } from '@/core/model/gifts/giftAnims';
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { translate } from '@/core/model/text/translate';
import type { PageProps } from '@/dashboard/pageContract';
import { TikTokAnimPicker } from '@/overlay/giftAnims/picker/TikTokAnimPicker';
import { AnimFilters } from './AnimFilters';
import { AnimSummary } from './AnimSummary';
import { assignGiftAnim, showGiftAnim } from './animRequests';
import { GiftAnimCard } from './GiftAnimCard';
import { GiftChooser } from './GiftChooser';
import './giftanims.css';
import { type AnimFilter, countAnims, giftAnimKey, shownAnims } from './rules';
import { useActiveCard } from './useActiveCard';
import { useGiftAnims } from './useGiftAnims';

/**
 * One shared array, so gifts keeps its identity before the first load and the memos that depend on
 * it don't run at every render.
 */
const noGifts: readonly GiftAnimRow[] = [];

/** Which animation TikTok shows for each gift, and what the streamer has chosen in its place. */
export default function GiftAnimations({ data }: PageProps<'giftanims'>) {
  const { view, failed, load } = useGiftAnims();
  const [filter, setFilter] = useState<AnimFilter>({ search: '', status: 'all', order: 'desc' });
  const [choosing, setChoosing] = useState(false);
  // The gift whose animation picker is open, or null while none is.
  const [assigned, assign] = useState<GiftAnimRow | null>(null);
  // Which card plays is kept here and not in the cards, so no two play at once.
  const { active, enter, leave, pin } = useActiveCard();

  const gifts = view?.gifts ?? noGifts;
  const { counts } = useMemo(() => countAnims(gifts), [gifts]);
  // The filter controls follow filter at once, while the grid follows this deferred copy, so
  // typing isn't held up by drawing many cards.
  const sought = useDeferredValue(filter);
  const shown = useMemo(() => shownAnims(gifts, sought), [gifts, sought]);
  const drawn = useDrawnCount(shown.length);
  // Before the first load this is new Set(undefined), which is simply empty.
  const free = useMemo(() => new Set(view?.unmatched), [view?.unmatched]);

  const show = useLatest((row: GiftAnimRow) => void showGiftAnim(row, data));
  // assignGiftAnim tells the streamer of success or failure itself, so nothing more is said here.
  const save = useLatest(async (row: GiftAnimRow, md5: string | null) => {
    if (await assignGiftAnim(row, md5)) await load();
  });
  // One set of handlers for all cards, rebuilt only when one of them changes. Those that concern a
  // single gift take its row or key, so the grid makes no closures for each card.
  const actions = useMemo(
    () => ({
      onEnter: enter,
      onLeave: leave,
      onPin: pin,
      onShow: show,
      onAssign: assign,
      onUnassign: (row: GiftAnimRow) => void save(row, null),
      // Once an animation has become ready, the row's status is out of date; loading now spares
      // the wait for the next timed load.
      onReady: () => void load(),
    }),
    [enter, leave, pin, show, save, load],
  );

  return (
    <div className="page">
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
            'TAVRO לא קורא את האנימציות של TikTok LIVE Studio. הן יורדו מטיקטוק ויוכנו לבד כשהמתנות יגיעו.',
          )}
        </Notice>
      )}

      <AnimFilters filter={filter} onFilter={change => setFilter({ ...filter, ...change })} counts={counts} />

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
            // Both updates land in one render, so the chooser gives way to the picker and the two
            // never show together.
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
            // The picker closes before the request is answered; if that fails, a toast says so and
            // the choice has to be made again. assigned is still the picked gift on the next line,
            // because this closure keeps the value of its own render.
            assign(null);
            void save(assigned, md5);
          }}
        />
      )}
    </div>
  );
}
