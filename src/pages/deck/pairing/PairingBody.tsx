/*
 * Shows how to bring a phone to the deck: a code to scan, the steps, a choice of network address,
 * and buttons to copy the link, try the deck here or replace the key. One chosen place selects the
 * link, and both the code and the copy button use that link. Replacing the key goes through
 * `renew`, whose new `info` comes back as a prop and redraws the code.
 */
import { useState } from 'react';
import { SelectField } from '@/core/forms/SelectField';
import { MoreOptions } from '@/core/games/MoreOptions';
import { pageOrigin } from '@/core/host/hostFetch';
import { Button } from '@/core/kit/controls/Button';
import { copyText } from '@/core/kit/controls/copyText';
import { confirm } from '@/core/kit/windows/confirm';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import { DeckQrCode } from './DeckQrCode';
import type { PairingInfo } from './usePairing';

interface PairingBodyProps {
  /**
   * `OpenDeck` passes it on just when there is no error and at least one link.
   */
  info: PairingInfo;
  /** Answers whether the key was replaced. */
  renew: () => Promise<boolean>;
}

export function PairingBody({ info, renew }: PairingBodyProps) {
  // `urls` and `addresses` run in parallel: place 1 of one belongs to place 1 of the other, so a
  // single index serves both the options and the link.
  const { urls, addresses, key } = info;
  // Holds the place that was picked, not the one in use. With place 2 picked and the list shrunk
  // to one address, place 0 is used; when three are back, place 2 applies again.
  const [chosen, setChosen] = useState(0);
  // The computer may have left a network since.
  const index = Math.max(0, Math.min(chosen, urls.length - 1));
  // An empty list gives index 0 and so '', not undefined.
  const url = urls[index] ?? '';

  const copy = async () => {
    if (await copyText(url)) toast(translate('הקישור הועתק. שלח אותו לאייפד או הקלד אותו בספארי.'));
    else toast.error(translate('ההעתקה נכשלה'));
  };
  // Uses the origin of the dashboard and not the chosen address, so a deck that opens here doesn't
  // prove that a phone can reach this computer. The key is encoded because a character such as `&`
  // or `+` would change the query.
  const tryHere = () => window.open(`${pageOrigin()}/pad?k=${encodeURIComponent(key)}`, '_blank', 'noopener');
  const replaceKey = async () => {
    const agreed = await confirm({
      title: translate('להחליף את קוד הגישה?'),
      body: translate('כל המכשירים שכבר מחוברים ינותקו, וצריך יהיה לסרוק את הקוד החדש בכל אחד מהם.'),
      confirmLabel: translate('החלף קוד'),
      danger: true,
    });
    // A refusal sends no request. When the request fails, no toast comes from here: `usePairing`
    // then reports `down`, and the card shows its error notice in place of this body.
    if (agreed && (await renew())) toast(translate('קוד הגישה הוחלף. סרוק את הקוד החדש באייפד.'));
  };

  return (
    <div className="deck-pairing">
      <DeckQrCode text={url} />
      <div className="stack">
        <ol className="steps">
          <li>{translate('ודא שהאייפד מחובר לאותו Wi-Fi כמו המחשב.')}</li>
          <li>{translate('פתח את המצלמה באייפד, כוון לקוד ולחץ על הקישור שמופיע.')}</li>
          <li>
            {translate('בספארי לחץ על כפתור השיתוף ובחר "הוסף למסך הבית". מעכשיו הלוח נפתח כמו אפליקציה.')}
          </li>
        </ol>
        <p className="dim small">
          {translate(
            'ברשת Wi-Fi זרה, כמו במלון, חבר את האייפד והמחשב לנקודה החמה של הטלפון שלך: אחרים ברשת יכולים לקרוא את קוד הגישה.',
          )}
        </p>
        {urls.length > 1 && (
          <div className="deck-address">
            <SelectField
              label={translate('כתובת המחשב ברשת')}
              hint={translate('אם הקוד לא נפתח באייפד, נסה כתובת אחרת.')}
              value={String(index)}
              onChange={value => setChosen(Number(value))}
            >
              {addresses.map((address, place) => (
                <option key={address} value={place}>
                  {address}
                </option>
              ))}
            </SelectField>
          </div>
        )}
        <div className="row">
          <Button icon="copy" onClick={() => void copy()}>
            {translate('העתק קישור')}
          </Button>
          <Button icon="external" onClick={tryHere}>
            {translate('פתח במחשב לבדיקה')}
          </Button>
          <Button variant="ghost" icon="refresh" onClick={() => void replaceKey()}>
            {translate('החלף קוד גישה')}
          </Button>
        </div>
        <MoreOptions title={translate('האייפד לא מצליח להתחבר?')}>
          <ul className="deck-help">
            <li>
              {translate('בפעם הראשונה חלונות שואל אם לאפשר ל-TAVRO גישה לרשת. אשר גישה ברשתות פרטיות.')}
            </li>
            <li>
              {translate(
                'אם לא נשאלת: הגדרות חלונות ← רשת ואינטרנט ← הגדר את הרשת כ"פרטית", ואז הפעל מחדש את TAVRO.',
              )}
            </li>
            <li>
              {translate(
                'האייפד והמחשב חייבים להיות באותה רשת. רשת אורחים בנתב לפעמים חוסמת מכשירים זה מזה.',
              )}
            </li>
            <li>{translate('אם החלפת קוד גישה, צריך לסרוק את הקוד החדש ולהוסיף שוב למסך הבית.')}</li>
          </ul>
        </MoreOptions>
      </div>
    </div>
  );
}
