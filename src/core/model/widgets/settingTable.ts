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

export const flag = (usual = true): Setting<boolean> => ({
  usual,
  read: stored => (usual ? stored !== false : stored === true),
});

export const choice = <Value extends string>(usual: Value, ...others: Value[]): Setting<Value> => ({
  usual,
  read: stored => choiceOr(stored, [usual, ...others], usual as NoInfer<Value>),
});

export type SettingTable = Readonly<Record<string, Setting<unknown>>>;

/** The settings of a widget as its table has them. */
export const readSettings = <Table extends SettingTable>(table: Table, stored: WidgetSettings) =>
  Object.fromEntries(Object.entries(table).map(([key, setting]) => [key, setting.read(stored[key])])) as {
    [Key in keyof Table]: Table[Key] extends Setting<infer Value> ? Value : never;
  };
