/*
 * Tells where the data is kept and gives two actions on it: opening its folder through the host,
 * and the shared button for resetting the stream.
 */
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { ResetStreamButton } from '@/core/kit/ResetStreamButton';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

async function openFolder(): Promise<void> {
  // Success needs no message, as the folder itself appears. A refusal is reported with a toast.
  const { ok } = await api.openDataFolder();
  if (!ok) toast.error(translate('לא הצלחנו לפתוח את התיקייה. זה זמין רק באפליקציה במחשב.'));
}

export function DataCard() {
  return (
    <Card
      title={translate('הנתונים שלך')}
      description={translate(
        'ההגדרות, הצופים, ההיסטוריה והקבצים נשמרים רק במחשב שלך, ונשארים גם אחרי עדכון.',
      )}
    >
      <div className="row">
        <Button icon="folder" onClick={() => void openFolder()}>
          {translate('פתח את תיקיית הנתונים')}
        </Button>
        <ResetStreamButton variant="danger" />
      </div>
    </Card>
  );
}
