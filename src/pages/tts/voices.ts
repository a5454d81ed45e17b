/*
 * Turns the browser's speech voices into a list to choose from, grouped by language and named in
 * the language of the interface. useVoices reads the voices and reads them again when the browser
 * reports a change. groupVoices then sorts them under one key for each language, and optionText
 * writes the line for a single voice.
 */
import { useEffect, useState } from 'react';
import { currentLanguage, translate } from '@/core/model/text/translate';

export interface VoiceGroup {
  lang: string;
  /** The language's name. */
  label: string;
  voices: SpeechSynthesisVoice[];
}

const longestWaitMs = 2500;

/** The voices of this computer. Browsers find them only after a while. */
export function useVoices(): { voices: SpeechSynthesisVoice[]; loaded: boolean } {
  const [found, setFound] = useState({ voices: [] as SpeechSynthesisVoice[], loaded: false });
  useEffect(() => {
    const synthesis = window.speechSynthesis as SpeechSynthesis | undefined;
    if (!synthesis) return;
    const read = () => {
      const voices = synthesis.getVoices();
      // Once loaded is true it stays so, even if a later reading comes back empty.
      setFound(known => ({ voices, loaded: known.loaded || voices.length > 0 }));
    };
    read();
    synthesis.addEventListener('voiceschanged', read);
    // With no voices at all no reading would set loaded, so after 2500 ms the wait ends anyway.
    const timer = setTimeout(() => setFound(known => ({ ...known, loaded: true })), longestWaitMs);
    return () => {
      synthesis.removeEventListener('voiceschanged', read);
      clearTimeout(timer);
    };
  }, []);
  return found;
}

function keyOf({ lang }: SpeechSynthesisVoice): string {
  // Tags come as "he-IL" or "iw_IL"; both give "he", as iw is the older code for Hebrew.
  const key = (lang.split(/[-_]/)[0] ?? '').toLowerCase();
  return key === 'iw' ? 'he' : key;
}

function displayName(type: 'language' | 'region', code: string): string {
  try {
    // Intl.DisplayNames throws on a malformed code, and then the bare code serves as the name.
    return new Intl.DisplayNames(currentLanguage().code, { type }).of(code) ?? code;
  } catch {
    return code;
  }
}

export const languageOf = (voice: SpeechSynthesisVoice): string => displayName('language', keyOf(voice));

export function groupVoices(voices: readonly SpeechSynthesisVoice[]): VoiceGroup[] {
  const groups = new Map<string, SpeechSynthesisVoice[]>();
  for (const voice of voices) groups.set(keyOf(voice), [...(groups.get(keyOf(voice)) ?? []), voice]);
  const { code } = currentLanguage();
  // Ranks the current language 1 and English 2. For others indexOf gives -1, so the sum is 0 and
  // they get 3.
  const first = (lang: string) => [code, 'en'].indexOf(lang) + 1 || 3;
  return Array.from(groups, ([lang, list]) => ({
    lang,
    label: displayName('language', lang),
    voices: list.sort(
      (one, other) =>
        Number(other.localService) - Number(one.localService) || one.name.localeCompare(other.name),
    ),
  })).sort((one, other) => first(one.lang) - first(other.lang) || one.label.localeCompare(other.label, code));
}

/** "Microsoft Asaf Online (Natural) - Hebrew (Israel)" is Asaf. */
export const shortName = ({ name }: Pick<SpeechSynthesisVoice, 'name'>): string =>
  name
    .replace(/^(microsoft|google)\s+/i, '')
    .replace(/\s-\s.*$/, '')
    .replace(/\s*online \(natural\)\s*/i, '')
    .trim();

export function optionText(voice: SpeechSynthesisVoice): string {
  // Only a two-letter second part counts as a region: "zh-Hans" shows none.
  const region = voice.lang.split(/[-_]/)[1] ?? '';
  return [
    shortName(voice),
    region.length === 2 && displayName('region', region.toUpperCase()),
    !voice.localService && translate('דרך האינטרנט'),
  ]
    .filter(Boolean)
    .join(' · ');
}
