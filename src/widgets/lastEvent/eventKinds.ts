/*
 * Holds the usual label and colour for each kind of event, which both the widget and its settings
 * panel read through lastEventKind.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';

interface LastEventKind {
  label: string;
  color: string;
}

/**
 * Looked up with `Object.hasOwn`, so that a stored kind such as 'constructor' gets the general
 * label and not something inherited from Object. New kinds also need a case in rules.ts and an
 * entry in the panel.
 */
const kinds = translatedOnce(
  (): Record<string, LastEventKind> => ({
    follow: { label: translate('עוקב אחרון'), color: '#3aa0ff' },
    like: { label: translate('לייק אחרון'), color: '#ff3d2e' },
    share: { label: translate('שיתוף אחרון'), color: '#ffc233' },
    join: { label: translate('כניסה אחרונה'), color: '#2ee6a0' },
    gift: { label: translate('מתנה אחרונה'), color: '#ff4fa3' },
    subscribe: { label: translate('מנוי אחרון'), color: '#a88bff' },
    donation: { label: translate('תרומה אחרונה'), color: '#2ee6a0' },
    topgifter: { label: translate('התומך הגדול'), color: '#ffcb45' },
  }),
);

/** What the widget says and how it is coloured, as long as the streamer hasn't chosen otherwise. */
export const lastEventKind = (kind: string): LastEventKind =>
  Object.hasOwn(kinds(), kind) ? kinds()[kind]! : { label: translate('אחרון'), color: '#ff3d2e' };
