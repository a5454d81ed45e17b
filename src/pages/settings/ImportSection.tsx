/*
 * Wraps the TikFinity import in a wide settings card with a heading and passes the live client
 * through, leaving the steps of the import to the inner card.
 */
import { Card } from '@/core/kit/Card';
import type { LiveClient } from '@/core/live/liveClient';
import { translate } from '@/core/model/text/translate';
import ImportCard from './import/ImportCard';

/** Other pages lead here by the card's id. */
export function ImportSection({ client }: { client: LiveClient }) {
  return (
    <Card
      id="import"
      className="settings-wide"
      title={translate('ייבוא מ-TikFinity')}
      description={translate('מעביר את כניסות ה-VIP, האוטומציות והסרטונים שהגדרת ב-TikFinity.')}
    >
      <ImportCard client={client} />
    </Card>
  );
}
