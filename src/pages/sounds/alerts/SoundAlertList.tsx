/*
 * Shows the alerts it is given as a card with one row for each, or as an empty state that tells
 * how to make the first one. The media library is read once here and handed to every row, so that
 * a row can turn its sound's address into a name. The description is `false` for an empty list, so
 * no count of zero stands above the empty state.
 */
import { Card } from '@/core/kit/Card';
import { EmptyState } from '@/core/kit/EmptyState';
import { useMediaLibrary } from '@/core/media/library';
import type { AutomationRule } from '@/core/model/automations/automations';
import { soundAlertGroup } from '@/core/model/automations/rule';
import { translate } from '@/core/model/text/translate';
import { SoundAlertRow } from './SoundAlertRow';

export function SoundAlertList({ alerts }: { alerts: readonly AutomationRule[] }) {
  const library = useMediaLibrary();
  return (
    <Card
      title={translate('התראות הצליל שלך')}
      description={
        alerts.length > 0 &&
        translate('{0} התראות. כל אחת היא אוטומציה בקבוצה "{1}".', alerts.length, translate(soundAlertGroup))
      }
      footer={
        <a className="small" href="#/automations">
          {translate('להגדרות מתקדמות (צופים מסוימים, המתנה בין הפעלות) עבור לאוטומציות')}
        </a>
      }
    >
      {alerts.length === 0 ? (
        <EmptyState icon="bell" title={translate('עוד אין התראות צליל')}>
          {translate('בחר אירוע וצליל מימין, ובכל פעם שזה יקרה בשידור הצליל יתנגן.')}
        </EmptyState>
      ) : (
        <ul>
          {alerts.map(rule => (
            <SoundAlertRow key={rule.id} rule={rule} library={library} />
          ))}
        </ul>
      )}
    </Card>
  );
}
