/*
 * Gives each settings group its label, with the subathon text for whatever is neither 'tts' nor
 * 'points'.
 */
import type { ImportSettingsGroup } from '@/core/model/service/tikfinityImport';
import { translate } from '@/core/model/text/translate';

export function importSettingsLabel(group: ImportSettingsGroup): string {
  if (group === 'tts') return translate('הגדרות הקראת הצ׳אט (TTS)');
  return group === 'points' ? translate('הגדרות הנקודות') : translate('הגדרות טיימר הסאבאתון');
}
