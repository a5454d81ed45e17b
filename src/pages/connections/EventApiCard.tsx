/*
 * Switches a local WebSocket interface on and off, sets its port and shows tools how to connect.
 * Two sources meet here: `data` and its draft hold the settings, while `status` tells how the
 * interface is really doing. The switch and the save bar both go through `apply`, which saves the
 * section with the wanted `enabled`. What the card shows follows the saved settings, so the
 * details open only once the switch has been stored.
 */
import { AmountField } from '@/core/forms/AmountField';
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { Card } from '@/core/kit/Card';
import { Button } from '@/core/kit/controls/Button';
import { CopyField } from '@/core/kit/controls/CopyField';
import { copyText } from '@/core/kit/controls/copyText';
import { Field } from '@/core/kit/controls/Field';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Notice } from '@/core/kit/Notice';
import { StatusPill } from '@/core/kit/StatusPill';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import type { IntegrationsStatus } from '@/core/model/live/live';
import { formatHe } from '@/core/model/text/numbers';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { integrationPill } from './integrationPill';

/** That of the tools' own interface: those that exist already look there. */
const usualPort = 21213;

/**
 * Pairs the event's name as tools receive it with the name shown to the streamer. It is a function
 * to be called while rendering, not a finished list.
 */
const sentEvents = translatedOnce((): [event: string, name: string][] => [
  ['gift', translate('מתנה')],
  ['chat', translate('הודעה')],
  ['like', translate('לייקים')],
  ['follow', translate('עוקב')],
  ['share', translate('שיתוף')],
  ['subscribe', translate('מנוי')],
  ['member', translate('כניסה')],
  ['roomUser', translate('מספר צופים')],
]);

interface EventApiCardProps {
  data: AppData;
  /**
   * How the interface is running, apart from the settings: `enabled` can be true while this says
   * 'connecting' or 'error'.
   */
  status: IntegrationsStatus['eventApi'];
}

