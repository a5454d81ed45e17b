/*
 * Explains how to put the overlay's link into the broadcasting program. The chosen program picks
 * one of two lists of steps, and the orientation fills in the resolution that they name. The list
 * is keyed by the program, so switching replaces it as a whole, and places in it can serve as
 * keys. Below it, a status line changes by itself once an overlay is open, from the presence that
 * the parent hands in.
 */
import { type ReactNode, useState } from 'react';
import { Segmented } from '@/core/kit/controls/Segmented';
import { translateRich } from '@/core/language/translator';
import { translate } from '@/core/model/text/translate';
import type { Orientation } from '@/core/model/widgets/widget';
import './LinkHowTo.css';

type Program = 'tiktok' | 'obs';

/**
 * As const keeps each id a literal, so that the options fit the Program type that setProgram
 * takes.
 */
const programs = [
  ['tiktok', 'TikTok LIVE Studio'],
  ['obs', 'OBS'],
] as const;

/**
 * Width first: the portrait canvas is 1080 wide and 1920 high.
 */
const resolutions: Record<Orientation, string> = {
  portrait: '1080 × 1920',
  landscape: '1920 × 1080',
};

interface LinkHowToProps {
  orientation: Orientation;
  presence: number;
}

/** How the overlay's address gets into the stream, step by step. */
export function LinkHowTo({ orientation, presence }: LinkHowToProps) {
  const [program, setProgram] = useState<Program>('tiktok');
  const steps = (program === 'tiktok' ? tiktokSteps : obsSteps)(resolutions[orientation]);
  // Further down it is written as true or undefined, since React leaves out an attribute that is
  // undefined but writes data-on="false" for false, which a selector for the bare attribute would
  // still match.
  const on = presence > 0;
  return (
    <>
      <h2>{translate('מוסיפים פעם אחת, וזהו')}</h2>
      <p className="muted small">
        {translate('כל הרכיבים שבקנבס מגיעים דרך הלינק הזה. מעכשיו כל שינוי בסטודיו מופיע בשידור מיד.')}
      </p>
      <Segmented label={translate('תוכנת השידור')} value={program} options={programs} onChange={setProgram} />
      <ol key={program} className="steps">
        {steps.map((step, place) => (
          <li key={place}>{step}</li>
        ))}
      </ol>
      <p className="link-light" role="status" data-on={on || undefined}>
        {translate(
          on ? 'מצוין, הלינק פתוח עכשיו בתוכנת השידור.' : 'הנורית למעלה תידלק בירוק ברגע שהלינק נפתח.',
        )}
      </p>
      {program === 'tiktok' && (
        <p className="dim link-howto-note">
          {translate(
            'אנימציות קופצות ב-LIVE Studio? אפשר להוסיף את הלינק ב-OBS ולהעביר ל-LIVE Studio דרך המצלמה הווירטואלית של OBS.',
          )}
        </p>
      )}
    </>
  );
}

/**
 * Keeps its text from being turned around inside a Hebrew sentence, where '1080 × 1920' would
 * otherwise be shown as '1920 × 1080', the size of the other orientation.
 */
const ltr = (text: string): ReactNode => <bdi dir="ltr">{text}</bdi>;
const strong = (text: string): ReactNode => <b>{text}</b>;

/**
 * A function, as are the lists below, so that the texts are translated when drawn and not once
 * when the module loads.
 */
const copyStep = (): ReactNode => translateRich('לחץ {0}.', strong(translate('העתק לינק')));

/**
 * The nodes fill the numbered places in their order: in the step about the resolution, {0} is the
 * size that the program begins with, {1} the setting to turn on, and {2} the size for the current
 * orientation.
 */
const tiktokSteps = (resolution: string): ReactNode[] => [
  copyStep(),
  translateRich(
    'ב-LIVE Studio, ליד הסצנה, לחץ {0} (Add Source) ובחר {1} (Link).',
    strong(translate('הוסף מקור')),
    strong(translate('קישור')),
  ),
  translate('הדבק את הלינק.'),
  <>
    {strong(translate('חשוב:'))}{' '}
    {translateRich(
      'LIVE Studio פותח כל קישור ב-{0}, מלבן לרוחב. פתח את ההגדרות של המקור (גלגל השיניים ליד Link), הפעל {1} (Custom resolution) וקבע {2}. כך המקור לאורך, בדיוק כמו השידור, והכל חד.',
      ltr('800 × 600'),
      strong(translate('רזולוציה מותאמת אישית')),
      ltr(resolution),
    )}
  </>,
  translateRich(
    'מתח את המקור על {0} וגרור אותו לראש רשימת המקורות, מעל המצלמה.',
    strong(translate('כל המסך')),
  ),
];

/**
 * Needs no step against a wrong default size, as width and height are entered together with the
 * address.
 */
const obsSteps = (resolution: string): ReactNode[] => [
  copyStep(),
  translateRich('ב-OBS, תחת מקורות (Sources) לחץ {0} ובחר {1} (מקור דפדפן).', strong('+'), strong('Browser')),
  translateRich('הדבק בשדה URL וקבע רוחב וגובה: {0}.', ltr(resolution)),
  translateRich('מתח למסך מלא ({0}) ושים את המקור מעל המצלמה.', ltr('Ctrl+F')),
];
