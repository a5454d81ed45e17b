/*
 * Edits a widget's position, size, magnification and clipping. The rectangle is kept per
 * orientation, so its fields and the quick places work on the orientation being shown, while the
 * scale is a single value on the widget. Rectangle changes run through one local helper, and the
 * rest go straight to the callbacks from the parent. A locked widget disables the whole fieldset
 * and gets a note on how to unlock it.
 */
import { AmountField } from '@/core/forms/AmountField';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { isLocked, setWidgetRect } from '@/core/model/studio/studioDoc';
import { numberOr } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { Orientation, WidgetRecord, WidgetRect } from '@/core/model/widgets/widget';
import { InspectorSection } from '@/overlay/editing/InspectorSection';
import { PanelFields } from '@/overlay/editing/PanelFields';
import { SizeField } from '@/overlay/editing/SizeField';
import { QuickPlaces } from './QuickPlaces';

interface PlaceSectionProps {
  widget: WidgetRecord;
  orientation: Orientation;
  /**
   * The change receives the widget as it is when the edit is applied, so it should build on that
   * argument and not on the rendered record.
   */
  edit: (change: (widget: WidgetRecord) => WidgetRecord, step?: string) => void;
  setSettings: (change: WidgetRecord['settings'], step?: string) => void;
}

interface Side {
  side: keyof WidgetRect;
  label: string;
  /**
   * The longer wording with the unit in words, passed as the field's name beside the short visible
   * label.
   */
  spoken: string;
  min: number;
  max: number;
}

/**
 * All four are percentages. Positions may run from -40 to 140, so a widget can stand partly or
 * wholly beyond the edge. Sizes stay between 3 and 100, which keeps a widget from shrinking to
 * nothing.
 */
const sides = translatedOnce((): Side[] => [
  { side: 'x', label: translate('מרחק משמאל'), spoken: translate('מרחק משמאל באחוזים'), min: -40, max: 140 },
  {
    side: 'y',
    label: translate('מרחק מלמעלה'),
    spoken: translate('מרחק מלמעלה באחוזים'),
    min: -40,
    max: 140,
  },
  { side: 'w', label: translate('רוחב'), spoken: translate('רוחב באחוזים'), min: 3, max: 100 },
  { side: 'h', label: translate('גובה'), spoken: translate('גובה באחוזים'), min: 3, max: 100 },
]);

/** Where the widget stands in this orientation, and how large it is. */
export function PlaceSection({ widget, orientation, edit, setSettings }: PlaceSectionProps) {
  const { id, settings } = widget;
  const locked = isLocked(widget);
  const rect = widget.rect[orientation];
  // Reads the rectangle from the widget being edited instead of the one captured at render, so
  // sides changed in between aren't overwritten. Typing 12.5 for x on widget "a" replaces x alone,
  // under the step name "rect:a:x". The quick places pass no step.
  const place = (change: (rect: WidgetRect) => WidgetRect, step?: string) =>
    edit(now => setWidgetRect(now, orientation, change(now.rect[orientation])), step);
  // Fireworks get a different size control: it writes a setting that is already in percent and
  // falls back to 100 when the stored value isn't a number. Other kinds store a factor, so 1.25
  // shows as 125, and entering 130 stores 1.3. Rounding hides floating-point remains in the shown
  // number. Clipping counts as on only when the setting is exactly true, so a missing one means
  // off.
  return (
    <InspectorSection title={translate('מיקום וגודל')}>
      <fieldset className="insp-place" disabled={locked}>
        <PanelFields>
          <QuickPlaces orientation={orientation} place={place} />
          <div className="insp-sides">
            {sides().map(({ side, label, spoken, min, max }) => (
              <AmountField
                key={side}
                label={label}
                name={spoken}
                unit="%"
                step={0.5}
                decimals={1}
                min={min}
                max={max}
                value={rect[side]}
                onChange={value => place(now => ({ ...now, [side]: value }), `rect:${id}:${side}`)}
              />
            ))}
          </div>
          {widget.kind === 'fireworks' ? (
            <SizeField
              label={translate('גודל הזיקוק')}
              numberLabel={translate('גודל הזיקוק באחוזים')}
              hint={translate(
                'מגדיל או מקטין את הזיקוק עצמו: הטיל, הפיצוץ, המתנה והשם. האזור שבו הזיקוקים מופיעים נשאר כמו שהוא.',
              )}
              unit="%"
              min={20}
              max={200}
              step={5}
              value={numberOr(settings.fireworkScale, 100)}
              onChange={fireworkScale => setSettings({ fireworkScale }, `set:${id}:fireworkScale`)}
            />
          ) : (
            <SizeField
              label={translate('הגדלה')}
              numberLabel={translate('הגדלה באחוזים')}
              hint={translate('מגדיל או מקטין את כל הרכיב, כולל הטקסט, סביב המרכז שלו.')}
              unit="%"
              min={30}
              max={300}
              step={5}
              value={Math.round(widget.scale * 100)}
              onChange={percent => edit(now => ({ ...now, scale: percent / 100 }), `scale:${id}`)}
            />
          )}
          <SwitchRow
            title={translate('חיתוך לפי המסגרת')}
            description={
              settings.clip === true
                ? translate('מה שיוצא מהמסגרת לא מוצג. הקטן את המסגרת כדי לחתוך.')
                : translate('כשמופעל, הקטנת המסגרת חותכת את מה שמחוץ לה')
            }
            checked={settings.clip === true}
            disabled={locked}
            onChange={clip => setSettings({ clip })}
          />
        </PanelFields>
      </fieldset>
      {locked && (
        <p className="small muted">{translate('הרכיב נעול. כבה את "נעול במקום" כדי להזיז אותו.')}</p>
      )}
    </InspectorSection>
  );
}
