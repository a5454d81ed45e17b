import type { ComponentType } from 'react';
import { Card } from '@/core/kit/Card';
import type { LiveClient } from '@/core/live/liveClient';
import { translate } from '@/core/model/text/translate';

/** `import/ImportCard.tsx` exports as its default what stands inside the card. */
const [content] = Object.values(
  import.meta.glob<{ default: ComponentType<{ client: LiveClient }> }>('./import/ImportCard.tsx', {
    eager: true,
  }),
);

/** Other pages lead here by the card's id. */
export function ImportSection({ client }: { client: LiveClient }) {
  if (!content) return null;
  const ImportCard = content.default;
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
