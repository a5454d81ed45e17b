import { choiceOr, clampNumber } from '../text/format';
import type { WidgetSettings } from './widget';

/** One setting of a widget: what it is where nothing usable is stored, and how far it goes. */
export interface Setting<Value> {
  readonly usual: Value;
  readonly min?: number;
  readonly max?: number;
  read(stored: unknown): Value;
}

export const number = (usual: number, min: number, max: number): Setting<number> => ({
  usual,
  min,
  max,
  read: stored => clampNumber(stored, usual, min, max),
});

export const whole = (usual: number, min: number, max: number): Setting<number> => ({
  ...number(usual, min, max),
  read: stored => Math.round(clampNumber(stored, usual, min, max)),
});

/** A number whose 0 says that nothing was chosen. */
export const nonZero = (setting: Setting<number>): Setting<number> => ({
  ...setting,
  read: stored => (Number(stored) === 0 ? setting.usual : setting.read(stored)),
});

export const flag = (usual = true): Setting<boolean> => ({
  usual,
  read: stored => (usual ? stored !== false : stored === true),
});

/** Other programs write "3" as a number. */
export const choice = <Value extends string>(usual: Value, ...others: Value[]): Setting<Value> => ({
  usual,
  read: stored =>
    choiceOr(
      typeof stored === 'number' ? String(stored) : stored,
      [usual, ...others],
      usual as NoInfer<Value>,
    ),
});

export type SettingTable = Readonly<Record<string, Setting<unknown>>>;

type ValuesOf<Table extends SettingTable> = {
  [Key in keyof Table]: Table[Key] extends Setting<infer Value> ? Value : never;
};

const valuesOf = <Table extends SettingTable>(table: Table, value: (key: string) => unknown) =>
  Object.fromEntries(Object.keys(table).map(key => [key, value(key)])) as ValuesOf<Table>;

/** The settings of a widget as its table has them. They are stored under their keys, with `prefix` before each. */
export const readSettings = <Table extends SettingTable>(table: Table, stored: WidgetSettings, prefix = '') =>
  valuesOf(table, key => table[key]!.read(stored[prefix + key]));

/** What they are where nothing is stored: what a reset of them puts back. */
export const usualSettings = <Table extends SettingTable>(table: Table) =>
  valuesOf(table, key => table[key]!.usual);
