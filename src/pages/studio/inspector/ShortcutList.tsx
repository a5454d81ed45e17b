/*
 * Lists the studio's keyboard and mouse shortcuts as pairs of keys and their meaning, built from a
 * translated table. It only displays them and handles no key itself.
 */
import { Fragment } from 'react';
import { Kbd } from '@/core/kit/Kbd';
import { translate, translatedOnce } from '@/core/model/text/translate';

/** What the page's keys do. */
const shortcuts = translatedOnce((): [keys: string[], text: string][] => [
  [['Ctrl', 'Z'], translate('בטל')],
  [['Ctrl', 'Shift', 'Z'], translate('בצע שוב (גם Ctrl+Y)')],
  [['←↑→↓'], translate('הזזה קטנה, עם Shift פי 10')],
  [['Shift', translate('לחיצה')], translate('בחירה של כמה רכיבים')],
  [['Ctrl', translate('לחיצה')], translate('בחירת הרכיב שמתחת')],
  [['Alt'], translate('בזמן גרירה: בלי הצמדה')],
  [['Shift'], translate('בפינה: שמירה על פרופורציות')],
  [['Ctrl', 'D'], translate('שכפול')],
  [['Delete'], translate('מחיקה¦delete')],
  [['Ctrl', 'A'], translate('בחר הכל')],
  [['Ctrl', translate('גלגלת')], translate('זום (Ctrl+0 מתאים)')],
  [['Esc'], translate('ביטול בחירה או גרירה')],
]);

/**
 * The description serves as React's key because key combinations repeat: Shift alone stands in the
 * table once, but Ctrl opens several rows. Two rows must therefore not share a text.
 */
export const ShortcutList = () => (
  <dl className="insp-keys">
    {shortcuts().map(([keys, text]) => (
      <ShortcutRow key={text} keys={keys} text={text} />
    ))}
  </dl>
);

/**
 * The keys keep a left-to-right order even in a right-to-left page. A plus goes before each key
 * but the first, so three keys get two.
 */
const ShortcutRow = ({ keys, text }: { keys: string[]; text: string }) => (
  <div>
    <dt>
      <span dir="ltr">
        {keys.map((key, place) => (
          <Fragment key={key}>
            {place > 0 && <span className="dim">+</span>}
            <Kbd>{key}</Kbd>
          </Fragment>
        ))}
      </span>
    </dt>
    <dd>{text}</dd>
  </div>
);
