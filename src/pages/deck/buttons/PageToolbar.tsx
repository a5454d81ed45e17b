/*
 * Offers the pages as tabs, with buttons to add, move, rename, delete and fill them. Most actions
 * go to the parent through callbacks, since they need dialogs or a change of the shown page.
 * Moving is the exception: it calls `shiftPage` directly, because the page keeps its id and so
 * stays the shown one.
 */
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Tabs } from '@/core/kit/controls/Tabs';
import { buttonCount, type DeckPage } from '@/core/model/deck/deck';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { pageTitle, shiftPage } from '../deckCommands';
import type { FillSource } from '../fillButtons';

/**
 * Stops the add button here at ten pages, and is also the number named in the footer of
 * `ButtonsCard`.
 */
export const mostPages = 10;

interface PageToolbarProps {
  pages: readonly DeckPage[];
  /** The place of the page that is shown. */
  index: number;
  /**
   * Receives the id of the page, not its place.
   */
  onShow: (id: string) => void;
  onAdd: () => void;
  onRename: () => void;
  onDelete: () => void;
  onFill: (source: FillSource) => void;
}

export function PageToolbar({ pages, index, onShow, onAdd, onRename, onDelete, onFill }: PageToolbarProps) {
  // `index` must point at an existing page; `ButtonsCard` draws nothing at all when there is none.
  const page = pages[index]!;
  // The first page stands where the language begins to read.
  const isRtl = currentLanguage().dir === 'rtl';
  // The last entry is the step in the list. Read from right to left, the first page is rightmost,
  // so moving right means going towards the start: the page at place 2 goes to place 1. Read from
  // left to right it goes to 3.
  const right = ['right', translate('הזז ימינה'), isRtl ? -1 : 1] as const;
  const left = ['left', translate('הזז שמאלה'), isRtl ? 1 : -1] as const;
  // The two arrows are ordered by the reading direction, so the right arrow ends up on the right
  // either way. Each is disabled where no page lies in its direction: at place 0 a step of -1
  // looks up `pages[-1]`, which is undefined.
  return (
    <div className="row deck-toolbar">
      <Tabs
        label={translate('עמודים')}
        value={page.id}
        tabs={pages.map((each, place) => ({
          id: each.id,
          label: (
            <span className="cut" dir="auto">
              {pageTitle(each, place)}
            </span>
          ),
          count: buttonCount(each),
        }))}
        onChange={onShow}
      />
      <Button size="sm" icon="plus" disabled={pages.length >= mostPages} onClick={onAdd}>
        {translate('עמוד')}
      </Button>
      <span className="row deck-tools">
        {(isRtl ? [right, left] : [left, right]).map(([icon, label, step]) => (
          <IconButton
            key={icon}
            icon={icon}
            size="sm"
            label={label}
            disabled={!pages[index + step]}
            onClick={() => void shiftPage(page.id, step)}
          />
        ))}
        <IconButton icon="edit" size="sm" label={translate('שנה שם לעמוד')} onClick={onRename} />
        <IconButton
          icon="trash"
          size="sm"
          label={translate('מחק את העמוד הזה')}
          disabled={pages.length === 1}
          onClick={onDelete}
        />
      </span>
      <span className="row deck-fill">
        <Button size="sm" variant="ghost" icon="zap" onClick={() => onFill('automation')}>
          {translate('מלא מהאקשנים')}
        </Button>
        <Button size="sm" variant="ghost" icon="star" onClick={() => onFill('vip')}>
          {translate('מלא מהכניסות')}
        </Button>
      </span>
    </div>
  );
}
