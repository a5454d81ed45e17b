import type { ComponentType } from 'react';
import type { AppData } from '@/core/model/data/appData';
import type { ShownRule } from '@/core/model/data/overlayData';
import type { ActionPlay, LiveAlert, VipPlay } from '@/core/model/events/events';
import type { GamesState, MusicState } from '@/core/model/live/live';
import type { StatsRecord } from '@/core/model/live/stats';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import type { GlowSpec } from './looks';

/**
 * What the stage hands to every widget's view. A view is drawn again only when something has changed that
 * `core/model/widgets/widgetReads.ts` lists for its kind. What time, quiet and stills mean for it is told in `README.md`.
 */
export interface WidgetViewProps {
  /** The same object until the streamer changes it. Where it stands is the stage's business. */
  widget: Pick<WidgetRecord, 'id' | 'kind' | 'name' | 'settings'>;
  stats: StatsRecord;
  /** On a page of the dashboard: shows how it looks even while there is nothing to show. */
  preview: boolean;
  /**
   * A preview with made-up figures, so that a look is seen filled. They take the place of what viewers do alone: what
   * the streamer has set up, such as a challenge, is the real one.
   */
  sample: boolean;
  /** The streamer's main colour, as `#rrggbb`. */
  accent: string;
  /** How the widget glows, for what a view draws by itself; the stage lights all that is marked for it. */
  glow: GlowSpec;
  /** The head of the alert queue, for an alerts widget that accepts it. */
  alert: LiveAlert | null;
  vip: VipPlay | null;
  onVipDone: (playId: VipPlay['id']) => void;
  action: ActionPlay | null;
  onActionDone: (widgetId: string, playId: ActionPlay['id']) => void;
  games: GamesState;
  /** The newest 40 alerts of this stream, newest first. */
  feed: LiveAlert[];
  wheelSegments: string[];
  automations: ShownRule[];
  music: MusicState;
  /** When a demo of this widget was last asked for. */
  demoAt?: number;
  /** When all that plays was last stopped: none of it may go on, and what only stands there stays. */
  stopAt?: number;
}

/** A settings panel edits a copy that its host owns; it never saves by itself. */
export interface SettingsPanelProps {
  widget: WidgetRecord;
  /** All widgets of the profile. */
  all: WidgetRecord[];
  data: AppData;
  /** `continuous` marks the steps of one drag, which make a single undo step. */
  setSetting: (key: string, value: unknown, continuous?: boolean) => void;
  /** Several at once, as one undo step. `dragged` names the setting whose drag they belong to. */
  setSettings?: (change: Record<string, unknown>, dragged?: string) => void;
}

/**
 * What a widget's folder says of itself: `src/widgets/<kind>/kind.ts` (for games `src/games/<kind>/kind.ts`)
 * exports it as its default. The folder carries the kind's name, and that is all the registration there is.
 */
export interface WidgetFeature {
  view: () => Promise<{ default: ComponentType<WidgetViewProps> }>;
  panel: () => Promise<{ default: ComponentType<SettingsPanelProps> }>;
}
