/*
 * Switches the deck on and off and shows how far the connection has come. `usePairing` supplies
 * the state of the door, `statusOf` turns it into the pill, and `OpenDeck` picks the matching
 * content, down to the code itself when everything is ready. The switch isn't kept here:
 * `switchDeck` is called, and the new value arrives as the `enabled` prop.
 */
import { memo, useState } from 'react';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { Switch } from '@/core/kit/controls/Switch';
import { Icon } from '@/core/kit/drawings/Icon';
import { Notice } from '@/core/kit/Notice';
import { type StatusKind, StatusPill } from '@/core/kit/StatusPill';
import { translate } from '@/core/model/text/translate';
import { switchDeck } from '../deckCommands';
import { PairingBody } from './PairingBody';
import { type PairingInfo, usePairing } from './usePairing';

/** Lets a phone in: the switch of the deck, and the code that the phone scans. */
export const PairingCard = memo(function PairingCard({ enabled }: { enabled: boolean }) {
  const { info, down, renew } = usePairing(enabled);
  // Blocks the switch and marks the button as busy while a command runs, so that a second click
  // doesn't send an opposite one in between.
  const [busy, setBusy] = useState(false);
  const toggle = async (on: boolean) => {
    setBusy(true);
    await switchDeck(on);
    setBusy(false);
  };
  const [kind, text] = statusOf(enabled, down, info);

  return (
    <Card
      title={translate('חיבור האייפד')}
      description={translate('מפעילים, סורקים את הקוד עם המצלמה של האייפד, ומוסיפים למסך הבית. זה הכל.')}
      actions={
        <>
          <StatusPill kind={kind}>{text}</StatusPill>
          <Switch
            label={translate('הפעל את הסטרים דק')}
            checked={enabled}
            disabled={busy}
            onChange={on => void toggle(on)}
          />
        </>
      }
    >
      {enabled ? (
        <OpenDeck info={info} down={down} renew={renew} />
      ) : (
        <div className="deck-off">
          <Icon name="phone" size={28} />
          <strong>{translate('הסטרים דק כבוי')}</strong>
          <p className="muted">
            {translate('כשהוא כבוי אף מכשיר ברשת לא יכול להפעיל דבר. הפעל אותו כדי לקבל קוד לסריקה.')}
          </p>
          <Button variant="primary" icon="zap" busy={busy} onClick={() => void toggle(true)}>
            {translate('הפעל')}
          </Button>
        </div>
      )}
    </Card>
  );
});

/**
 * The order counts, because `usePairing` keeps its last `info`. A deck that is off reads as off
 * even if an old error is still there, and a failed request wins over an earlier answer that said
 * open.
 */
function statusOf(enabled: boolean, down: boolean, info: PairingInfo | null): [StatusKind, string] {
  if (!enabled) return ['idle', translate('כבוי')];
  if (down || info?.error) return ['err', translate('תקלה')];
  // No answer yet and a door that isn't open read the same, as both are usual just after the
  // switch; later requests settle it.
  return info?.open ? ['ok', translate('מוכן לחיבור')] : ['busy', translate('נפתח…')];
}

interface OpenDeckProps {
  info: PairingInfo | null;
  down: boolean;
  renew: () => Promise<boolean>;
}

function OpenDeck({ info, down, renew }: OpenDeckProps) {
  // Tested before `info`, which may still hold the links of an earlier answer when the last
  // request failed.
  if (down) return <Notice kind="err">{translate('האפליקציה לא עונה. ודא ש-TAVRO פתוח ונסה שוב.')}</Notice>;
  if (!info) return <p className="muted">{translate('טוען…')}</p>;
  if (info.error)
    return (
      <Notice kind="err">
        {translate(
          'לא הצלחנו לפתוח את החיבור לרשת: {0}. סגור את התוכנה שתופסת את הפורט, או הפעל מחדש את TAVRO.',
          info.error,
        )}
      </Notice>
    );
  // Needs no reload: `usePairing` keeps asking, and the code appears once an answer brings a link.
  if (info.urls.length === 0)
    return (
      <Notice kind="warn">
        {translate('המחשב לא מחובר לרשת כרגע. חבר אותו לאותו Wi-Fi של האייפד, והקוד יופיע כאן.')}
      </Notice>
    );
  // Any of the notices above unmounts this body, so the chosen address starts again at the first
  // one afterwards.
  return <PairingBody info={info} renew={renew} />;
}
