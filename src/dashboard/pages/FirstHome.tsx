/*
 * Shows the overlay's address for both orientations and a button that sends a simulated gift
 * through the host's api. Nothing is kept in state here: copying and sending each await their
 * outcome and report it in a toast.
 */
import { api, overlayUrl } from '@/core/api';
import { Button } from '@/core/kit/Button';
import { Card } from '@/core/kit/Card';
import { CopyField } from '@/core/kit/CopyField';
import { copyText } from '@/core/kit/copyText';
import { PageHeader } from '@/core/kit/PageHeader';
import { toast } from '@/core/kit/toast';
import { translate } from '@/core/translator';

/** What it takes to see the first gift on a stream: the overlay's address, and a gift to try it with. */
export function FirstHome() {
  return (
    <div className="page">
      <PageHeader title={translate('לוח בקרה')} />
      <Card title={translate('מעתיקים את הלינק')}>
        <AddressField orientation="portrait" label={translate('לאורך')} />
        <AddressField orientation="landscape" label={translate('לרוחב')} />
      </Card>
      <Card
        title={translate('שולחים אירוע בדיקה')}
        description={translate('מתנה מדומה מופיעה בלינק כמו באמת, בלי לעלות לשידור.')}
      >
        <div className="row">
          <Button variant="primary" icon="gift" onClick={sendTestGift}>
            {translate('שלח מתנת בדיקה')}
          </Button>
        </div>
      </Card>
    </div>
  );
}

function AddressField({ orientation, label }: { orientation: 'portrait' | 'landscape'; label: string }) {
  const url = overlayUrl(orientation);
  // The outcome of copyText picks the toast, so a refused clipboard ends in advice to copy by
  // hand, not in silence.
  const copy = async () => {
    if (await copyText(url)) toast('הלינק הועתק');
    else toast.error('ההעתקה נכשלה. סמן את הלינק והעתק עם Ctrl+C.');
  };
  return (
    <div className="stack stack-sm">
      <span className="muted small">{label}</span>
      <CopyField url={url} label={label} onCopy={copy} />
    </div>
  );
}

/**
 * Needs nothing from the component, so it stands outside it and keeps one identity across renders.
 * The viewer's name is translated at the press, in whatever language is set by then.
 */
async function sendTestGift() {
  const user = { id: 'test_viewer', name: translate('צופה לבדיקה'), follower: true };
  const answer = await api.simulate({ type: 'gift', user, gift: 'Rose', coins: 1, count: 1 });
  // A refusal arrives as an answer without ok. Its own message goes first, and the general advice
  // about the connection fills in only when there is none.
  if (answer.ok) toast('נשלחה מתנה לבדיקה');
  else toast.error(answer.message ?? 'הבדיקה נכשלה. בדוק את החיבור לאינטרנט ונסה שוב.');
}
