/*
 * Sends the event and its viewer to a web address by the method that the step names. Saving asks
 * for http or https at its start, while the sentence shows just the host.
 */
import { translate } from '../../text/translate';
import { fillAddress } from './fillAddress';
import type { StepKind } from './stepKind';
import { isolateNoWrap, webhookHostLabel } from './words';

export const webhook: StepKind = {
  info: () => ({
    icon: 'globe',
    name: 'Webhook',
    hint: translate('שליחה לתוכנה אחרת, כמו FiveM'),
    plural: translate('שליחות'),
  }),
  problem: ({ url }) => {
    if (!url.trim()) return ['url', translate('כתוב את הכתובת שאליה לשלוח')];
    return /^https?:\/\//i.test(url.trim())
      ? null
      : ['url', translate('הכתובת צריכה להתחיל ב-http:// או https://')];
  },
  summary: ({ url }) =>
    url ? translate('Webhook ל-{0}', isolateNoWrap(webhookHostLabel(url))) : translate('Webhook (בלי כתובת)'),
  play: ({ url, method }, { event, viewer, subject, parameters }) => ({
    what: 'webhook',
    url: fillAddress(url, subject, parameters),
    method,
    event,
    viewer,
  }),
};
