import { useState } from 'react';
import { Button } from '@/core/kit/controls/Button';
import { SearchInput } from '@/core/kit/controls/SearchInput';
import { Icon } from '@/core/kit/drawings/Icon';
import { matchesSearch } from '@/core/kit/search/search';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import { useUnmoved } from '@/core/studio/useUnmoved';
import type { LayersPanelProps } from '../contract';
import { LayerRow } from './LayerRow';
import './layers.css';
import { useLayerDrag } from './useLayerDrag';

/** Fewer are found at a glance. */
const mostWithoutFilter = 4;

/** Whether the filter finds a widget, by its own name or by what its kind is called. */
const isNamed = ({ name, kind }: WidgetRecord, key: string): boolean =>
  matchesSearch(key, name, widgetKindInfo()[kind]?.name);

/** The widgets of the profile as they lie on top of each other, the front one first. */
export function LayersPanel({
  widgets: moving,
  selection,
  renameId,
  onReorder,
  onAdd,
  ...row
}: LayersPanelProps) {
  const widgets = useUnmoved(moving);
  const [filter, setFilter] = useState('');
  const hasFilter = widgets.length > mostWithoutFilter;
  // Nobody could clear it any more.
  if (!hasFilter && filter) setFilter('');
  const key = filter.trim();
  const drag = useLayerDrag(widgets, onReorder);

  // The one that is being renamed from the canvas is shown whatever the filter says.
  const rows = widgets.toReversed().filter(each => !key || each.id === renameId || isNamed(each, key));
  const shown = widgets.filter(({ visible }) => visible).length;
  return (
    <aside className="layers own-layer" aria-label={translate('שכבות')}>
      <header className="layers-head">
        <h2>{translate('שכבות')}</h2>
        <span className="small muted">{translate('{0} מתוך {1} מוצגים', shown, widgets.length)}</span>
      </header>
      {hasFilter && (
        <div className="layers-filter">
          <SearchInput
            value={filter}
            onChange={setFilter}
            placeholder={translate('סינון לפי שם')}
            label={translate('סינון שכבות')}
          />
        </div>
      )}
      {widgets.length === 0 ? (
        <div className="layers-empty">
          <Icon name="layers" size={28} />
          <p>{translate('הקנבס ריק. הוסף רכיב והוא יופיע בשידור דרך אותו לינק.')}</p>
        </div>
      ) : (
        <ul className="layers-list" aria-label={translate('רכיבים, העליון למעלה')}>
          {rows.map(widget => (
            <LayerRow
              key={widget.id}
              {...row}
              widget={widget}
              selected={selection.includes(widget.id)}
              renaming={widget.id === renameId}
              movable={!key}
              dragged={widget.id === drag.dragged}
              drop={drag.target?.id === widget.id ? drag.target.place : undefined}
              drag={drag.handlers}
            />
          ))}
          {rows.length === 0 && <li className="layers-none">{translate('אין רכיב בשם הזה.')}</li>}
        </ul>
      )}
      <div className="layers-foot">
        <Button block icon="plus" onClick={onAdd}>
          {translate('הוסף רכיב')}
        </Button>
      </div>
    </aside>
  );
}
