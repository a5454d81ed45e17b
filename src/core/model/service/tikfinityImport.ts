/** The import of another tool's export files: what the host finds in them, what is chosen, how it goes. */

export type ImportSettingsGroup = 'tts' | 'points' | 'subathon';

export interface ImportSource {
  key: string;
  file: string;
  profile: string | null;
  counts: Record<'automations' | 'vips' | 'sounds' | 'timers' | 'media' | 'viewers', number>;
  settings: ImportSettingsGroup[];
}

export interface ImportPreview {
  sources: ImportSource[];
  errors: { file: string; message: string }[];
  /** Things imported before, which will be brought up to date. */
  updates: number;
  conflicts: string[];
  skipped: string[];
}

export interface ImportChoice
  extends Record<'automations' | 'vips' | 'sounds' | 'timers' | 'viewers' | ImportSettingsGroup, boolean> {
  /** Keys of the sources to take. */
  sources: string[];
}

export interface ImportResult {
  vips: number;
  automations: number;
  copied: number;
  downloaded: number;
  reused: number;
  sounds: number;
  timers: number;
  viewers: number;
  settings: ImportSettingsGroup[];
  /** Media files found nowhere. */
  missing: number;
  conflicts?: string[];
  skipped: string[];
  /** Their numbers. */
  screensAdded: string[];
  /** Names of automations that could do harm, and wait for the streamer to look at them. */
  switchedOff?: string[];
}

export interface ImportStatus {
  phase: 'idle' | 'media' | 'saving' | 'done' | 'error' | 'cancelled';
  done: number;
  total: number;
  current: string;
  error?: string;
  result?: ImportResult;
}