export function EventApiCard({ data, status }: EventApiCardProps) {
  const draft = useSectionDraft(data, 'eventApi');
  // The saved values, not the draft's. With 21213 saved and 3000 typed, the address and the
  // example go on showing 21213 until the port is saved.
  const { enabled, port } = data.eventApi;
  const address = `ws://127.0.0.1:${port}`;

  // The switch passes its new state. The save bar passes true, as it is there only while the
  // interface is enabled.
  const apply = (on: boolean) =>
    void draft.save({
      // `enabled` is set on the value being saved, so the switch never leaves an unsaved edit
      // behind.
      normalize: value => ({ ...value, enabled: on }),
      success: on ? translate('מפעיל את ה-Event API…') : translate('ה-Event API כבוי'),
      // Only the host knows whether the port was to blame.
      failure: message => message || translate('פורט לא תקין. בחר מספר בין 1024 ל-65535.'),
    });
  // Copies the address with the saved port. `copyText` answers whether it worked, and that alone
  // chooses the toast.
  const copy = async () => {
    if (await copyText(address)) toast(translate('הכתובת הועתקה'));
    else toast.error(translate('ההעתקה נכשלה'));
  };

  return (
    <Card
      title={
        <>
          {/* untranslated: its name */}
          Event API <span className="badge">{translate('תואם TikFinity')}</span>
        </>
      }
      description={translate(
        'משחקים וכלים שנבנו ל-TikFinity (GameTik, Stream Deck, סקריפטים) מקבלים מ-TAVRO את המתנות, הלייקים וההודעות, בלי שינוי בכלי.',
      )}
      actions={<StatusPill kind={integrationPill[status.status]}>{pillText(status)}</StatusPill>}
      footer={
        enabled && (
          <SaveBar
            draft={draft}
            label={translate('שמור')}
            note={translate('שינוי פורט מפעיל מחדש')}
            onSave={() => apply(true)}
          />
        )
      }
    >
      <SwitchRow
        title={translate('להפעיל את ה-Event API')}
        description={translate('הכלים מתחברים בעצמם לכתובת שמופיעה כאן.')}
        checked={enabled}
        onChange={apply}
      />
      {enabled && (
        <>
          {status.status === 'error' && <Notice kind="err">{translate(status.message)}</Notice>}
          {status.status === 'ok' && <Notice kind="ok">{clientsText(status.clients)}</Notice>}
          <Field
            label={translate('הכתובת לכלים')}
            hint={translate('מדביקים בהגדרות של הכלי (Stream Deck, GameTik או הסקריפט).')}
          >
            <CopyField url={address} label={translate('הכתובת של ה-Event API')} onCopy={() => void copy()} />
          </Field>
          <p className="dim small">
            {translate(
              'כל עוד זה פועל, גם אתר שפתוח בדפדפן במחשב הזה יכול לקרוא את ההודעות והמתנות מהשידור. לשנות הוא לא יכול כלום.',
            )}
          </p>
          <details className="connections-more">
            <summary>{translate('הגדרות מתקדמות')}</summary>
            <AmountField
              id="api-port"
              label={translate('פורט')}
              hint={
                draft.value.port === usualPort ? (
                  translate(
                    'זה הפורט של TikFinity, אז כלים קיימים עובדים בלי שינוי. אם TikFinity פתוח הוא תופס אותו: סגור אותו לפני ההפעלה.',
                  )
                ) : (
                  <>
                    {translate('פורט אחר: עדכן אותו גם בהגדרות של הכלי.')}{' '}
                    <Button size="sm" variant="ghost" onClick={() => draft.edit({ port: usualPort })}>
                      {translate('החזר ל-{0}', String(usualPort))}
                    </Button>
                  </>
                )
              }
              min={1024}
              max={65_535}
              value={draft.value.port}
              onChange={next => draft.edit({ port: Math.round(next) })}
            />
            <div className="stack">
              <strong>{translate('מה נשלח')}</strong>
              <ul className="connections-events">
                {sentEvents().map(([event, name]) => (
                  <li key={event}>
                    {name} <span className="dim ltr">{event}</span>
                  </li>
                ))}
              </ul>
            </div>
            <div className="stack">
              <strong>{translate('דוגמה למפתחים')}</strong>
              <pre dir="ltr">{example(address)}</pre>
            </div>
          </details>
        </>
      )}
    </Card>
  );
}

/**
 * Text for display that is never run here. Only the address is filled in, so the sample matches
 * the field above it. Each message is JSON with the event's name and its data, and the name is one
 * of those listed under `sentEvents`.
 */
const example = (address: string) => `const socket = new WebSocket('${address}');
socket.onmessage = message => {
  const { event, data } = JSON.parse(message.data);
  // gift: data.uniqueId, nickname, giftName, repeatCount, diamondCount
  if (event === 'gift') console.log(data.nickname, data.giftName, data.repeatCount);
};`;

/**
 * The short text in the card's corner, shown even when the interface is switched off. The number
 * of clients matters only for 'ok'.
 */
function pillText({ status, clients }: IntegrationsStatus['eventApi']): string {
  // One client has a wording without a number; others, zero included, get the count: 3 fills {0}
  // with 3.
  if (status === 'ok')
    return clients === 1 ? translate('פועל · מחובר אחד') : translate('פועל · {0} מחוברים', formatHe(clients));
  if (status === 'connecting') return translate('מופעל…');
  // Whatever is left besides 'error' reads as switched off.
  return status === 'error' ? translate('לא פועל') : translate('כבוי');
}

/**
 * The longer text inside the card, asked for only when the status is 'ok'.
 */
function clientsText(clients: number): string {
  // Zero is not an error: the interface runs and waits, so the text tells the streamer what to do
  // next instead of giving a count.
  if (clients === 0) return translate('פועל. אף כלי עוד לא התחבר: פתח את הכלי והגדר בו את הכתובת שלמטה.');
  return clients === 1
    ? translate('כלי אחד מחובר ומקבל את האירועים מהשידור.')
    : translate('{0} כלים מחוברים ומקבלים את האירועים מהשידור.', formatHe(clients));
}
