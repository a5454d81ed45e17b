/*
 * Offers two switches for sharing activity, the second of which depends on the first. Both read
 * from the settings prop and save on their own as soon as they are flipped. A notice appears while
 * no service is there to receive the activity, but the switches stay usable, so the choice can be
 * made beforehand.
 */
import { Card } from '@/core/kit/Card';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Notice } from '@/core/kit/Notice';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import type { AppSettings } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { saveSetting } from './saveSetting';

/** What others may see of the streamer's actions; the name only on top of the actions themselves. */
export function ActivityCard({ settings, client }: { settings: AppSettings; client: LiveClient }) {
  // The name switch shows on just when both are true. Turning sharing off passes shareActivity
  // alone to the save, so a stored activityShowName of true appears as off and disabled, and shows
  // again once sharing is back on.
  const { shareActivity, activityShowName } = settings;
  const hasService = useLive(client, state => state.cloud !== null);
  return (
    <Card
      title={translate('פעילות בפלטפורמה')}
      description={translate(
        'בלוח הבקרה מופיע מה ש-TAVRO מפעיל עכשיו אצל כל היוצרים. כך נראות שם הפעולות שלך.',
      )}
    >
      {!hasService && (
        <Notice>{translate('עכשיו לא נשלח כלום: TAVRO לא מחובר לשירות שאוסף את הפעילות.')}</Notice>
      )}
      <SwitchRow
        title={translate('לספור את הפעולות שלי בפעילות הפלטפורמה')}
        description={translate(
          'נשלחים רק סוג הפעולה, שם המתנה והמטבעות. בלי שם הערוץ ובלי שמות הצופים, אלא אם תפעיל את האפשרות הבאה.',
        )}
        checked={shareActivity}
        onChange={on => void saveSetting({ shareActivity: on })}
      />
      <SwitchRow
        title={translate('להציג את שם הערוץ שלי בפעילות הפלטפורמה')}
        description={translate(
          'כשכבוי, השורות שלך מופיעות כ״יוצר TAVRO״ והצופים כ״צופה״. כשדולק, מופיעים שם הערוץ שלך וכינויי הצופים כמו שהם נראים בשידור.',
        )}
        checked={shareActivity && activityShowName}
        onChange={on => void saveSetting({ activityShowName: on })}
        disabled={!shareActivity}
      />
    </Card>
  );
}
