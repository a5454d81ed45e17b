import { useState } from 'react';
import { api } from '@/core/api';
import { Button } from '@/core/kit/Button';
import { Card } from '@/core/kit/Card';
import { confirm } from '@/core/kit/confirm';
import { toast } from '@/core/kit/toast';
import { translate } from '@/core/translator';

async function openFolder(): Promise<void> {
  const { ok } = await api.openDataFolder();
  if (!ok) toast.error('לא הצלחנו לפתוח את התיקייה. זה זמין רק באפליקציה במחשב.');
}

export function DataCard() {
  const [resetting, setResetting] = useState(false);

  const reset = async () => {
    const sure = await confirm({
      title: translate('להתחיל את השידור הנוכחי מאפס?'),
      body: translate(
        'המספרים, טבלאות המובילים והגרף של השידור הנוכחי יתחילו מאפס. מה שנאסף עד עכשיו נשמר בשידורים הקודמים, והנקודות של הצופים לא נפגעות.',
      ),
      confirmLabel: translate('התחל מאפס'),
      danger: true,
    });
    if (!sure) return;
    setResetting(true);
    const { ok } = await api.resetSession();
    setResetting(false);
    if (ok) toast('השידור הנוכחי מתחיל מאפס');
    else toast.error('האיפוס נכשל. נסה שוב.');
  };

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
        <Button variant="danger" icon="refresh" busy={resetting} onClick={() => void reset()}>
          {translate('התחל את השידור הנוכחי מאפס')}
        </Button>
      </div>
    </Card>
  );
}
