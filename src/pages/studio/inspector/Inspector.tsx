import { translate } from '@/core/model/text/translate';
import type { InspectorProps } from '../contract';
import './inspector.css';
import { MultiSelectPanel } from './MultiSelectPanel';
import { OverlayLookPanel } from './OverlayLookPanel';
import { WidgetInspector } from './WidgetInspector';

/** Edits what is selected: one widget, several, or the look of them all while none is. */
export function Inspector(props: InspectorProps) {
  const { selection, doc, profileName, onSelection, ...shared } = props;
  const selected = doc.widgets.filter(({ id }) => selection.includes(id));
  const [first, ...others] = selected;
  const { orientation, commit, onDuplicate, onDelete } = shared;
  return (
    <aside
      // What is selected next begins at its top, and with an empty search.
      key={others.length > 0 ? 'several' : first?.id}
      className="inspector own-layer"
      aria-label={first ? translate('הגדרות הרכיב') : translate('המראה של האוברליי')}
    >
      {!first && (
        <OverlayLookPanel
          theme={doc.theme}
          profileName={profileName}
          count={doc.widgets.length}
          commit={commit}
        />
      )}
      {first && others.length === 0 && (
        <WidgetInspector {...shared} widget={first} all={doc.widgets} theme={doc.theme} />
      )}
      {others.length > 0 && (
        <MultiSelectPanel
          widgets={selected}
          {...{ orientation, commit, onSelection, onDuplicate, onDelete }}
        />
      )}
    </aside>
  );
}
