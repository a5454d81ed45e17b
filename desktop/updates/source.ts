import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { app } from 'electron';
import type { UpdateSource } from './release';

/**
 * Where this application gets its updates, as its build was told. None for one that runs from its sources, nor where
 * there is no installer for the system.
 */
export function updateSource(): UpdateSource | null {
  if (!app.isPackaged || process.platform !== 'win32') return null;
  const record = JSON.parse(readFileSync(join(app.getAppPath(), 'package.json'), 'utf8'));
  return record.updates ?? null;
}
