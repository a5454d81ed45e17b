import type { ReactNode } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { ColorField } from '@/core/forms/ColorField';
import { SelectField } from '@/core/forms/SelectField';
import { SliderField } from '@/core/forms/SliderField';
import { TextField } from '@/core/forms/TextField';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { choiceOr, nonEmptyOr, numberOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { defaultWidgetSettings } from '@/core/model/widgets/widgetDefaults';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

interface NumberOptions {
  fallback: number;
  min: number;
  max: number;
  step?: number;
  hint?: ReactNode;
}

export interface AmountOptions {
  unit?: string;
  /** For what viewers are to reach: on the way to 25,000 a target is 2, and its overlay would celebrate that. */
  whenLeft?: boolean;
}

export interface TextOptions {
  fallback?: string;
  placeholder?: string;
  hint?: ReactNode;
  /** The most characters. */
  max?: number;
  /** For names and addresses, which run from left to right in every language. */
  ltr?: boolean;
  /** More than one makes it a text of several lines. */
  rows?: number;
  /** Stands under the input, such as buttons that add to the text. */
  below?: ReactNode;
}

interface ChoiceOptions<Value> {
  options: readonly (readonly [value: Value, label: string])[];
  /** By default the first option. */
  fallback?: Value;
  hint?: ReactNode;
}

export interface ColorOptions {
  /** The design's colour. */
  fallback: string;
  ofDesign?: string;
  hint?: ReactNode;
}

/**
 * Makes the fields of a settings panel, each for one setting: a field shows what is stored, or its fallback where
 * nothing usable is, and writes every change at once. Kinds differ in what an emptied text or colour means: as a rule
 * the fallback, and with `stringOr` for `readText` the empty text itself.
 */
export function settingFields(
  { kind, settings }: SettingsPanelProps['widget'],
  setSetting: SettingsPanelProps['setSetting'],
  readText: (stored: unknown, fallback: string) => string = nonEmptyOr,
) {
  const defaults = defaultWidgetSettings(kind);
  const fields = {
    /** It begins as it does in a new widget of the kind. */
    toggle(
      key: string,
      title: string,
      {
        description = '',
        fallback = defaults[key] !== false,
      }: { description?: string; fallback?: boolean } = {},
    ) {
      const stored = settings[key];
      return (
        <SwitchRow
          title={title}
          description={description}
          checked={typeof stored === 'boolean' ? stored : fallback}
          onChange={on => setSetting(key, on)}
        />
      );
    },

    /** `show` writes the value beside the slider. */
    slider(
      key: string,
      label: string,
      { fallback, show = String, ...range }: NumberOptions & { show?: (value: number) => string },
    ) {
      const value = numberOr(settings[key], fallback);
      return (
        <SliderField
          {...range}
          label={label}
          value={value}
          show={show(value)}
          onChange={next => setSetting(key, next, true)}
        />
      );
    },

    number(key: string, label: string, { fallback, hint, ...bounds }: NumberOptions & AmountOptions) {
      return (
        <AmountField
          label={label}
          hint={hint}
          {...bounds}
          value={numberOr(settings[key], fallback)}
          onChange={next => setSetting(key, next, true)}
        />
      );
    },

    /** A choice with all options in sight. */
    seg<Value extends string | number = string>(
      key: string,
      label: string,
      { options, fallback = options[0]![0], hint }: ChoiceOptions<Value>,
    ) {
      const stored = settings[key];
      const value =
        typeof fallback === 'number'
          ? numberOr(stored, fallback)
          : readText(typeof stored === 'number' ? String(stored) : stored, fallback);
      return (
        <ChoiceField<string | number>
          label={label}
          hint={hint}
          options={options}
          value={value}
          onChange={picked => setSetting(key, picked)}
        />
      );
    },

    /** A choice with too many options for that. `onPick` is for one that changes more than its own setting. */
    select(
      key: string,
      label: string,
      {
        options,
        fallback = options[0]![0],
        hint,
        onPick = picked => setSetting(key, picked),
      }: ChoiceOptions<string> & { onPick?: (picked: string) => void },
    ) {
      const values = options.map(([value]) => value);
      return (
        <SelectField
          label={label}
          hint={hint}
          value={choiceOr(settings[key], values, fallback)}
          onChange={onPick}
        >
          {options.map(([value, name]) => (
            <option key={value} value={value}>
              {name}
            </option>
          ))}
        </SelectField>
      );
    },

    text(
      key: string,
      label: string,
      { fallback = '', placeholder, hint, max = 120, ltr = false, rows = 1, below }: TextOptions = {},
    ) {
      return (
        <TextField
          label={label}
          hint={hint}
          value={readText(settings[key], fallback)}
          onChange={text => setSetting(key, text, true)}
          placeholder={placeholder}
          maxLength={max}
          dir={ltr ? 'ltr' : undefined}
          rows={rows}
        >
          {below}
        </TextField>
      );
    },

    color(key: string, label: string, options: ColorOptions) {
      return (
        <ColorField
          {...options}
          label={label}
          value={nonEmptyOr(settings[key], '')}
          onChange={(color, continuous) => setSetting(key, color, continuous)}
        />
      );
    },
  };
  return {
    ...fields,
    /** What a gift has to be worth. */
    coins: (
      key: string,
      label: string,
      { min = 1, ...options }: { fallback: number; min?: number; hint?: ReactNode },
    ) => fields.number(key, label, { ...options, min, max: 1_000_000, unit: translate('מטבעות¦unit') }),
    /** How many of something, of a few numbers that do. */
    count: (key: string, label: string, options: readonly number[], fallback: number) =>
      fields.seg(key, label, { options: options.map(count => [count, String(count)] as const), fallback }),
  };
}
