/*
 * Shows the tools for a selection of several widgets: chips that narrow it to one, alignment and
 * spacing, and actions on the whole group. The panel holds no state; it derives ids and the two
 * "all" flags from the widgets it is given. Changes to the document go through commit as functions
 * of the current document, while selecting, duplicating and deleting are handed to the parent's
 * callbacks.
 */
import { Button } from '@/core/kit/controls/Button';
import { Icon } from '@/core/kit/drawings/Icon';
import { translateRich } from '@/core/language/translator';
import type { AlignMode } from '@/core/model/studio/arrange';
import { alignWidgets, distributeWidgets, isLocked, updateWidgets } from '@/core/model/studio/studioDoc';
import { currentLanguage, translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { StudioIcon, type StudioIconName } from '@/core/studio/StudioIcon';
import { ToolButton } from '@/core/studio/ToolButton';
import { InspectorSection } from '@/overlay/editing/InspectorSection';
import { widgetIcons } from '@/overlay/editing/widgetEditorMeta';
import type { InspectorProps } from '../contract';
import { shownName } from '../shownName';

type AlignTool = [mode: AlignMode, icon: StudioIconName, label: string];

/** In the order in which one reads; what moves to a side stands on that side in every language. */
const alignModes = translatedOnce((): AlignTool[] => {
  // Listed from right to left, which is the reading order of a right-to-left language. The modes
  // themselves name physical sides, so only the order of the buttons depends on the language.
  const across: AlignTool[] = [
    ['right', 'alignRight', translate('יישור לימין')],
    ['hcenter', 'alignHCenter', translate('מרכוז אופקי')],
    ['left', 'alignLeft', translate('יישור לשמאל')],
  ];
  // In a left-to-right language the row becomes left, centre, right. Reversing in place is
  // harmless, since the array is built anew inside this function. The vertical modes keep their
  // order.
  return [
    ...(currentLanguage().dir === 'rtl' ? across : across.reverse()),
    ['top', 'alignTop', translate('יישור למעלה')],
    ['vcenter', 'alignVCenter', translate('מרכוז אנכי')],
    ['bottom', 'alignBottom', translate('יישור למטה')],
  ];
});

interface MultiSelectPanelProps
  extends Pick<InspectorProps, 'orientation' | 'commit' | 'onSelection' | 'onDuplicate' | 'onDelete'> {
  /** The selected ones, from the back to the front. */
  widgets: WidgetRecord[];
}

/** Arranges several widgets, and changes them together. */
export function MultiSelectPanel({
  widgets,
  orientation,
  commit,
  onSelection,
  onDuplicate,
  onDelete,
}: MultiSelectPanelProps) {
  // Commits address widgets by id, not by the records rendered here, so they act on whatever the
  // document holds for those ids when the change runs.
  const ids = widgets.map(({ id }) => id);
  // Decides the direction of the visibility button. With three widgets of which one is hidden this
  // is false, so the button shows all; once all three are visible it turns into hiding them all. A
  // mixed selection therefore becomes uniform after one press.
  const allVisible = widgets.every(({ visible }) => visible);
  const allLocked = widgets.every(isLocked);
  // One commit covers the whole selection, so the widgets change together instead of one after
  // another.
  const showAll = (visible: boolean) =>
    commit(doc => updateWidgets(doc, ids, widget => ({ ...widget, visible })));
  // The lock lives inside the settings, unlike visibility, which sits on the widget itself. The
  // inner spread is needed to keep the other settings of each widget.
  const lockAll = (locked: boolean) =>
    commit(doc =>
      updateWidgets(doc, ids, widget => ({ ...widget, settings: { ...widget.settings, locked } })),
    );
  // Picking a chip selects that widget alone, which makes the inspector swap this panel for the
  // single-widget one. The spacing buttons need three widgets, because two have just one gap
  // between them and nothing to even out. The note about locked widgets appears as soon as one of
  // them is locked, even if the others can move.
  return (
    <>
      <header className="insp-head">
        <p className="insp-kind">
          <Icon name="layers" size={18} />
          <span>{translate('בחירה מרובה')}</span>
        </p>
        <h2>{translateRich('{0} רכיבים נבחרו', widgets.length)}</h2>
        <ul className="insp-chosen">
          {widgets.map(widget => (
            <li key={widget.id}>
              <button type="button" className="chip" onClick={() => onSelection([widget.id])}>
                <Icon name={widgetIcons[widget.kind]} size={14} />
                <bdi className="cut">{shownName(widget)}</bdi>
              </button>
            </li>
          ))}
        </ul>
      </header>

      <InspectorSection title={translate('יישור')}>
        <div className="insp-aligns">
          {alignModes().map(([mode, icon, label]) => (
            <ToolButton
              key={mode}
              icon={icon}
              label={label}
              onClick={() => commit(doc => alignWidgets(doc, ids, orientation, mode))}
            />
          ))}
        </div>
        <div className="insp-pair">
          <Button
            size="sm"
            disabled={widgets.length < 3}
            title={translate('רווחים שווים לרוחב (3 רכיבים ומעלה)')}
            onClick={() => commit(doc => distributeWidgets(doc, ids, orientation, 'x'))}
          >
            <StudioIcon name="distributeH" size={16} />
            {translate('ריווח לרוחב')}
          </Button>
          <Button
            size="sm"
            disabled={widgets.length < 3}
            title={translate('רווחים שווים לגובה (3 רכיבים ומעלה)')}
            onClick={() => commit(doc => distributeWidgets(doc, ids, orientation, 'y'))}
          >
            <StudioIcon name="distributeV" size={16} />
            {translate('ריווח לגובה')}
          </Button>
        </div>
        {widgets.some(isLocked) && <p className="small muted">{translate('רכיבים נעולים לא זזים.')}</p>}
      </InspectorSection>

      <footer className="insp-actions">
        <Button size="sm" icon={allVisible ? 'eyeOff' : 'eye'} onClick={() => showAll(!allVisible)}>
          {allVisible ? translate('הסתר הכל') : translate('הצג הכל')}
        </Button>
        <Button size="sm" icon={allLocked ? 'unlock' : 'lock'} onClick={() => lockAll(!allLocked)}>
          {allLocked ? translate('בטל נעילה') : translate('נעל הכל')}
        </Button>
        <Button size="sm" icon="copyPlus" onClick={() => onDuplicate(ids)}>
          {translate('שכפל')}
        </Button>
        <Button size="sm" variant="danger" icon="trash" onClick={() => onDelete(ids)}>
          {translate('מחק')}
        </Button>
      </footer>
    </>
  );
}
