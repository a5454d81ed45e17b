import { switchedOffText } from '@/core/model/automations/ruleTexts';
import type { AppData } from '@/core/model/data/appData';
import { completeSection } from '@/core/model/data/completeSection';
import { isRecord } from '@/core/model/data/parseRecord';
import type { OperationResult } from '@/core/model/data/result';
import { checkSection } from '@/core/model/schemas/checkSection';
import { type Backup, type BackupPart, RawAnswer, type Routes, type Secrets } from '../contract';
import { fileStamp } from '../server/clock';
import type { SetupKeeper } from './keeper';
import { keepingSecret } from './secretFields';
import type { StrangersRules } from './strangersRules';

export interface BackupKeeper extends Backup {
  /** The text of a backup file. */
  write(): string;
  /** Replaces the whole setup with that of a file, or changes nothing. */
  restore(file: unknown): OperationResult;
}

const formatVersion = 1;

export function keepBackup(options: {
  data: SetupKeeper;
  defaults: AppData;
  secrets: Secrets;
  strangersRules: StrangersRules;
  translate: (source: string) => string;
  /** Takes the backup of what a restored one has replaced: whoever chose the wrong file can go back. */
  keepReplaced: (backup: string) => void;
}): BackupKeeper {
  const { data, defaults, secrets, strangersRules, translate, keepReplaced } = options;
  const parts = new Map<string, BackupPart>();

  // Indented, a restored file of a few MB could become longer than a text can be.
  const write = () =>
    JSON.stringify({
      tavroBackup: formatVersion,
      data: data.stored,
      parts: Object.fromEntries([...parts].map(([name, part]) => [name, part.read()])),
    });

  return {
    add: (name, part) => {
      parts.set(name, part);
    },

    write,

    restore(file) {
      const refused = { ok: false, message: translate('לא הצלחנו לקרוא את הקובץ. בחר קובץ גיבוי של TAVRO.') };
      if (!isRecord(file) || !isRecord(file.data)) return refused;
      if (typeof file.tavroBackup !== 'number' || file.tavroBackup > formatVersion) return refused;

      const found = isRecord(file.parts) ? file.parts : {};
      const restored = [...parts].filter(([name]) => Object.hasOwn(found, name));
      if (!restored.every(([name, part]) => part.check(found[name]))) return refused;

      const changes: Record<string, unknown> = {};
      for (const section of Object.keys(data.current) as (keyof AppData)[]) {
        // A file from before a section existed leaves it as it is.
        if (!Object.hasOwn(file.data, section)) continue;
        const saved = completeSection(section, file.data[section], defaults[section]);
        changes[section] = keepingSecret(section, saved as never, { current: data.current, secrets });
      }
      const { automations = [] } = changes as Partial<AppData>;
      const isSound = checkSection('automations', automations) === null;
      const tamed = strangersRules.tame(isSound ? automations : [], data.stored.automations);
      if (tamed.switchedOff.length > 0) changes.automations = tamed.rules;
      const before = write();
      const result = data.restore(changes as Partial<AppData>);
      if (!result.ok) return result;
      keepReplaced(before);
      tamed.watch();
      for (const [name, part] of restored) part.restore(found[name]);
      return tamed.switchedOff.length > 0
        ? { ok: true, message: switchedOffText(tamed.switchedOff) }
        : result;
    },
  };
}

/** The file holds every profile with its pictures' addresses, so it may be long. */
const longestFile = 64 * 1024 * 1024;

export function addBackupRoutes(routes: Routes, backup: BackupKeeper, now: () => number): void {
  routes.get(
    '/api/backup',
    () =>
      new RawAnswer(backup.write(), {
        'content-type': 'application/json; charset=utf-8',
        'content-disposition': `attachment; filename="tavro-${fileStamp(now()).slice(0, 10)}.json"`,
        'cache-control': 'no-store',
      }),
  );
  const upload = { maxBytes: longestFile, isEdit: true, refused: () => backup.restore(null) };
  routes.post('/api/backup/restore', upload, ({ body }) => backup.restore(body));
}
