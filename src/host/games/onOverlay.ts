import type { AppData } from '@/core/model/data/appData';
import { parseLinkKey } from '@/core/model/widgets/widgetLinks';

/**
 * Whether viewers can see a widget of this kind: in a profile that is on screen, or on a page of its own. `links` are
 * those of the open overlay pages.
 */
export function isOnOverlay(
  kind: string,
  { activeProfileId, profiles }: Pick<AppData, 'activeProfileId' | 'profiles'>,
  links: readonly string[],
): boolean {
  // Long ids are cut in links.
  const isOnScreen = (id: string) =>
    id === activeProfileId || links.some(link => link.startsWith('scene-') && `scene-${id}`.startsWith(link));
  return (
    links.some(link => parseLinkKey(link)?.kind === kind) ||
    profiles.some(
      ({ id, widgets }) => isOnScreen(id) && widgets.some(widget => widget.visible && widget.kind === kind),
    )
  );
}
