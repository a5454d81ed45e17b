import { currentLanguage } from '../model/text/translate';

/** What tells a computer without such a voice which language it is given. */
export function ownTag(): string {
  const { code } = currentLanguage();
  return code === 'he' ? 'he-IL' : code;
}

/** Whether a voice reads the language that the program speaks. Some systems still name Hebrew by its old code. */
export function speaksOwnLanguage({ lang }: Pick<SpeechSynthesisVoice, 'lang'>): boolean {
  const { code } = currentLanguage();
  const [spoken = ''] = lang.toLowerCase().split(/[-_]/);
  return (spoken === 'iw' ? 'he' : spoken) === code;
}
