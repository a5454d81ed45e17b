/*
 * Lists keyboard shortcuts and, below them, the version. It is a display only: no key is bound
 * here, so editing a row changes the text and not the shortcut.
 */
import { Card } from '@/core/kit/Card';
import { Kbd } from '@/core/kit/Kbd';
import { appVersion } from '@/core/model/service/version';
import { translate } from '@/core/model/text/translate';

export function ShortcutsCard() {
  // The description serves as the React key of its row, and each key text as the key within it, so
  // neither may repeat at its level.
  const rows: [what: string, keys: string[]][] = [
    [translate('חיפוש מסכים ופעולות'), ['Ctrl K']],
    [translate('הזזת רכיב בסטודיו'), ['←', '→', '↑', '↓']],
    [translate('הזזה בצעד גדול'), [translate('Shift + חץ')]],
    [translate('עצור הכל, גם כשמשחק פתוח במסך מלא'), ['Ctrl Alt S']],
  ];
  return (
    <Card title={translate('קיצורי מקלדת')}>
      <ul className="settings-shortcuts">
        {rows.map(([what, keys]) => (
          <li key={what}>
            <span>{what}</span>
            <span className="settings-keys" dir="ltr">
              {keys.map(key => (
                <Kbd key={key}>{key}</Kbd>
              ))}
            </span>
          </li>
        ))}
      </ul>
      <p className="dim small">
        {translate('TAVRO · גרסה {0}. אינו קשור ל-TikTok או ל-ByteDance.', appVersion)}
      </p>
    </Card>
  );
}
