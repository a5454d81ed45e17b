/*
 * Draws the first step of an import, choosing the export files, and adds the preview below once
 * the files were read. The form state comes from outside and is passed on whole to the preview, so
 * both work on the same choices. Notices about the previous import stand above the field, while an
 * error about the files just chosen stands below it.
 */
import { Field } from '@/core/kit/controls/Field';
import { FileButton } from '@/core/kit/controls/FileButton';
import { Notice } from '@/core/kit/Notice';
import type { ImportStatus } from '@/core/model/service/tikfinityImport';
import { translate } from '@/core/model/text/translate';
import { ImportPreviewView } from './ImportPreviewView';
import type { ImportFormState } from './useImportForm';

interface ImportFormProps {
  /**
   * Owned by the caller, so the choices survive when this component is taken off the page while an
   * import runs.
   */
  form: ImportFormState;
  /** How the last import ended. */
  status: ImportStatus | null;
  /** That is told until other files are chosen. */
  forgetStatus: () => void;
}

export function ImportForm({ form, status, forgetStatus }: ImportFormProps) {
  // An error and a preview don't appear together: choosing files clears both, and the reading then
  // sets one of them.
  const { files, preview, error, reading } = form;
  return (
    <>
      {status?.phase === 'error' && (
        <Notice kind="err">{translate('הייבוא נעצר: {0}', translate(status.error ?? ''))}</Notice>
      )}
      {status?.phase === 'cancelled' && (
        <Notice>
          {translate('הייבוא בוטל ולא נשמר כלום. קבצים שכבר הועברו נשארו בספריית המדיה וישמשו בייבוא הבא.')}
        </Notice>
      )}
      <Field
        label={translate('1. קבצי הייצוא מ-TikFinity')}
        hint={translate(
          'ב-TikFinity:\u200f Setup \u200f← Export Settings, לסמן את כל התיבות וללחוץ Download File. קובץ אחד לכל פרופיל; אפשר לבחור כמה יחד.',
        )}
      >
        <div className="row import-files">
          <FileButton
            busy={reading}
            multiple
            accept=".tfc,.json,application/json"
            onChoose={chosen => {
              // Goes first, so a notice about the last import disappears at once and doesn't stand
              // beside the new files while they are read.
              forgetStatus();
              void form.chooseFiles(chosen);
            }}
          >
            {files.length > 0 ? translate('בחר קבצים אחרים') : translate('בחר קבצים')}
          </FileButton>
          {files.length > 0 && (
            <span className="dim small cut" dir="ltr">
              {files.join(', ')}
            </span>
          )}
        </div>
      </Field>
      {error && <Notice kind="err">{error}</Notice>}
      {preview && <ImportPreviewView form={form} preview={preview} />}
    </>
  );
}
