/*
 * Shows the store as viewers of the page choose from it: cloud animations first, then the
 * streamer's own files. Both sources are brought to the same shape, a category and a time, so one
 * filter can judge and count them together. The filter is owned by the parent and changed through
 * onFilter, while the search is local and narrows what the filter let through. Until the own files
 * are known, placeholders stand in for both sections.
 */
import { type ReactNode, useState } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Logo } from '@/core/kit/drawings/Logo';
import { EmptyState } from '@/core/kit/EmptyState';
import type { MediaFile, ShopItem } from '@/core/model/media/media';
import type { CloudConfig } from '@/core/model/service/cloudConfigSchema';
import { translate } from '@/core/model/text/translate';
import { FilterChips } from '../FilterChips';
import { OwnCard } from './OwnCard';
import { StoreCard } from './StoreCard';
import { offeredCategories, passes, type StoreFilter } from './storeFilter';

interface StoreViewProps {
  config: CloudConfig;
  files: readonly MediaFile[];
  shop: readonly ShopItem[];
  /** The streamer's own files are known. */
  loaded: boolean;
  filter: StoreFilter;
  onFilter: (filter: StoreFilter) => void;
  onManage: () => void;
}

export function StoreView({ config, files, shop, loaded, filter, onFilter, onManage }: StoreViewProps) {
  const [search, setSearch] = useState('');
  // Fixed at mount, so the counts and the lists judge newness by the same moment on every render.
  // Returning from management mounts the view anew and takes a fresh time.
  const [now] = useState(Date.now);
  const { store, texts } = config;

  // Store items refer to files by their file value, so this spares a search through the library
  // for each item.
  const byName = new Map(files.map(file => [file.file, file]));
  // An item whose file is no longer in the library is dropped here, and so from the counts and
  // categories too. Its age is that of the file, not of the offer: a month-old file put in the
  // store today is a month old.
  const own = shop.flatMap(item => {
    const file = byName.get(item.file);
    return file ? [{ item, file, category: item.category, since: file.modified }] : [];
  });
  const made = store.map(item => ({ item, category: item.category, since: item.createdAt }));
  // Counts what a chip would let through, own and cloud items together, whatever is typed in the
  // search.
  const count = (by: StoreFilter) => [...own, ...made].filter(each => passes(by, each, now)).length;
  const query = search.trim().toLowerCase();
  // Looks in the name and in the category as it is stored, not as it is translated on the chip. An
  // empty search finds everything.
  const isFound = ({ item }: { item: { name: string; category: string } }) =>
    [item.name, item.category].some(text => text.toLowerCase().includes(query));
  const shownOwn = own.filter(each => passes(filter, each, now) && isFound(each));
  const passing = made.filter(each => passes(filter, each, now));
  const shownMade = passing.filter(isFound);

  // Categories are taken from the own items that still have a file. The "category " prefix keeps a
  // category named "new" apart from the fixed chip with that id.
  const chips = [
    { id: 'all', label: translate('הכל'), icon: 'grid', count: count({ by: 'all' }) },
    { id: 'new', label: translate('חדשים'), icon: 'sparkle', count: count({ by: 'new' }) },
    ...offeredCategories(
      config,
      own.map(({ item }) => item),
    ).map(
      category =>
        ({
          id: `category ${category}`,
          label: translate(category),
          icon: 'folder',
          count: count({ by: 'category', category }),
        }) as const,
    ),
  ] as const;
  // Turns a chip's id back into a filter: "category gifts" is cut after nine characters to
  // "gifts". The ids built in chips and for the chosen chip must keep the same prefix.
  const choose = (id: string) =>
    onFilter(
      id === 'all' || id === 'new' ? { by: id } : { by: 'category', category: id.slice('category '.length) },
    );

  return (
    <>
      <header className="library-head">
        <Logo size={40} />
        <div className="grow">
          <h1>{texts.storeTitle || translate('אנימציות לבחירה')}</h1>
          {texts.storeSubtitle && <p className="muted">{texts.storeSubtitle}</p>}
        </div>
        <SearchInput
          value={search}
          onChange={setSearch}
          placeholder={translate('חיפוש אנימציה')}
          label={translate('חיפוש בחנות')}
        />
        <Button icon="edit" onClick={onManage}>
          {translate('ניהול החנות')}
        </Button>
      </header>
      <FilterChips
        label={translate('סינון החנות')}
        chips={chips}
        chosen={filter.by === 'category' ? `category ${filter.category}` : filter.by}
        onChoose={choose}
      />
      {!loaded ? (
        <Waiting tiles={6} />
      ) : shownOwn.length === 0 && passing.length === 0 ? (
        <EmptyState
          icon="video"
          title={
            own.length || store.length
              ? translate('אין אנימציות שמתאימות לסינון')
              : translate('החנות ריקה בינתיים')
          }
          action={
            <Button icon="plus" onClick={onManage}>
              {translate('הוסף אנימציות לחנות')}
            </Button>
          }
        >
          {own.length
            ? translate('נסה סינון אחר או חיפוש אחר.')
            : translate(
                'אנימציות חדשות יעלו לכאן בקרוב. אפשר כבר עכשיו להוסיף אנימציות משלך דרך "ניהול החנות".',
              )}
        </EmptyState>
      ) : (
        <>
          {store.length > 0 && (
            <Section
              title={
                <>
                  <Logo size={18} /> {translate('אנימציות TAVRO')}
                </>
              }
            >
              {shownMade.map(({ item }) => (
                <StoreCard key={item.id} item={item} />
              ))}
            </Section>
          )}
          {shownOwn.length > 0 && (
            <Section title={store.length > 0 && translate('האנימציות שלי')}>
              {shownOwn.map(({ item, file }) => (
                <OwnCard key={item.id} item={item} file={file} />
              ))}
            </Section>
          )}
        </>
      )}
    </>
  );
}

/**
 * A falsy title leaves the heading out. The own animations use that when the cloud store is empty,
 * as a single section needs no name to set it apart.
 */
const Section = ({ title, children }: { title: ReactNode; children: ReactNode }) => (
  <section className="stack">
    {title && <h2 className="library-title">{title}</h2>}
    <div className="library-grid">{children}</div>
  </section>
);

/**
 * Grey tiles in the same grid as the cards. The index is enough as a key, since the tiles hold no
 * state and don't change places.
 */
export const Waiting = ({ tiles }: { tiles: number }) => (
  <div className="library-grid" aria-busy="true">
    {Array.from({ length: tiles }, (_, tile) => (
      <div key={tile} className="skeleton" style={{ height: 210 }} />
    ))}
  </div>
);
