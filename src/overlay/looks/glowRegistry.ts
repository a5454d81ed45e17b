import type { WidgetKind, WidgetSettings } from '@/core/model/widgets/widget';
import type { GlowDefaults } from './glowTypes';

type GlowOf = (settings: WidgetSettings) => GlowDefaults;

const glows = new Map<WidgetKind, GlowOf>();
const listeners = new Set<() => void>();
let version = 0;

/** Called once for each kind, by the module that holds the kind's look table, when that module loads. */
export function registerGlow(kind: WidgetKind, glowOf: GlowOf): void {
  glows.set(kind, glowOf);
  version++;
  for (const listener of [...listeners]) listener();
}

export function registeredGlow(kind: WidgetKind): GlowOf | undefined {
  return glows.get(kind);
}

/** With `glowRegistryVersion` an external store: a widget whose code arrives late gets its glow at once. */
export function subscribeGlowRegistry(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function glowRegistryVersion(): number {
  return version;
}
