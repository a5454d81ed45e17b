import { toast } from '@/core/kit/windows/toast';
import { type AppData, activeProfile } from '@/core/model/data/appData';
import type { Presence } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import { parseLinkKey } from '@/core/model/widgets/widgetLinks';

/** Says where the settings of a link show: the widget on the studio's overlay keeps its own. */
export function tellLinkSaved(linkKey: string, presence: Presence, data: AppData): void {
  if ((presence.links[linkKey] ?? 0) > 0) {
    toast(translate('ההגדרות נשמרו. הלינק בשידור מתעדכן מיד'));
  } else if (hasTwinInStudio(linkKey, data)) {
    toast(translate('ההגדרות נשמרו ללינק הזה בלבד. לרכיב שבסטודיו יש הגדרות משלו'), {
      action: {
        label: translate('לסטודיו'),
        run: () => {
          location.hash = '#/studio';
        },
      },
    });
  } else {
    toast(translate('ההגדרות נשמרו, ויופיעו כשהלינק ייפתח בתוכנת השידור'));
  }
}

/** Whether the overlay in use shows what the link shows. */
function hasTwinInStudio(linkKey: string, data: AppData): boolean {
  const target = parseLinkKey(linkKey);
  if (!target) return false;
  const fixed = Object.entries(target.fixed);
  const widgets = activeProfile(data)?.widgets ?? [];
  return widgets.some(
    ({ kind, visible, settings }) =>
      visible && kind === target.kind && fixed.every(([key, value]) => settings[key] === value),
  );
}
