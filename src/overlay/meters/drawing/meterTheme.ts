import type { LookTheme } from '@/overlay/looks';

/** A theme of a meter, which draws its glow by itself. The colour is also that of the drawing. Texts are translated. */
export const meterTheme = <Id extends string>(id: Id, name: string, description: string, color: string) =>
  ({
    id,
    name,
    description,
    glow: { on: true, intrinsic: true, target: 'art', color, amt: 60 },
  }) satisfies LookTheme;
export type MeterLook<Id extends string = string> = ReturnType<typeof meterTheme<Id>>;
