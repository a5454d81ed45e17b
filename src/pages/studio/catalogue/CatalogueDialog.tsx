/*
 * Shows the catalogue in a dialog, narrowed by a category and a search, and reports what is picked
 * through onAdd. The groups first lose what the control hides, then those of other categories,
 * then the items that don't match the query; a section left empty goes too. The category buttons
 * are fed from the groups before that narrowing, so their counts don't change while one types.
 * Presets are given a count of 0, since counts are kept per kind and can't tell a preset from its
 * kind.
 */
import { useCallback, useDeferredValue, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { EmptyState } from '@/core/kit/EmptyState';
import { useDrawnCount } from '@/core/kit/useDrawnCount';
import { Dialog } from '@/core/kit/windows/Dialog';
import { translate } from '@/core/model/text/translate';
import type { CatalogueDialogProps } from '../contract';
import { CatalogueCard } from './CatalogueCard';
import { ALL_CATEGORIES, CatalogueCategories } from './CatalogueCategories';
import './CatalogueDialog.css';
import { badgesOf, keepItems, matchesCatalogueQuery, visibleGroups } from './catalogueItems';

/**
 * Both the arrow keys in the list and the way down from the search field find their targets by
 * this selector, which has to match the class of the card's button.
 */
const addButtons = '.catalogue-add';

/** Everything that can be put on the canvas, each as it will look there. */
export function CatalogueDialog({
  counts,
  onAdd,
  onClose,
  control,
  client,
  theme,
  wheelSegments,
}: CatalogueDialogProps) {
  const [typed, setTyped] = useState('');
  const [category, setCategory] = useState(ALL_CATEGORIES);
  const groups = useMemo(() => visibleGroups(control), [control]);
  const badges = useMemo(() => badgesOf(control), [control]);
  // Letters don't wait for the cards that they bring back.
  const query = useDeferredValue(typed);
  // Both conditions hold together: a word found only in another category gives no sections here,
  // and the empty state is shown.
  const sections = useMemo(() => {
    const chosen = groups.filter(({ name }) => category === ALL_CATEGORIES || name === category);
    return keepItems(chosen, item => matchesCatalogueQuery(item, query));
  }, [groups, category, query]);

  const items = sections.flatMap(section => section.items);
  // The limit runs across all sections in order: with 10 and 8 items and a count of 12, the first
  // section is drawn whole and the second with 2 cards. Headings still tell the full number. The
  // set compares by identity, which works as filtering keeps the same item objects.
  const drawn = new Set(items.slice(0, useDrawnCount(items.length)));

  const list = useRef<HTMLDivElement>(null);
  // Remembers what the list was last scrolled for, so that the effect's first run finds no
  // difference and leaves the scrolling alone.
  const shown = useRef({ category, query });
  useLayoutEffect(() => {
    // The browser lays out all cards to scroll them, which they need not wait for when they are new.
    if (shown.current.category === category && shown.current.query === query) return;
    shown.current = { category, query };
    // Other cards are read from the first one on.
    list.current!.scrollTop = 0;
  }, [category, query]);

  // The page is drawn several times a second, and its functions are new ones; the cards stay as they are.
  const latestAdd = useRef(onAdd);
  // Has no dependencies on purpose: it runs after every drawing, so a click reaches the newest
  // onAdd.
  useLayoutEffect(() => {
    latestAdd.current = onAdd;
  });
  // One function for the dialog's whole life. Handing onAdd itself to the cards would defeat their
  // memo whenever the parent draws.
  const add = useCallback<typeof onAdd>((kind, preset) => latestAdd.current(kind, preset), []);

  return (
    <Dialog
      size="wide"
      title={translate('הוסף רכיב')}
      description={translate('כל הרכיבים מוצגים דרך אותו לינק. בחר רכיב והוא יופיע בקנבס, מוכן להזזה.')}
      onClose={onClose}
    >
      <div className="catalogue">
        <SearchInput
          value={typed}
          onChange={setTyped}
          placeholder={translate('חיפוש רכיב: יעד, צ׳אט, גלגל…')}
          label={translate('חיפוש רכיב')}
          onKeyDown={event => {
            if (event.key !== 'ArrowDown') return;
            event.preventDefault();
            // Without a match there is no button, and the focus stays in the field.
            list.current?.querySelector<HTMLElement>(addButtons)?.focus();
          }}
        />
        <CatalogueCategories groups={groups} value={category} onChange={setCategory} />
        {/* biome-ignore lint/a11y/noStaticElementInteractions: arrows only lead from button to button */}
        <div ref={list} className="catalogue-list" onKeyDown={event => moveRovingFocus(event, addButtons)}>
          {sections.map(({ name, items }) => (
            <section key={name} aria-label={name}>
              <h3>
                {name}
                <span className="count">{items.length}</span>
              </h3>
              <div className="catalogue-cards">
                {items
                  .filter(item => drawn.has(item))
                  .map(item => (
                    <CatalogueCard
                      key={item.key}
                      item={item}
                      client={client}
                      theme={theme}
                      wheelSegments={wheelSegments}
                      count={item.preset ? 0 : (counts[item.kind] ?? 0)}
                      badge={badges.get(item.key)}
                      onAdd={add}
                    />
                  ))}
              </div>
            </section>
          ))}
          {sections.length === 0 && (
            <EmptyState icon="search" title={translate('לא נמצא רכיב')}>
              {translate('נסה מילה אחרת, למשל "מתנה" או "טקסט".')}
            </EmptyState>
          )}
        </div>
      </div>
    </Dialog>
  );
}
