import { translate, translatedOnce } from '@/core/model/text/translate';

/** The accent colours offered for a profile. */
export const accentPalette = translatedOnce(() => [
  { color: '#ff2d55', name: translate('אדום שידור') },
  { color: '#ff7a1a', name: translate('כתום') },
  { color: '#ffc233', name: translate('זהב') },
  { color: '#2ed47a', name: translate('ירוק') },
  { color: '#22c3e6', name: translate('תכלת') },
  { color: '#3b82f6', name: translate('כחול') },
  { color: '#8b5cf6', name: translate('סגול') },
  { color: '#ec4899', name: translate('ורוד') },
]);
