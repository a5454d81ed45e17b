/*
 * Draws the card that links the app to OBS: a switch for the connection, fields for its address
 * and password, and buttons to try out scenes. Address and password sit in a draft of the 'obs'
 * section until they are saved, while the switch and the footer follow the saved
 * `data.obs.enabled`. Turning the switch on and pressing the save button both run `connect`, which
 * checks the address and saves the draft; turning it off goes through `saveSection` and leaves the
 * draft out. Below the switch, `ObsState` follows the live `status`, from setup steps to a row of
 * scenes.
 */
import { type ReactNode, useState } from 'react';
import { InputField } from '@/core/forms/InputField';
import { TextField } from '@/core/forms/TextField';
import { tellSaved } from '@/core/forms/tellSaved';
import { useSectionDraft } from '@/core/forms/useSectionDraft';
import { api } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { IconButton } from '@/core/kit/controls/IconButton';
import { SaveBar } from '@/core/kit/controls/SaveBar';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { Notice } from '@/core/kit/Notice';
import { StatusPill } from '@/core/kit/StatusPill';
import { toast } from '@/core/kit/windows/toast';
import type { AppData } from '@/core/model/data/appData';
import type { IntegrationsStatus } from '@/core/model/live/live';
import { isolateText } from '@/core/model/text/textDirection';
import { currentLanguage, translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';
import { integrationPill } from './integrationPill';

interface ObsCardProps {
  data: AppData;
  status: IntegrationsStatus['obs'];
}

const isAddress = (url: string) => /^wss?:\/\//i.test(url.trim());

export function ObsCard({ data, status }: ObsCardProps) {
  const draft = useSectionDraft(data, 'obs');
  const [showPassword, setShowPassword] = useState(false);
  // Read from the saved data and not from the draft, so the switch moves only when a save has come
  // back through `data`.
  const { enabled } = data.obs;
  const { url, password } = draft.value;
  const failure = translate('השמירה נכשלה. בדוק את הכתובת ונסה שוב.');

  // Serves the switch and the save button alike, since both mean saving what stands in the fields
  // with the connection on.
  const connect = () => {
    // While the connection is off the address field isn't drawn, so its own error text can't be
    // seen. The toast says what is wrong in that case too.
    if (!isAddress(url)) {
      toast.error(translate('הכתובת צריכה להתחיל ב-ws://, למשל ws://127.0.0.1:4455'));
      return;
    }
    void draft.save({
      normalize: value => ({ ...value, url: value.url.trim(), enabled: true }),
      success: translate('מתחבר ל-OBS…'),
      failure,
    });
  };
  // Whatever stands in the fields, the connection can be switched off.
  const disconnect = async () => {
    // Changes `enabled` on the section as it stands when saved and takes nothing from the draft,
    // so a half-typed address is neither stored nor able to stop the switching off.
    const result = await saveSection('obs', current => ({ ...current, enabled: false }), { atOnce: true });
    tellSaved(result, {
      done: translate('החיבור ל-OBS כבוי'),
      failure,
      // The field goes now, and nobody could correct in it what keeps the connection from being switched on again.
      whenDone: () => isAddress(url) || draft.edit({ url: data.obs.url }),
    });
  };

  return (
    <Card
      // untranslated: its name
      title="OBS Studio"
      description={translate("אוטומציות יוכלו להחליף סצנה ב-OBS, למשל לעבור למסך 'הפסקה' כשמישהו שולח אריה.")}
      actions={<StatusPill kind={integrationPill[status.status]}>{pillText(status.status)}</StatusPill>}
      footer={enabled && <SaveBar draft={draft} label={translate('שמור והתחבר')} onSave={connect} />}
    >
      <SwitchRow
        title={translate('להתחבר ל-OBS')}
        description={translate('TAVRO יתחבר לבד בכל פעם ש-OBS פתוח.')}
        checked={enabled}
        onChange={on => (on ? connect() : void disconnect())}
      />
      {enabled && (
        <>
          <ObsState status={status} />
          <TextField
            id="obs-url"
            label={translate('כתובת')}
            dir="ltr"
            value={url}
            maxLength={200}
            placeholder="ws://127.0.0.1:4455"
            error={!isAddress(url) && translate('צריכה להתחיל ב-ws://')}
            onChange={next => draft.edit({ url: next })}
          />
          <InputField label={translate('סיסמה')} hint={translate('ריק אם כיבית את הסיסמה ב-OBS.')}>
            {id => (
              <div className="row connections-password">
                <input
                  id={id}
                  className="input grow"
                  type={showPassword ? 'text' : 'password'}
                  dir="ltr"
                  autoComplete="off"
                  spellCheck={false}
                  maxLength={200}
                  value={password}
                  onChange={event => draft.edit({ password: event.target.value })}
                />
                <IconButton
                  icon={showPassword ? 'eyeOff' : 'eye'}
                  label={showPassword ? translate('הסתר סיסמה') : translate('הצג סיסמה')}
                  onClick={() => setShowPassword(shown => !shown)}
                />
              </div>
            )}
          </InputField>
        </>
      )}
    </Card>
  );
}

/**
 * The last line covers both remaining cases: 'error' reads as not connected, and anything else as
 * off.
 */
function pillText(status: IntegrationsStatus['obs']['status']): string {
  if (status === 'ok') return translate('מחובר');
  if (status === 'connecting') return translate('מתחבר…');
  return status === 'error' ? translate('לא מחובר') : translate('כבוי');
}

/**
 * Drawn only while the connection is switched on, so the default case means that it is wanted but
 * the status is neither connected, connecting nor failed. The steps for setting up OBS stand
 * there.
 */
function ObsState({ status }: { status: IntegrationsStatus['obs'] }) {
  switch (status.status) {
    case 'ok':
      return (
        <>
          <Notice kind="ok">{translate('מחובר ל-OBS. לחץ על סצנה כדי לבדוק שההחלפה עובדת.')}</Notice>
          <Scenes scenes={status.scenes} current={status.current} />
        </>
      );
    // The host's message comes first and the general sentence only fills in when there is none.
    // The line about trying again follows either of them.
    case 'error':
      return (
        <Notice kind="err">
          {status.message ? translate(status.message) : translate('OBS לא עונה.')}{' '}
          <span className="dim">{translate('מנסה שוב כל 10 שניות.')}</span>
        </Notice>
      );
    case 'connecting':
      return <Notice>{status.message ? translate(status.message) : translate('מתחבר ל-OBS…')}</Notice>;
    default:
      return (
        <ol className="steps">
          <Step
            before={translate('ב-OBS פתח')}
            menu={`Tools ${currentLanguage().dir === 'rtl' ? '←' : '→'} WebSocket Server Settings`}
          />
          <Step before={translate('סמן')} menu="Enable WebSocket server" />
          <Step
            before={translate('לחץ')}
            menu="Show Connect Info"
            after={translate('והעתק לכאן את הפורט והסיסמה.')}
          />
        </ol>
      );
  }
}

/** The menus of OBS are English in every language. */
const Step = ({ before, menu, after }: { before: string; menu: string; after?: ReactNode }) => (
  <li>
    <span>
      {before} <strong className="ltr">{menu}</strong>
      {after ? <> {after}</> : '.'}
    </span>
  </li>
);

/**
 * Lets the user try a scene switch from the card. Names serve as React keys, so two scenes in the
 * list must not share one.
 */
function Scenes({ scenes, current }: { scenes: readonly string[]; current?: string }) {
  // Remembers the last scene switched to from here. It decides which chip is pressed only while
  // `current` is undefined.
  const [picked, setPicked] = useState('');
  if (scenes.length === 0) return <p className="muted">{translate('אין סצנות ב-OBS.')}</p>;
  const pick = async (scene: string) => {
    // A refusal ends here with a toast, and `picked` keeps its old value, so the chip of a scene
    // that OBS didn't switch to isn't marked.
    const { ok, message } = await api.obsScene(scene);
    if (!ok) return toast.error(message || translate('OBS לא הצליח להחליף סצנה. ודא שהוא עדיין פתוח.'));
    setPicked(scene);
    toast(translate('OBS עבר לסצנה "{0}"', isolateText(scene)));
  };
  // The pressed look and the live dot have different sources. With `current` 'Game' and `picked`
  // 'Break', 'Game' gets both; without a `current`, 'Break' is pressed but no chip has the dot,
  // because nothing has confirmed what is on air.
  return (
    <div className="row connections-scenes" role="group" aria-label={translate('הסצנות ב-OBS')}>
      {scenes.map(scene => (
        <button
          key={scene}
          type="button"
          className="chip"
          aria-pressed={scene === (current ?? picked)}
          onClick={() => void pick(scene)}
        >
          {scene === current && <span className="connections-live own-colors" />}
          <bdi>{scene}</bdi>
        </button>
      ))}
    </div>
  );
}
