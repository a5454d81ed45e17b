import type { ReactNode } from 'react';
import { translate } from '@/core/model/text/translate';
import type { Setting, SettingTable } from '@/core/model/widgets/settingTable';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type AmountOptions, settingFields } from './settingFields';

type KeysOf<Table, Value> = {
  [Key in keyof Table]: Table[Key] extends Setting<Value> ? Key : never;
}[keyof Table] &
  string;

interface Shown {
  step?: number;
  hint?: ReactNode;
  /** Where the panel offers less than a widget takes. */
  min?: number;
  max?: number;
}

/**
 * The fields of a panel whose settings stand in a table, which says what they begin with and how far they go. `prefix`
 * stands before the keys under which they are stored.
 */
export function tableFields<Table extends SettingTable>(
  table: Table,
  { widget, setSetting }: Pick<SettingsPanelProps, 'widget' | 'setSetting'>,
  prefix = '',
) {
  const fields = settingFields(widget, setSetting);
  const range = (key: string) => {
    const { usual, min = 0, max = 0 } = table[key]!;
    return { fallback: usual as number, min, max };
  };
  return {
    slider: (
      key: KeysOf<Table, number>,
      label: string,
      more: Shown & { show?: (value: number) => string } = {},
    ) => fields.slider(prefix + key, label, { ...range(key), ...more }),
    number: (key: KeysOf<Table, number>, label: string, more: Shown & AmountOptions = {}) =>
      fields.number(prefix + key, label, { ...range(key), ...more }),
    /** What a gift has to be worth. */
    coins: (key: KeysOf<Table, number>, label: string, hint?: ReactNode) =>
      fields.number(prefix + key, label, { ...range(key), unit: translate('מטבעות¦unit'), hint }),
    /** A choice with all options in sight. */
    seg: <Key extends KeysOf<Table, string>>(
      key: Key,
      label: string,
      options: readonly (readonly [Table[Key]['usual'], string])[],
      hint?: ReactNode,
    ) =>
      fields.seg(prefix + key, label, {
        options: options as readonly (readonly [string, string])[],
        fallback: table[key]!.usual as string,
        hint,
      }),
    toggle: (key: KeysOf<Table, boolean>, title: string, description?: string) =>
      fields.toggle(prefix + key, title, { description, fallback: table[key]!.usual as boolean }),
  };
}
