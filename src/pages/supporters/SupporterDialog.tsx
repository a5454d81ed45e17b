/*
 * A dialog for one supporter: it adds or takes off coins, or removes the viewer altogether. Both
 * actions call the host, hand the result to tellSaved and share the same last step, which reloads
 * the parent's list and closes. Only the removal asks first, because it deletes the viewer
 * together with their points.
 */
import { useState } from 'react';
import { AmountField } from '@/core/forms/AmountField';
import { tellSaved } from '@/core/forms/tellSaved';
import { api, hostImageUrl } from '@/core/host/api';
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { Icon } from '@/core/kit/drawings/Icon';
import { ViewerName } from '@/core/kit/ViewerName';
import { confirm } from '@/core/kit/windows/confirm';
import { Dialog } from '@/core/kit/windows/Dialog';
import { translateRich } from '@/core/language/translator';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { dayLabel } from '@/core/model/text/timeText';
import { translate } from '@/core/model/text/translate';
import type { ViewerRecord } from '@/core/model/viewers/viewers';

interface SupporterDialogProps {
  /**
   * The record as it was when the dialog was opened; the page does not replace it when its list
   * reloads.
   */
  v: ViewerRecord;
  onClose: () => void;
  onChanged: () => void;
}

export function SupporterDialog({ v, onClose, onChanged }: SupporterDialogProps) {
  // The signed change and not the new total. At 0 there is nothing to send, and the update button
  // is disabled.
  const [delta, setDelta] = useState(0);
  const [busy, setBusy] = useState(false);
  // The parent reloads first and then closes the dialog, so the list behind it is already being
  // refreshed.
  const whenDone = () => {
    onChanged();
    onClose();
  };

  const update = async () => {
    // The zero check repeats the button's disabled state, so that update holds to the rule by
    // itself.
    if (busy || delta === 0) return;
    setBusy(true);
    // Sends the difference and not a total worked out from v.coins, which may be out of date if
    // gifts came in since the dialog opened.
    const result = await api.adjustCoins(v.id, delta);
    setBusy(false);
    // The message names the coins that really went. With 300 coins and a change of -500, the
    // smaller of 500 and 300 is shown, so it says 300; with -200 it says 200.
    tellSaved(result, {
      done:
        delta > 0
          ? translate('נוספו {0} מטבעות', formatHe(delta))
          : // Nobody falls below 0.
            translate('הורדו {0} מטבעות', formatHe(Math.min(-delta, v.coins))),
      failure: translate('העדכון נכשל. נסה שוב.'),
      whenDone,
    });
  };
  // Nothing is sent until the question is answered with yes. On a refusal the dialog stays open,
  // with the typed change still in the field.
  const remove = async () => {
    // The name may run in the other direction than the sentence around it; isolating it keeps the
    // question mark and the other words in their places.
    const sure = await confirm({
      title: translate('להסיר את {0} מהטבלה?', isolateText(v.name)),
      body: translate('הצופה יימחק מרשימת הצופים, כולל הנקודות שלו.'),
      confirmLabel: translate('הסר'),
      danger: true,
    });
    if (!sure) return;
    tellSaved(await api.removeViewer(v.id), {
      done: translate('הצופה הוסר'),
      failure: translate('ההסרה נכשלה. נסה שוב.'),
      whenDone,
    });
  };

  // The picture address is converted only when there is one, so a viewer without a picture passes
  // the empty value on to Avatar. The id is encoded before it goes into the profile link, so that
  // no character in it can change the address. The typed amount is rounded to whole coins: 2.5
  // becomes 3, while 0.4 becomes 0 and leaves the update button disabled.
  return (
    <Dialog
      title={translate('ניהול תומך')}
      onClose={onClose}
      footer={close => (
        <>
          <Button variant="danger" icon="trash" onClick={() => void remove()}>
            {translate('הסר מהטבלה')}
          </Button>
          <span className="grow" />
          <Button variant="ghost" onClick={close}>
            {translate('סגור')}
          </Button>
          <Button variant="primary" disabled={delta === 0} busy={busy} onClick={() => void update()}>
            {translate('עדכן')}
          </Button>
        </>
      )}
    >
      <div className="stack">
        <div className="supporters-top">
          <Avatar src={v.avatar && hostImageUrl(v.avatar)} name={v.name} size={56} />
          <span className="supporters-who">
            <ViewerName name={v.name} />
            <span className="dim small ltr cut">@{v.id}</span>
            <span className="muted small">{translate('מתנה אחרונה: {0}', dayLabel(v.lastSeen))}</span>
          </span>
          <a
            className={buttonClass('secondary', 'sm')}
            href={`https://www.tiktok.com/@${encodeURIComponent(v.id)}`}
            target="_blank"
            rel="noreferrer"
          >
            <Icon name="external" size={16} />
            {translate('פרופיל ב-TikTok')}
          </a>
        </div>
        <p>{translateRich('סה״כ מטבעות: {0}', <strong className="tabular">{formatHe(v.coins)}</strong>)}</p>
        <AmountField
          label={translate('הוספה או הורדה של מטבעות')}
          hint={translate('מספר חיובי מוסיף, שלילי מוריד')}
          name={translate('שינוי במטבעות')}
          min={-1_000_000_000}
          max={1_000_000_000}
          value={delta}
          onChange={next => setDelta(Math.round(next))}
        />
      </div>
    </Dialog>
  );
}
