import type { WidgetKind, WidgetRecord } from '@/core/model/widgets/widget';
import type { Audience } from './audience';

/** The pages that are open, for the domains. */
export interface PagesService extends Pick<Audience, 'links' | 'presence' | 'canPlaySongs'> {
  /** The widgets of a kind that viewers can see now, with their settings: on screen or on a page of their own. */
  widgets(kind: WidgetKind): readonly WidgetRecord[];
  /** The build that they are served from; empty where they are made on the spot. */
  build: string;
}
