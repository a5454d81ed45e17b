/*
 * Offers the settings of the 'heartme' design: its style, its colours, what the pill under it
 * says, and switches for its face and behaviour. HeartOptions reads the stored values and writes
 * each pick back through setSetting. HeartColors only shows swatches and reports the picked id, so
 * it holds no state. Its last swatch stands for the goal's own colour, which is set elsewhere and
 * handed in.
 */
import { type CSSProperties, useId } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { Field } from '@/core/kit/controls/Field';
import { stringOr } from '@/core/model/text/format';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { PickOne } from '@/overlay/editing/look/PickOne';
import { tableFields } from '@/overlay/editing/tableFields';
import { type HeartLook, type HeartTheme, heartLook, heartThemes } from '@/overlay/meters/heart/heartThemes';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { goalColor } from '../goalGlow';
import { goalSettings } from '../settings';
import './HeartOptions.css';

/** What a heart with a face can look like, and what it does. */
export function HeartOptions({ widget, setSetting }: Pick<SettingsPanelProps, 'widget' | 'setSetting'>) {
  const { settings } = widget;
  const { toggle, seg } = tableFields(goalSettings, { widget, setSetting });
  // Taken from heartLook and not from the raw setting, because the same value marks the chosen
  // style and decides below whether the arms are offered: 'glass' goes without that switch.
  const look = heartLook(settings.heartLook);
  // The pairs of stored value and label are typed with HeartLook, so a misspelt style fails to
  // compile. Their order is the order on screen.
  const looks: [HeartLook, string][] = [
    ['tiktok', translate('כמו בטיקטוק')],
    ['gold', translate('טיקטוק זהב')],
    ['glass', translate('זכוכית')],
  ];
  return (
    <>
      <ChoiceField
        label={translate('סגנון הלב')}
        options={looks}
        value={look}
        onChange={picked => setSetting('heartLook', picked)}
      />
      <HeartColors
        value={stringOr(settings.heartTheme, 'classic')}
        own={goalColor(settings)}
        onPick={id => setSetting('heartTheme', id)}
      />
      {seg('heartPill', translate('המספר מתחת ללב'), [
        ['count', isolateLtr('12 / 50')],
        ['percent', isolateLtr('24%')],
      ])}
      {toggle(
        'heartFace',
        translate('פרצוף חי'),
        translate('ישן כשהלב ריק, מחייך כשהוא מתמלא ועם עיני כוכבים ביעד'),
      )}
      {toggle('heartReact', translate('תגובה לכל מתנה'), translate('הלב קופץ, הנוזל מתנדנד ו־+1 עולה למעלה'))}
      {look !== 'glass' && toggle('heartArms', translate('ידיים מנופפות'))}
      {toggle('heartCrown', translate('כתר'))}
      {toggle('heartSparkles', translate('נצנוצים'))}
    </>
  );
}

interface HeartColorsProps {
  /**
   * The id of the chosen theme, or 'custom' for the goal's own colour.
   */
  value: string;
  /** The goal's colour. */
  own: string;
  /**
   * Gets the id of a swatch, 'custom' included, and has to store it: the check mark moves only
   * when value changes.
   */
  onPick: (id: string) => void;
}

function HeartColors({ value, own, onPick }: HeartColorsProps) {
  // Ties the swatches together as one choice and keeps them apart from other groups on the page.
  const group = useId();
  const label = translate('צבעי הלב');
  // The themes come first and 'custom' last. That one has the goal's colour both behind and in
  // front, so its two halves differ only by what the style sheet does with them. Picking only the
  // fields that are drawn lets it do without the rest of a HeartTheme.
  const swatches: Pick<HeartTheme, 'id' | 'name' | 'back' | 'front' | 'outline'>[] = [
    ...heartThemes,
    { id: 'custom', name: translate('הצבע שלי'), back: own, front: own, outline: '#ffffff' },
  ];
  return (
    <Field label={label} hint={value === 'custom' && translate('הלב נצבע לפי הצבע שבחרת למעלה')}>
      <div className="heart-swatches" role="radiogroup" aria-label={label}>
        {swatches.map(({ id, name, back, front, outline }) => (
          <PickOne
            key={id}
            group={group}
            className="heart-swatch"
            style={{ '--back': back, '--front': front, '--outline': outline } as CSSProperties}
            label={name}
            tip={name}
            checked={id === value}
            onPick={() => onPick(id)}
          >
            <svg viewBox="0 0 24 22" aria-hidden="true">
              <path className="heart-swatch-back" d={heart} />
              {/* The lower part of the heart. */}
              <path
                className="heart-swatch-front"
                d="M2.5 10H21.5C20.5 14 17 17 12 20.5C7 17 3.5 14 2.5 10Z"
              />
              <path className="heart-swatch-edge" d={heart} />
            </svg>
          </PickOne>
        ))}
      </div>
    </Field>
  );
}

/**
 * The outline in the 24 by 22 box of the swatch, used twice: first as the back, and last as the
 * edge, so that the line lies over the front part. It may stand below the component because it is
 * read only when a swatch renders, after the module has loaded.
 */
const heart =
  'M12 20.5C6 16.5 2 12.5 2 7.5C2 4 4.5 2 7 2C9.5 2 11 3.5 12 5C13 3.5 14.5 2 17 2C19.5 2 22 4 22 7.5C22 12.5 18 16.5 12 20.5Z';
