import { api } from '@/core/api';
import { Button } from '@/core/kit/Button';
import { Card } from '@/core/kit/Card';
import { ResetStreamButton } from '@/core/kit/ResetStreamButton';
import { toast } from '@/core/kit/toast';
import { translate } from '@/core/translator';

async function openFolder(): Promise<void> {
  const { ok } = await api.openDataFolder();
  if (!ok) toast.error('לא הצלחנו לפתוח את התיקייה. זה זמין רק באפליקציה במחשב.');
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
