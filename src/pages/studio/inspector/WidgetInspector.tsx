/*
 * Edits one selected widget: its name, visibility, lock, settings and place, with actions to
 * duplicate, reset or delete it. Field changes pass through a small chain, in which settings are
 * merged into the current ones, applied to this widget by id and committed to the document. The
 * same helpers are handed down to the settings and place sections, so those never touch the
 * document directly. The glow shared with all widgets is the exception and commits on its own.
 */
import { TextInput } from '@/core/forms/TextInput';
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { toast } from '@/core/kit/windows/toast';
import { translateRich } from '@/core/language/translator';
import { GameCardLink } from '@/core/links/GameCardLink';
import type { ProfileTheme } from '@/core/model/data/appData';
import { rectsOverlap, scaleRect } from '@/core/model/studio/canvasRect';
import { isLocked, updateWidgets } from '@/core/model/studio/studioDoc';
import { translate } from '@/core/model/text/translate';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { defaultZoneRects } from '@/core/model/widgets/widgetCatalogue';
import { defaultWidgetSettings } from '@/core/model/widgets/widgetDefaults';
import { widgetKindInfo } from '@/core/model/widgets/widgetKinds';
import { WidgetSettings } from '@/overlay/editing/WidgetSettings';
import { widgetControlLinks, widgetIcons } from '@/overlay/editing/widgetEditorMeta';
import type { InspectorProps } from '../contract';
import { PlaceSection } from './PlaceSection';
import { withSettings } from './withSettings';

interface WidgetInspectorProps
  extends Pick<InspectorProps, 'orientation' | 'data' | 'commit' | 'onDuplicate' | 'onDelete'> {
  widget: WidgetRecord;
  /** All widgets of the profile. */
  all: WidgetRecord[];
  theme: ProfileTheme;
}

export function WidgetInspector({
  widget,
  all,
  theme,
  orientation,
  data,
  commit,
  onDuplicate,
  onDelete,
}: WidgetInspectorProps) {
  const { id, kind, visible } = widget;
  const locked = isLocked(widget);
  const { name: kindName } = widgetKindInfo()[kind];
  // May be missing for a kind, in which case the link to its control page is left out.
  const control = widgetControlLinks()[kind];

  // Limits a change to this widget's id and passes the step name on. Typing a name sends a step
  // with the id in it, while the switches send none.
  const edit = (change: (widget: WidgetRecord) => WidgetRecord, step?: string) =>
    commit(doc => updateWidgets(doc, [id], change), step);
  // Merges into the settings found at commit time, so a partial change such as the lock alone
  // leaves the other settings standing.
  const setSettings = (change: WidgetRecord['settings'], step?: string) =>
    edit(now => withSettings(now, { ...now.settings, ...change }), step);
  // Reaches every widget in the document, including hidden and locked ones, and not just those of
  // the same kind. Only the keys present in the glow are overwritten; the rest of each widget's
  // settings stay.
  const applyGlowToAll = (glow: WidgetRecord['settings']) =>
    commit(
      doc => ({
        ...doc,
        widgets: doc.widgets.map(each => ({ ...each, settings: { ...each.settings, ...glow } })),
      }),
      'glow-all',
    );
  // Replaces the settings with the defaults for this kind instead of merging, so keys without a
  // default disappear. The edit itself sets neither name nor visibility.
  const reset = () => {
    edit(now => {
      // The lock survives a reset, so a widget fixed in place doesn't come loose. It is spread
      // last to win over the defaults. With "locked" set to false that false is kept too; without
      // the key, nothing is added and the defaults decide.
      const lock = 'locked' in now.settings ? { locked: now.settings.locked } : {};
      return withSettings(now, { ...defaultWidgetSettings(kind), ...lock });
    });
    toast(translate('ההגדרות של הרכיב חזרו לברירת המחדל. Ctrl+Z מחזיר אותן'));
  };

  // The warning about covered areas is limited to portrait and to visible widgets, since the check
  // below looks at the portrait rectangle alone. The place section is passed as a child, so the
  // settings component decides where it appears.
  return (
    <>
      <header className="insp-head">
        <p className="insp-kind">
          <Icon name={widgetIcons[kind]} size={18} />
          <span>
            {kindName} · {orientation === 'portrait' ? translate('לאורך') : translate('לרוחב')}
          </span>
        </p>
        <TextInput
          label={translate('שם הרכיב')}
          placeholder={kindName}
          maxLength={80}
          value={widget.name}
          onChange={name => edit(now => ({ ...now, name }), `name:${id}`)}
        />
      </header>
      <div>
        <SwitchRow
          title={translate('מוצג בשידור')}
          description={!visible && translate('הרכיב נשמר בפרופיל אבל לא מופיע בלינק')}
          checked={visible}
          onChange={on => edit(now => ({ ...now, visible: on }))}
        />
        <SwitchRow
          title={translate('נעול במקום')}
          description={locked && translate('לא זז בגרירה, בחצים או במספרים')}
          checked={locked}
          onChange={on => setSettings({ locked: on })}
        />
      </div>
      {orientation === 'portrait' && visible && isCovered(widget) && <CoveredNotice />}

      <WidgetSettings
        widget={widget}
        all={all}
        data={data}
        theme={theme}
        onChange={setSettings}
        onApplyGlowToAll={applyGlowToAll}
      >
        <PlaceSection widget={widget} orientation={orientation} edit={edit} setSettings={setSettings} />
      </WidgetSettings>

      {control && (
        <GameCardLink
          kind={widget.kind}
          page={control.page}
          className={buttonClass('secondary', undefined, 'btn-block', 'insp-link')}
        >
          <Icon name={control.icon} size={18} />
          <span className="grow">{control.label}</span>
          <Icon name="onward" size={16} />
        </GameCardLink>
      )}
      <footer className="insp-actions">
        <Button size="sm" icon="copyPlus" onClick={() => onDuplicate([id])}>
          {translate('שכפל')}
        </Button>
        <Button size="sm" icon="refresh" onClick={reset}>
          {translate('איפוס הגדרות')}
        </Button>
        <Button size="sm" variant="danger" icon="trash" onClick={() => onDelete([id])}>
          {translate('מחק')}
        </Button>
      </footer>
    </>
  );
}

/** Whether the TikTok app lies over a part of it on phones. */
function isCovered({ rect, scale }: WidgetRecord): boolean {
  // The stored rectangle doesn't include the magnification, so it is scaled first. Otherwise an
  // enlarged widget could reach into a zone unnoticed.
  const box = scaleRect(rect.portrait, scale);
  // Touching one zone is enough; the widget needn't be hidden completely.
  return defaultZoneRects.some(zone => rectsOverlap(zone, box));
}

/**
 * The bold phrase is translated separately and placed where the sentence has {0}, so each language
 * can position it freely.
 */
const CoveredNotice = () => (
  <Notice kind="warn">
    {translate('חלק מהרכיב מוסתר מאחורי ממשק TikTok בטלפונים.')}{' '}
    {translateRich('{0}, או הדלק "תצוגת צופה" כדי לראות.', <b>{translate('הזז או הקטן אותו')}</b>)}
  </Notice>
);
