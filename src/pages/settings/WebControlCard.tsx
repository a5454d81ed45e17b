/*
 * Shows a switch for controlling the dashboard from the web, with the state of the connection as
 * its description. The switch follows the saved permission, while the description follows the live
 * relay state, so the two can differ for a while after a change.
 */
import { Card } from '@/core/kit/Card';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import type { RelayStatus } from '@/core/model/live/live';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { saveSetting } from './saveSetting';

interface WebControlCardProps {
  client: LiveClient;
  /**
   * Whether control from the web is permitted; flipping the switch saves it as webControl.
   */
  allowed: boolean;
}

/**
 * Kept untranslated, because a constant of the module is evaluated once; translation happens on
 * render. The {0} is filled with the address there.
 */
const stateTexts: Record<RelayStatus['state'], string> = {
  off: 'כבוי: האתר יראה שטאברו לא זמין במחשב הזה.',
  'logged-out': 'כדי לשלוט מהאתר, התחבר לחשבון במסך החשבון.',
  connecting: 'מתחבר לשרת של טאברו...',
  online: 'פעיל: אפשר לפתוח עכשיו את {0} מכל דפדפן, עם החשבון שלך.',
  replaced: 'מחשב אחר שמחובר לאותו חשבון מחובר עכשיו לאתר. ננסה שוב בעוד כמה דקות.',
  ended: 'ההתחברות לחשבון הסתיימה. התחבר שוב במסך החשבון.',
};

/** Whether this dashboard may be used from the maker's web service; only where there is one. */
export function WebControlCard({ client, allowed }: WebControlCardProps) {
  const relay = useLive(client, state => state.relay);
  // Without a relay there is nothing to control from, so the card is left out altogether.
  if (!relay) return null;
  const address = isolateLtr(relay.address);
  // A newer host may know states that this page doesn't.
  const text = stateTexts[relay.state || (allowed ? 'connecting' : 'off')];

  // An empty state falls back on the permission: allowed reads as connecting, otherwise as off. A
  // state without a text leaves the description undefined, and the switch still works.
  return (
    <Card
      title={translate('שליטה מהאתר')}
      description={translate(
        'הדשבורד הזה נפתח גם מכל דפדפן, בכתובת {0}. טאברו במחשב פותח חיבור יוצא ומוצפן לשרת שלנו, כך שלא נפתחת שום כניסה למחשב מבחוץ.',
        address,
      )}
    >
      <SwitchRow
        title={translate('לאפשר שליטה מהאתר')}
        description={text && translate(text, address)}
        checked={allowed}
        onChange={on => void saveSetting({ webControl: on })}
      />
      <p className="dim small">
        {translate(
          'מה שקורא קבצים מהמחשב לפי נתיב, פותח תיקיות או תוכנות, או מציג מפתחות, עובד רק באפליקציה עצמה.',
        )}
      </p>
    </Card>
  );
}
