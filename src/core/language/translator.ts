import { createElement, Fragment, type ReactNode } from 'react';
import { browserStore } from '../browser/storage';
import { hostFetch } from '../host/hostFetch';
import { type Language, languages, resolveLanguage } from '../model/text/languages';
import {
  currentLanguage,
  setDictionary,
  splitTemplate,
  type TextValue,
  templateOf,
  translate,
} from '../model/text/translate';
import { loadDictionary } from './dictionaries';
import { setPageLanguage } from './pageLanguage';

// ---- Texts ----------------------------------------------------------------------------------------

/** Like `translate`, for sentences with an element in them: the translation decides where it stands. */
export function translateRich(source: string, ...values: ReactNode[]): ReactNode {
  if (values.every(isPlain)) return translate(source, ...values);
  const pieces = splitTemplate(templateOf(source)).map((piece, position) =>
    typeof piece === 'number' ? createElement(Fragment, { key: position }, values[piece]) : piece,
  );
  return createElement(Fragment, null, ...pieces);
}

const isPlain = (value: ReactNode): value is TextValue =>
  value === null || ['string', 'number', 'boolean', 'undefined'].includes(typeof value);

// ---- The page's language --------------------------------------------------------------------------

const storageKey = 'tavro.language';

const storedChoice = () => browserStore.read(storageKey);

/** Puts a language in force, by default the one chosen on this page. Await it before anything renders. */
export async function loadLanguage(code: string | null = storedChoice()): Promise<void> {
  const language = resolveLanguage(code);
  setDictionary(language.code, await loadDictionary(language.code));
  setPageLanguage(language);
}

/**
 * The start of a dashboard. Only a choice made here is told to the host, which makes the overlays follow:
 * opening the dashboard in a second browser must not turn what is on air to another language.
 */
export async function loadDashboardLanguage(): Promise<void> {
  const chosen = languages.find(language => language.code === storedChoice());
  await loadLanguage(chosen?.code ?? (await hostLanguage()));
  if (chosen) void reportLanguage();
}

/** The start of an overlay: it speaks the host's language, and Hebrew when the host says nothing. */
export async function loadOverlayLanguage(): Promise<void> {
  await loadLanguage(await hostLanguage());
}

async function hostLanguage(): Promise<string> {
  try {
    const response = await hostFetch('/api/language');
    const { code } = await response.json();
    return response.ok && typeof code === 'string' ? code : 'he';
  } catch {
    return 'he';
  }
}

/** Tells the host which language the dashboard speaks. Never fails: a host that is away hears it next time. */
export async function reportLanguage(code: string = currentLanguage().code): Promise<Response | undefined> {
  try {
    return await hostFetch('/api/language', {
      method: 'PUT',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ code }),
    });
  } catch {
    return undefined;
  }
}

/** The page loads anew, because default records and tables were built in the language it started with. */
export function switchLanguage(code: string): void {
  const language: Language = resolveLanguage(code);
  browserStore.write(storageKey, language.code);
  void reportLanguage(language.code).then(() => location.reload());
}
