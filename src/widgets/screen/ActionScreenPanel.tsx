/*
 * Lets the user pick a screen number for the widget and tells what reaches that number. The number
 * is read from the widget on each render, and the rules, VIP entrances and twin widgets are all
 * counted against it; a chip only writes the setting. Where rules play on the screen, each gets a
 * button that tries it through the test bus.
 */
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { Notice } from '@/core/kit/Notice';
import type { AutomationRule } from '@/core/model/automations/automations';
import { translate } from '@/core/model/text/translate';
import { screenNumberOf } from '@/core/model/widgets/widget';
import { clearTestScreens, playScreenTest } from '@/core/studio/testBus';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import './ActionScreenPanel.css';

const screens = [1, 2, 3, 4, 5, 6, 7, 8];

/**
 * Only media and alert steps appear on a screen; a sound doesn't count, even with a number. A step
 * with no number or 0 goes to screen 1, so a bare media step matches 1 and no other.
 */
const playsOn = ({ actions }: AutomationRule, number: number): boolean =>
  actions.some(({ type, screen }) => (type === 'media' || type === 'alert') && (screen || 1) === number);

/** Says which of the numbered screens a widget is, and what is sent there. */
export default function ActionScreenPanel({ widget, all, data, setSetting }: SettingsPanelProps) {
  const number = screenNumberOf(widget);
  const rules = data.automations.filter(rule => playsOn(rule, number));
  // Compared without a fallback, unlike the steps of a rule: an entrance with 0 counts for no
  // screen.
  const entrances = data.vips.filter(({ screen }) => screen === number).length;
  const label = translate('מספר מסך');
  return (
    <>
      <Field
        label={label}
        hint={translate('פעולה שנשלחת למסך הזה מחכה בתור לקודמת. מסכים שונים מנגנים במקביל.')}
      >
        <div className="screen-numbers" role="group" aria-label={label}>
          {screens.map(screen => (
            <button
              key={screen}
              type="button"
              className="chip"
              aria-pressed={screen === number}
              onClick={() => setSetting('screen', screen)}
            >
              {screen}
            </button>
          ))}
        </div>
      </Field>
      <p className="small muted">{sentHere(number, rules.length, entrances)}</p>
      <Twins count={all.filter(each => isTwin(each, widget)).length} number={number} />
      {rules.length > 0 && (
        <Field
          label={translate('בדיקה על הקנבס')}
          hint={translate(
            'מנגן את האקשן כאן בלבד, במקום ובגודל של המסך, עם צופה ומתנה לדוגמה. שום דבר לא נשלח לשידור.',
          )}
        >
          <div className="screen-tests">
            {rules.map(rule => (
              <Button key={rule.id} size="sm" icon="play" onClick={() => playScreenTest(rule, number)}>
                <span className="cut" dir="auto">
                  {rule.name || translate('אוטומציה ללא שם')}
                </span>
              </Button>
            ))}
            <Button size="sm" variant="ghost" icon="stop" onClick={clearTestScreens}>
              {translate('נקה את המסך')}
            </Button>
          </div>
        </Field>
      )}
    </>
  );
}

/**
 * Picks the sentence by what there is to count. Entrances are asked first, because their sentence
 * names both numbers: no rules and one entrance still read as 0 and 1. Without entrances, rules
 * get their own sentence, and only when both are 0 does it say that nothing is sent here.
 */
function sentHere(number: number, rules: number, entrances: number): string {
  if (entrances > 0)
    return translate('שולחים למסך {0}: {1} אוטומציות ו-{2} כניסות VIP.', number, rules, entrances);
  return rules > 0
    ? translate('שולחים למסך {0}: {1} אוטומציות.', number, rules)
    : translate('עוד שום אוטומציה לא שולחת למסך {0}.', number);
}

type Widget = SettingsPanelProps['widget'];

/**
 * The id keeps a widget from counting as its own twin. The kind is checked before the number, so
 * widgets of other kinds are never compared by screen.
 */
const isTwin = (other: Widget, widget: Widget): boolean =>
  other.id !== widget.id && other.kind === 'screen' && screenNumberOf(other) === screenNumberOf(widget);

/** Other widgets that play the same. */
function Twins({ count, number }: { count: number; number: number }) {
  // The count leaves out the widget being edited, so 1 means two widgets in total, and the
  // singular text can speak of both.
  if (count === 0) return null;
  return (
    <Notice>
      {count === 1
        ? translate('יש עוד רכיב שמציג את מסך {0}. כל סרטון יופיע בשניהם.', number)
        : translate('יש עוד {0} רכיבים שמציגים את מסך {1}. כל סרטון יופיע בכולם.', count, number)}
    </Notice>
  );
}
