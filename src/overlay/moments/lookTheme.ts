import type { WidgetKind } from '@/core/model/widget';
import { type LookTheme, registerGlow } from '@/overlay/looks';

/** In the order in which pickers show the looks; the first one is what an unknown id gives. */
export type LookTable<Look extends LookTheme = LookTheme> = readonly [Look, ...Look[]];

export const momentTheme = <Look extends LookTheme>(table: LookTable<Look>, id: unknown): Look =>
  table.find(look => look.id === id) ?? table[0];

/** Tells the stage how a kind's looks glow. Call it where the table stands, so that both arrive together. */
export function registerLooks(kind: WidgetKind, table: () => LookTable): void {
  registerGlow(kind, settings => momentTheme(table(), settings.theme).glow);
}
