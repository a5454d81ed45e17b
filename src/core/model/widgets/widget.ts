/** A widget as a profile stores it, and the closed list of kinds. */

import { arenaKinds } from './kinds/arena';
import { baseKinds } from './kinds/base';
import { battlesKinds } from './kinds/battles';
import { feedsKinds } from './kinds/feeds';
import { goalsKinds } from './kinds/goals';
import { momentsKinds } from './kinds/moments';
import { playKinds } from './kinds/play';
import { reactionsKinds } from './kinds/reactions';
import type { KindRow, RegistryKindRow } from './kinds/row';
import { statsKinds } from './kinds/stats';
import { wordGameKinds } from './kinds/words';

/** The registry kinds, package by package; the order of packages and rows is the order of every list made from them. */
const packages = {
  moments: momentsKinds,
  goals: goalsKinds,
  stats: statsKinds,
  reactions: reactionsKinds,
  play: playKinds,
  words: wordGameKinds,
  arena: arenaKinds,
  feeds: feedsKinds,
  battles: battlesKinds,
};

export type WidgetPackage = keyof typeof packages;
type BaseWidgetKind = keyof typeof baseKinds;
type KindsOf<Package extends WidgetPackage> = keyof (typeof packages)[Package];
export type RegistryWidgetKind = { [Package in WidgetPackage]: KindsOf<Package> }[WidgetPackage];
export type WidgetKind = BaseWidgetKind | RegistryWidgetKind;

export const packageOrder = Object.keys(packages) as WidgetPackage[];
export const kindsOfPackage = (name: WidgetPackage) => Object.keys(packages[name]) as RegistryWidgetKind[];

/** Everything that is known of the kinds outside their own folders. */
export const registryRows = Object.assign({}, ...Object.values(packages)) as Record<
  RegistryWidgetKind,
  RegistryKindRow
>;
export const kindRows: Record<WidgetKind, KindRow> = { ...baseKinds, ...registryRows };

export const registryKindList = Object.keys(registryRows) as readonly RegistryWidgetKind[];
export const allWidgetKinds = Object.keys(kindRows) as readonly WidgetKind[];
export const goalKindList = Object.keys(goalsKinds) as readonly (keyof typeof goalsKinds)[];

export const isWidgetKind = (kind: unknown): kind is WidgetKind =>
  (allWidgetKinds as readonly unknown[]).includes(kind);

export const isRegistryKind = (kind: unknown): kind is RegistryWidgetKind =>
  (registryKindList as readonly unknown[]).includes(kind);

export type Orientation = 'portrait' | 'landscape';

/** In percent of the frame of one orientation, before the widget's `scale`. */
export interface WidgetRect {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Keys differ from kind to kind and may come from older versions: read them defensively. */
export type WidgetSettings = Record<string, unknown>;

export interface WidgetRecord {
  id: string;
  kind: WidgetKind;
  name: string;
  visible: boolean;
  scale: number;
  rect: Record<Orientation, WidgetRect>;
  settings: WidgetSettings;
}

/** Which of the eight action screens a `screen` widget is; anything that is no such number counts as the first. */
export function screenNumberOf(widget: Pick<WidgetRecord, 'settings'>): number {
  const screen = Number(widget.settings.screen);
  return Number.isInteger(screen) && screen >= 1 && screen <= 8 ? screen : 1;
}
