/*
 * Draws a button for each entry of homeTestEvents and sends the chosen one through the sender it
 * is given. It keeps no state of its own: which button is busy follows from tests.sending, and the
 * page holds that.
 */
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import { homeTestEvents } from './homeTestEvents';
import type { TestSender } from './sendTestEvent';
import './quickTests.css';

interface QuickTestCardProps {
  tests: TestSender;
  /**
   * While false, the test buttons are all disabled.
   */
  online: boolean;
  /** A full-screen overlay shows what the tests set off. */
  overlayOpen: boolean;
}

export function QuickTestCard({ tests, online, overlayOpen }: QuickTestCardProps) {
  // Busy is matched by key, so a running test marks its own button and doesn't disable the others.
  // A closed overlay disables nothing either: it only adds the line saying that alerts won't show
  // anywhere.
  return (
    <Card
      title={translate('בדיקה מהירה')}
      description={translate('שולח אירוע מ״צופה לבדיקה״. הלינקים מגיבים בדיוק כמו בשידור.')}
    >
      <div className="home-tests">
        {homeTestEvents.map(test => (
          <Button
            key={test.key}
            size="sm"
            icon={test.icon}
            busy={tests.sending === test.key}
            disabled={!online}
            onClick={() => void tests.send(test)}
          >
            {translate(test.label)}
          </Button>
        ))}
      </div>
      <p className="dim small">
        {!overlayOpen && (
          <strong className="home-tests-unseen">
            {translate('הלינקים לא פתוחים עכשיו, אז ההתראות לא יופיעו בשום מקום.')}{' '}
          </strong>
        )}
        {translateRich(
          'אירועי בדיקה נספרים בסטטיסטיקה של השידור. לבדיקה מדויקת יותר, עם צופה ותפקידים לבחירה: {0}.',
          <a key="simulator" href="#/simulator">
            {translate('הסימולטור')}
          </a>,
        )}
        {` ${translate('בזמן שידור צופה הבדיקה יורד מהטבלאות ומהמשחקים אחרי חצי דקה.')}`}
      </p>
    </Card>
  );
}
