import { Card } from '@/core/kit/Card';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import type { AppSettings } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { saveSetting } from './saveSetting';

/** What others may see of the streamer's actions; the name only on top of the actions themselves. */
export function ActivityCard({ settings }: { settings: AppSettings }) {
  const { shareActivity, activityShowName } = settings;
  return (
    <Card
      title={translate('פעילות בפלטפורמה')}
      description={translate(
        'בלוח הבקרה מופיע מה ש-TAVRO מפעיל עכשיו אצל כל היוצרים. כך נראות שם הפעולות שלך.',
      )}
    >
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
