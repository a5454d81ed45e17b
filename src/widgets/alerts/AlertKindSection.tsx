import { Button } from '@/core/kit/controls/Button';
import type { AlertKind } from '@/core/model/events/events';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { momentFields } from '@/overlay/editing/momentFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import {
  type AlertSettingField,
  alertKindSettings,
  alertSettingKey,
  alertToggleKey,
  defaultAlertCooldowns,
  defaultAlertTexts,
} from './settings';

const alertKindTitles = translatedOnce(
  (): Record<AlertKind, string> => ({
    gift: translate('מתנות'),
    follow: translate('עוקבים חדשים'),
    share: translate('שיתופים'),
    subscribe: translate('מנויים'),
  }),
);

interface AlertKindSectionProps extends Pick<SettingsPanelProps, 'widget' | 'setSetting'> {
  kind: AlertKind;
}

/** What one kind of alert says, how long and how often it shows, and its sound. */
export function AlertKindSection({ kind, widget, setSetting }: AlertKindSectionProps) {
  const { toggle, slider, text, coins, sound } = momentFields(widget, setSetting);
  const { on, template } = alertKindSettings(widget.settings, kind);
  const isGift = kind === 'gift';
  const keyOf = (field: AlertSettingField) => alertSettingKey(kind, field);
  const seconds = (value: number) => translate('{0} שנ׳', value);
  return (
    <SettingsSection open={isGift} title={alertKindTitles()[kind]}>
      {toggle(alertToggleKey(kind), translate('הצג התראה'))}
      {on && (
        <>
          {text(keyOf('text'), translate('המשפט¦alert'), {
            placeholder: defaultAlertTexts()[kind],
            hint: translate('ריק = המשפט הרגיל'),
            below: (
              <ButtonRow>
                {tokensOf(kind).map(([token, label]) => (
                  <Button
                    key={token}
                    size="sm"
                    variant="ghost"
                    onClick={() => setSetting(keyOf('text'), `${template} {${token}}`.trim())}
                  >
                    + {label}
                  </Button>
                ))}
              </ButtonRow>
            ),
          })}
          {isGift &&
            coins('minCoins', translate('רק ממתנה של'), {
              fallback: 1,
              min: 0,
              hint: translate('מתנה זולה מזה לא תקפיץ התראה. כמה מתנות זהות ברצף נספרות יחד.'),
            })}
          {slider(keyOf('sec'), translate('כמה זמן על המסך'), {
            fallback: 5,
            min: 2,
            max: 30,
            show: seconds,
            hint: isGift && translate('מתנות גדולות נשארות קצת יותר: אגדית עוד 2 שנ׳, מיתית עוד 4.'),
          })}
          {slider(keyOf('cool'), translate('הפסקה בין התראות'), {
            fallback: defaultAlertCooldowns[kind],
            min: 0,
            max: 120,
            show: seconds,
          })}
          {sound(keyOf('sound'), keyOf('vol'), translate('צליל (לא חובה)'))}
        </>
      )}
    </SettingsSection>
  );
}

/** What a sentence can hold, each with its name on the button that adds it. */
function tokensOf(kind: AlertKind): [token: string, label: string][] {
  const name: [string, string] = ['name', translate('שם')];
  if (kind !== 'gift') return [name];
  return [name, ['gift', translate('מתנה')], ['count', translate('כמות')], ['coins', translate('מטבעות')]];
}
