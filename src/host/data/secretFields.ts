import type { AppData } from '@/core/model/data/appData';
import { secretFields } from '@/core/model/data/secretFields';
import type { Secrets } from '../contract';

const nameOf = (section: string, field: string) => `${section}.${field}`;

function replaceSecrets<S extends keyof AppData>(
  section: S,
  value: AppData[S],
  replacement: (old: string, name: string) => string,
): AppData[S] {
  const field = secretFields[section];
  if (!field || typeof value !== 'object' || value === null) return value;
  const old = String((value as Record<string, unknown>)[field] ?? '');
  // The field keeps its place: pages compare what they sent with what comes back, letter by letter.
  return { ...value, [field]: replacement(old, nameOf(section, field)) };
}

export const withoutSecret = <S extends keyof AppData>(section: S, value: AppData[S]): AppData[S] =>
  replaceSecrets(section, value, () => '');

export const withSecret = <S extends keyof AppData>(
  section: S,
  value: AppData[S],
  secrets: Secrets,
): AppData[S] => replaceSecrets(section, value, (_old, name) => secrets.get(name));

/**
 * For values from where secrets can't be seen: a blank there means "unchanged". But a password that was typed for one
 * address isn't for whoever answers at another.
 */
export function keepingSecret<S extends keyof AppData>(
  section: S,
  value: AppData[S],
  { current, secrets }: { current: AppData; secrets: Secrets },
): AppData[S] {
  const isElsewhere = section === 'obs' && (value as AppData['obs'] | null)?.url !== current.obs.url;
  return replaceSecrets(section, value, (old, name) => old || (isElsewhere ? '' : secrets.get(name)));
}

export function storeSecret<S extends keyof AppData>(section: S, value: AppData[S], secrets: Secrets): void {
  replaceSecrets(section, value, (old, name) => {
    if (old !== secrets.get(name)) secrets.set(name, old);
    return old;
  });
}

/** For programs and pages that aren't the dashboard: the addresses that automations call often carry a key. */
export function forOutsiders(data: AppData): AppData {
  const automations = data.automations.map(rule => ({
    ...rule,
    actions: rule.actions.map(action => (action.type === 'webhook' ? { ...action, url: '' } : action)),
  }));
  return { ...allWithoutSecrets(data), automations };
}

function allWithoutSecrets(data: AppData): AppData {
  const blank: Partial<AppData> = {};
  for (const section of Object.keys(secretFields) as (keyof AppData)[]) {
    Object.assign(blank, { [section]: withoutSecret(section, data[section]) });
  }
  return { ...data, ...blank };
}
