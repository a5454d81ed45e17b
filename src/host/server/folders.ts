import { homedir } from 'node:os';
import { join } from 'node:path';

/** Windows keeps the quotes that many write around a path with a blank in it, and puts them around each that is copied. */
export const withoutQuotes = (path: string): string => path.trim().replace(/^"(.*)"$/, '$1');

/** Where the operating system wants an application's data. */
export function defaultDataFolder(): string {
  const { env, platform } = process;
  const home = homedir();
  if (platform === 'win32') return join(env.APPDATA ?? join(home, 'AppData', 'Roaming'), 'TAVRO');
  if (platform === 'darwin') return join(home, 'Library', 'Application Support', 'TAVRO');
  return join(env.XDG_DATA_HOME ?? join(home, '.local', 'share'), 'tavro');
}
