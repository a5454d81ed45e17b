import { withSafePictures } from '@/core/model/challenges/safePictures';
import type { AppData } from '@/core/model/data/appData';
import { completeSection } from '@/core/model/data/completeSection';
import type { OwnTexts } from '@/core/model/data/ownTexts';
import type { OperationResult } from '@/core/model/data/result';
import { mendSection } from '@/core/model/schemas/mendSection';
import type { DataKeeper, Log, Secrets, Section } from '../contract';
import { tellAll } from '../server/tellAll';
import type { HostStore } from '../store/store';
import { storeSecret, withoutSecret, withSecret } from './secretFields';

type SectionName = keyof AppData;

/** What lies in the store differs from what is shown: it is without secrets, and its own texts are in Hebrew. */
export interface SetupKeeper extends DataKeeper {
  readonly stored: AppData;
  /** As `updateAll`, for what was once `stored`. */
  restore(changes: Partial<AppData>): OperationResult;
}

export interface KeeperOptions {
  store: HostStore;
  secrets: Secrets;
  log: Log;
  defaults: AppData;
  texts: (section: SectionName) => OwnTexts;
  /** Why a value may not be stored, in words for the streamer; null when it may. */
  check: (section: SectionName, value: unknown, stored: unknown) => string | null;
  translate: (source: string) => string;
  /** Tells the pages. */
  publish: (data: AppData) => void;
}

export function keepData({
  store,
  secrets,
  log,
  defaults,
  texts,
  check,
  translate,
  publish,
}: KeeperOptions): SetupKeeper {
  const names = Object.keys(defaults) as SectionName[];
  const sections = new Map<SectionName, Section<unknown>>();
  const listeners: ((changed: ReadonlySet<SectionName>) => void)[] = [];
  let current = defaults;

  for (const name of names) {
    const section = store.section<unknown>(`data.${name}`, { version: 1, initial: () => defaults[name] });
    // Written at the first start already, so that what it made up (ids, translated texts) stays.
    const whole = completeSection(name, section.get(), defaults[name]);
    const mended = mendSection(name, whole, defaults[name]);
    if (mended !== whole) store.setAside(`data.${name}`, whole);
    section.set(mended);
    sections.set(name, section);
  }
  const shown = (name: SectionName) =>
    texts(name).told(withSecret(name, sections.get(name)!.get() as never, secrets));
  // In the order of the defaults, which is the order in which pages and backups have always had it.
  const all = (read: (name: SectionName) => unknown) =>
    Object.fromEntries(names.map(name => [name, read(name)])) as unknown as AppData;
  current = all(shown);

  function updateAll(given: Partial<AppData>): OperationResult {
    const { giftChallenges } = given;
    const changes = giftChallenges ? { ...given, giftChallenges: withSafePictures(giftChallenges) } : given;
    const changed = (Object.keys(changes) as SectionName[]).filter(name => sections.has(name));
    for (const name of changed) {
      const fault = check(name, changes[name], current[name]);
      if (fault !== null) return { ok: false, message: fault };
    }
    const old = changed.map(name => [name, sections.get(name)!.get(), current[name]] as const);
    const set = (name: SectionName, stored: unknown, whole: unknown) => {
      sections.get(name)!.set(stored);
      storeSecret(name, whole as never, secrets);
    };
    try {
      for (const [name, stored] of old) {
        // Or one save on an evening in another language would leave all that stands beside the change in it for good.
        const kept = texts(name).kept(changes[name], stored);
        set(name, withoutSecret(name, kept as never), changes[name]);
      }
      store.flush(true);
    } catch (error) {
      log.error('The setup could not be saved', error);
      for (const [name, stored, whole] of old) set(name, stored, whole);
      return {
        ok: false,
        message: translate('הנתונים לא נשמרים בדיסק. בדוק שיש בו מקום פנוי.'),
        later: true,
      };
    }
    take(changes, changed);
    return { ok: true };
  }

  function take(changes: Partial<AppData>, changed: readonly SectionName[]): void {
    current = { ...current, ...changes };
    publish(current);
    tellAll(log, 'A change of the setup was not taken up everywhere', listeners, new Set(changed));
  }

  return {
    get current() {
      return current;
    },
    get stored() {
      return all(name => sections.get(name)!.get());
    },
    updateAll,
    restore: changes =>
      updateAll(
        Object.fromEntries(
          Object.entries(changes).map(([name, value]) => [name, texts(name as SectionName).told(value)]),
        ),
      ),
    update: (section, value) => updateAll({ [section]: value }),
    followLanguage() {
      const told = names.map(name => [name, shown(name)] as const);
      const changed = told.filter(([name, value]) => JSON.stringify(value) !== JSON.stringify(current[name]));
      if (changed.length)
        take(
          Object.fromEntries(changed),
          changed.map(([name]) => name),
        );
    },
    onChange: listener => {
      listeners.push(listener);
    },
  };
}
