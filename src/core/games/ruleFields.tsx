/*
 * Builds form fields tied to a draft by key: each shows `value[key]` and sends `edit` a change
 * holding that key alone. Number limits come from the schema when one is given.
 */
import type { ReactNode } from 'react';
import { AmountField, type AmountFieldProps } from '../forms/AmountField';
import type { Draft } from '../forms/useDraft';
import { SwitchRow } from '../kit/controls/SwitchRow';
import { rangeOf } from './rangeOf';

/**
 * Maps each key to itself if its type fits `Value`, else to `never`, and the lookup joins what is
 * left. `-?` keeps optional keys from adding `undefined` to the result.
 */
type KeysOf<Rules, Value> = {
  [Key in keyof Rules]-?: Rules[Key] extends Value | undefined ? Key : never;
}[keyof Rules] &
  string;

type NumberOptions = Omit<AmountFieldProps, 'label' | 'value' | 'onChange'>;

/** Makes the fields of a game's rules, each for one of them. Numbers go as far as the `schema` of the rules lets them. */
export function ruleFields<Rules extends object>(
  { value, edit }: Pick<Draft<Rules>, 'value' | 'edit'>,
  schema?: { shape: { [Key in keyof Rules]?: unknown } },
) {
  const set = (key: keyof Rules, next: unknown) => edit({ [key]: next } as Partial<Rules>);
  // `options` is spread after the schema's range, so a `min` or `max` given there wins.
  const number = (
    key: KeysOf<Rules, number>,
    label: ReactNode,
    options: NumberOptions = {},
    tidy: (typed: number) => number = typed => typed,
  ) => (
    <AmountField
      {...(schema && rangeOf(schema, key))}
      {...options}
      label={label}
      value={value[key] as number}
      onChange={typed => set(key, tidy(typed))}
    />
  );
  return {
    number,
    whole: (key: KeysOf<Rules, number>, label: ReactNode, options?: NumberOptions) =>
      number(key, label, options, Math.round),
    toggle: (key: KeysOf<Rules, boolean>, title: string, description?: string) => (
      <SwitchRow
        title={title}
        description={description}
        checked={value[key] as boolean}
        onChange={on => set(key, on)}
      />
    ),
  };
}
