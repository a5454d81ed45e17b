import { kitBridge } from './desktopBridge';

/** Folders can be picked only in the program's own window; elsewhere pages hide their pickers. */
export const canPickFolder = (): boolean => typeof kitBridge()?.pickFolder === 'function';

/** The chosen folder's path, or null when the streamer thought better of it. */
export async function pickFolder(): Promise<string | null> {
  try {
    return (await kitBridge()?.pickFolder?.()) ?? null;
  } catch {
    return null;
  }
}
