import type { Rectangle } from 'electron';

/** What the window remembers from one start to the next. */
export interface WindowState {
  bounds: Rectangle | null;
  maximized: boolean;
  /** The one the dashboard spoke, so that the loading card speaks it before the data is open. */
  language: string;
}

export const smallestWindow = { width: 900, height: 600 };
const usualWindow = { width: 1360, height: 860 };

/** How much of the window has to lie on a screen, so that it can be seen and taken hold of. */
const visiblePart = 120;

export function readWindowState(text: string): WindowState {
  let stored: Partial<WindowState> | null = null;
  try {
    stored = JSON.parse(text);
  } catch {
    // The first start, or a file that was cut short.
  }
  const bounds = stored?.bounds;
  const sound = bounds && [bounds.x, bounds.y, bounds.width, bounds.height].every(Number.isInteger);
  return {
    bounds: sound ? bounds : null,
    maximized: stored?.maximized === true,
    language: typeof stored?.language === 'string' ? stored.language : 'he',
  };
}

/**
 * Where the window opens: where it was, unless that screen is gone; then in the middle of the first one, which is
 * where a window without a place of its own goes. Never larger than the screen.
 */
export function placeWindow(stored: Rectangle | null, screens: readonly Rectangle[]): Partial<Rectangle> {
  const size = stored ?? usualWindow;
  const screen = stored && screens.find(area => reaches(stored, area));
  const room = screen ?? screens[0] ?? usualWindow;
  return {
    ...(screen && { x: stored.x, y: stored.y }),
    width: Math.min(Math.max(size.width, smallestWindow.width), room.width),
    height: Math.min(Math.max(size.height, smallestWindow.height), room.height),
  };
}

/** Whether the window's upper edge, where it is moved by, lies on the screen. */
function reaches(window: Rectangle, screen: Rectangle): boolean {
  const across = Math.min(window.x + window.width, screen.x + screen.width) - Math.max(window.x, screen.x);
  return (
    across >= visiblePart && window.y >= screen.y - 10 && window.y < screen.y + screen.height - visiblePart
  );
}
