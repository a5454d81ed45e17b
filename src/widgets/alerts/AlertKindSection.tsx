/*
 * Draws the settings of one kind of alert, folded into a section. The switch comes first, and the
 * sentence, times and sound appear only while it is on. Each kind keeps its values under keys of
 * its own, built by alertSettingKey, so the same section serves all four without mixing them.
 * Gifts have more to set: a least worth in coins and extra tokens for the sentence.
 */
import { Button } from '@/core/kit/controls/Button';
import type { AlertKind } from '@/core/model/events/events';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { momentFields } from '@/overlay/editing/momentFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inSeconds } from '@/overlay/editing/sliderValues';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import {
  alertKindSettings,
  alertSettingKey,
  alertTimes,
  alertToggleKey,
  defaultAlertTexts,
  giftAlertSettings,
} from './settings';

/**
 * A function, called while drawing, so no title is translated when the module loads. The Record
 * type makes a kind without a title a type error.
 */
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
  const { toggle, text, sound } = momentFields(widget, setSetting);
  // The third argument places 'sec' and 'cool' under this kind, as in ev.share.sec; without it all
  // kinds would share one pair of times.
  const { slider } = tableFields(alertTimes(kind), { widget, setSetting }, alertSettingKey(kind));
  // No prefix here: minCoins exists once, for gifts.
  const { coins } = tableFields(giftAlertSettings, { widget, setSetting });
  // The token buttons add to template, not to the raw setting. From 'Hi {name}' a click on the
  // count stores 'Hi {name} {count}'; the trim drops the leading space when template is empty.
  const { on, template } = alertKindSettings(widget.settings, kind);
  // Also decides which section is open at first.
  const isGift = kind === 'gift';
  // The narrow type of field turns a mistyped key into a type error, where a plain string would
  // quietly store under a key nobody reads.
  const keyOf = (field: 'text' | 'sound' | 'vol') => alertSettingKey(kind, field);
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
                    // The field keeps its focus: what is typed next goes on in the sentence.
                    onMouseDown={event => event.preventDefault()}
                    onClick={() => setSetting(keyOf('text'), `${template} {${token}}`.trim())}
                  >
                    + {label}
                  </Button>
                ))}
              </ButtonRow>
            ),
          })}
          {isGift &&
            coins(
              'minCoins',
              translate('רק ממתנה של'),
              translate('מתנה זולה מזה לא תקפיץ התראה. כמה מתנות זהות ברצף נספרות יחד.'),
            )}
          {slider('sec', translate('כמה זמן על המסך'), {
            show: inSeconds,
            hint: isGift && translate('מתנות גדולות נשארות קצת יותר: אגדית עוד 2 שנ׳, מיתית עוד 4.'),
          })}
          {slider('cool', translate('הפסקה בין התראות'), { max: 120, show: inSeconds })}
          {sound(keyOf('sound'), keyOf('vol'), translate('צליל (לא חובה)'))}
        </>
      )}
    </SettingsSection>
  );
}

/** What a sentence can hold, each with its name on the button that adds it. */
function tokensOf(kind: AlertKind): [token: string, label: string][] {
  // The first of each pair goes into the sentence in braces and has to match a value AlertCardBody
  // hands to splitTemplate; only the second is translated.
  const name: [string, string] = ['name', translate('שם')];
  // A follow, a share or a subscription offers the name alone, as there is no gift to count or
  // price.
  if (kind !== 'gift') return [name];
  return [name, ['gift', translate('מתנה')], ['count', translate('כמות')], ['coins', translate('מטבעות')]];
}
