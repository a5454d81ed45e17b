/*
 * Runs made-up voices through groupVoices and optionText together, so one expected table covers
 * grouping, order and names.
 */
import { expect, test } from 'vitest';
import { groupVoices, optionText } from './voices';

const voice = (name: string, lang: string, localService = true) =>
  ({ name, lang, localService, default: false, voiceURI: name }) as SpeechSynthesisVoice;

test('lists voices by language, the one of now first, under names that can be read', () => {
  const groups = groupVoices([
    voice('Google Deutsch', 'de-DE', false),
    voice('Microsoft Zira - English (United States)', 'en-US'),
    voice('Microsoft Avri Online (Natural) - Hebrew (Israel)', 'he-IL', false),
    voice('Microsoft Asaf - Hebrew (Israel)', 'iw_IL'),
  ]);
  // The tags he-IL and iw_IL land in one group, where Asaf leads because that voice is local.
  // English comes second, before German.
  expect(groups.map(({ label, voices }) => [label, ...voices.map(optionText)])).toEqual([
    ['עברית', 'Asaf · ישראל', 'Avri · ישראל · דרך האינטרנט'],
    ['אנגלית', 'Zira · ארצות הברית'],
    ['גרמנית', 'Deutsch · גרמניה · דרך האינטרנט'],
  ]);
});
