/*
 * Lists the categories as a toolbar of pressable buttons, with one that stands for all of them in
 * front. The chosen one is held by the parent: a click only reports an id, which is the group's
 * name, and the parent answers with a new value.
 */
import { moveRovingFocus } from '@/core/forms/moveRovingFocus';
import { Icon } from '@/core/kit/drawings/Icon';
import { translate } from '@/core/model/text/translate';
import { widgetIcons } from '@/overlay/editing/widgetEditorMeta';
import { type CatalogueGroup, countItems } from './catalogueItems';

export const ALL_CATEGORIES = 'all';

interface CatalogueCategoriesProps {
  groups: readonly CatalogueGroup[];
  value: string;
  onChange: (category: string) => void;
}

/** One stop of the Tab key, or the cards would be far away. */
export function CatalogueCategories({ groups, value, onChange }: CatalogueCategoriesProps) {
  // The icon is that of the group's first item, so no group may be empty; keepItems drops those
  // that are.
  const categories = [
    { id: ALL_CATEGORIES, name: translate('הכל'), icon: 'grid', count: countItems(groups) },
    ...groups.map(({ name, items }) => ({
      id: name,
      name,
      icon: widgetIcons[items[0]!.kind],
      count: items.length,
    })),
  ];
  // If the value names no group, the first button still takes the Tab key; otherwise all would
  // have -1 and none could be reached.
  const stop = categories.find(({ id }) => id === value) ?? categories[0];
  return (
    <div
      className="catalogue-categories"
      role="toolbar"
      aria-orientation="vertical"
      aria-label={translate('קטגוריות')}
      onKeyDown={event => moveRovingFocus(event, 'button')}
    >
      {categories.map(category => (
        <button
          key={category.id}
          type="button"
          aria-pressed={category.id === value}
          tabIndex={category === stop ? 0 : -1}
          onClick={() => onChange(category.id)}
        >
          <Icon name={category.icon} size={17} />
          <span>{category.name}</span>
          <span className="count">{category.count}</span>
        </button>
      ))}
    </div>
  );
}
