/*
 * Asks where the media files are: in a folder on this computer, on the TikFinity server, or both.
 * The folder and the download switch live in the shared form and are sent when the import starts,
 * so nothing is looked up here. Both may stay as they are, since the folder is optional.
 */
import { canPickFolder, pickFolder } from '@/core/desktop/pickFolder';
import { TextInput } from '@/core/forms/TextInput';
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import { translate } from '@/core/model/text/translate';
import type { ImportFormState } from './useImportForm';

/** Where the clips and sounds come from: an export names them, but doesn't hold them. */
export function MediaPlaces({ form }: { form: ImportFormState }) {
  const { folder, setFolder, download, setDownload } = form;
  // Puts the picked folder into the same field that can be typed in. An empty answer, as when
  // nothing was picked, leaves the present path alone. Where no folder can be picked, the button
  // is absent and typing is the only way.
  const pick = async () => {
    const picked = await pickFolder();
    if (picked) setFolder(picked);
  };
  return (
    <Field
      label={translate('2. איפה הסרטונים? (לא חובה)')}
      hint={translate(
        'אם הקבצים כבר במחשב, נעתיק אותם משם לפי שם הפעולה. מה שלא יימצא יורד מהשרת של TikFinity.',
      )}
    >
      <div className="row import-folder">
        <TextInput
          dir="ltr"
          label={translate('תיקיית הסרטונים')}
          placeholder={translate('C:\\Users\\me\\Videos\\TikFinity - סרטוני אקשנים')}
          value={folder}
          onChange={setFolder}
        />
        {canPickFolder() && (
          <Button icon="folder" onClick={() => void pick()}>
            {translate('בחר תיקייה')}
          </Button>
        )}
      </div>
      <SwitchRow
        title={translate('להוריד קבצים שלא נמצאו')}
        description={translate(
          'מהשרת של TikFinity, שם נשמר כל קובץ שהעלית. בהגדרה גדולה זה יכול לקחת כמה דקות.',
        )}
        checked={download}
        onChange={setDownload}
      />
    </Field>
  );
}
