import type { Hello } from '@/core/model/live/live';
import type { Orientation } from '@/core/model/widgets/widget';

/** What the address of an overlay page asks for. */
export interface OverlayAddress {
  /** The key of a single widget, letter case and all. */
  link: string | null;
  dock: boolean;
  /** The id of the profile to show, or an empty text for the active one. */
  scene: string;
  orientation: Orientation;
}

const linkPath = /^\/w\/([a-z\d-]+)(?:\/overlay\.html)?\/?$/i;
const dockPath = /^\/dock(?:\/overlay\.html)?\/?$/i;

export function readAddress({ pathname, search }: Pick<Location, 'pathname' | 'search'>): OverlayAddress {
  const link = linkPath.exec(pathname)?.[1] ?? null;
  return {
    link,
    dock: dockPath.test(pathname),
    scene: new URLSearchParams(search).get('scene') ?? '',
    orientation: !link && /landscape/i.test(pathname) ? 'landscape' : 'portrait',
  };
}

/** How much of a profile's id the host is told; it only tells pages apart by it. */
const sceneIdLength = 30;

export function overlayHello({ link, dock, scene, orientation }: OverlayAddress): Hello {
  const name = link ?? (dock ? 'dock' : scene && `scene-${scene.slice(0, sceneIdLength)}`);
  return { t: 'hello', role: 'overlay', orientation, ...(name && { link: name }) };
}
