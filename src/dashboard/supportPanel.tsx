import { type ComponentType, lazy } from 'react';
import type { SupportPanelProps } from './pageContract';

const [load] = Object.values(
  import.meta.glob<{ default: ComponentType<SupportPanelProps> }>('../pages/support/panel.tsx'),
);

/** Fetched when it is first opened; null as long as there is none. */
export const SupportPanel = load ? lazy(load) : null;
