/*
 * Gathers the shapes of all vessels in one table, from which the type of their names, the pickers'
 * order and the labels follow.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { VesselShape } from './vesselShape';
import { chest } from './vessels/chest';
import { crystal } from './vessels/crystal';
import { heart } from './vessels/heart';
import { jar } from './vessels/jar';
import { piggy } from './vessels/piggy';
import { tiktok } from './vessels/tiktok';
import { trophy } from './vessels/trophy';
import { vase } from './vessels/vase';
import { volcano } from './vessels/volcano';

/**
 * `satisfies` checks each shape yet keeps the exact keys, from which `VesselKind` is made. Moving
 * a line here moves the vessel in the pickers too.
 */
export const vesselShapes = {
  jar,
  vase,
  tiktok,
  heart,
  piggy,
  chest,
  crystal,
  trophy,
  volcano,
} satisfies Record<string, VesselShape>;

export type VesselKind = keyof typeof vesselShapes;

/** In the order in which pickers show them. */
export const vesselKinds = Object.keys(vesselShapes) as VesselKind[];

/**
 * The record type asks for a label for each kind, so a new shape without one doesn't compile.
 */
export const vesselLabels = translatedOnce(
  (): Record<VesselKind, string> => ({
    jar: translate('צנצנת'),
    vase: translate('אגרטל'),
    tiktok: translate('בקבוק טיקטוק'),
    heart: translate('צנצנת לב'),
    piggy: translate('קופת חזיר'),
    chest: translate('תיבת אוצר'),
    crystal: translate('יהלום'),
    trophy: translate('גביע'),
    volcano: translate('הר געש'),
  }),
);
