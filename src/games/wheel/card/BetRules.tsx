import { PointsOffNotice } from '@/core/games/PointsOffNotice';
import { ruleFields } from '@/core/games/ruleFields';
import { Notice } from '@/core/kit/Notice';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { wheelExtrasSchema } from '../play/extrasSchema';
import { expectedReturn } from '../rules';
import type { WheelForm } from './wheelForm';

interface BetRulesProps {
  rules: WheelForm;
  onChange: (change: Partial<WheelForm>) => void;
  /** Viewers have points. */
  hasPoints: boolean;
  /** Where the payouts are set, while that can't be seen. */
  hiddenUnder: string | null;
}

/** Whether viewers may bet, how much, and what it brings them. */
export function BetRules({ rules, onChange, hasPoints, hiddenUnder }: BetRulesProps) {
  const { betOn, options } = rules;
  const { whole, toggle } = ruleFields({ value: rules, edit: onChange }, wheelExtrasSchema);
  const points = translate('נק׳');
  return (
    <>
      {toggle(
        'betOn',
        translate('הימור בנקודות'),
        translate(
          'צופה כותב את הפקודה ואחריה מספר (למשל !spin 50) ומהמר בנקודות הערוץ שלו. לכל אפשרות קובעים כמה ההימור מחזיר',
        ).replace('!spin 50', isolateLtr),
      )}
      {betOn && (
        <>
          {!hasPoints && <PointsOffNotice />}
          <div className="wheel-pair">
            {whole('betMin', translate('הימור מינימלי'), { unit: points })}
            {whole('betMax', translate('הימור מקסימלי'), { unit: points })}
          </div>
          <p className="small muted">{returnText(options)}</p>
          {hiddenUnder && (
            <Notice>{translate('פתח "{0}" כדי לקבוע כמה כל אפשרות מחזירה.', hiddenUnder)}</Notice>
          )}
        </>
      )}
    </>
  );
}

/** What 100 points bring back on average, and whether that is fair. */
function returnText(options: WheelForm['options']): string {
  const exact = expectedReturn(
    options.map(({ slice }) => slice.weight),
    options.map(({ slice }) => slice.payout),
  );
  // A return of just 0.85 must not come out a hair below it.
  const average = Math.round(exact * 1e6) / 1e6;
  return `${translate('בממוצע כל 100 נקודות שמהמרים מחזירות {0}.', Math.round(average * 100))} ${verdict(average)}`;
}

function verdict(average: number): string {
  // So it is until the streamer sets what options pay back.
  if (average === 0) return translate('כל הימור יאבד, עד שתקבע כמה האפשרויות מחזירות.');
  if (average < 0.85) return translate('הקהל יפסיד נקודות לאט.');
  return average > 1.15 ? translate('הקהל ירוויח נקודות. אולי להוריד החזרים?') : translate('כמעט הוגן.');
}
