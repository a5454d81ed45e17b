/*
 * Lets the user replace the round picture with a file, or drop that choice again. The photo is
 * held by the parent; this only passes on new values.
 */
import { Button } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { FileButton } from '@/core/kit/controls/FileButton';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';
import { squarePhoto } from './storyPictures';

interface PhotoFieldProps {
  photo: string;
  onChange: (photo: string) => void;
}

export function PhotoField({ photo, onChange }: PhotoFieldProps) {
  // Waits for the squared picture before calling onChange, so a file that can't be read leaves the
  // earlier photo in place.
  const choose = async (file: File) => {
    try {
      onChange(await squarePhoto(file));
    } catch {
      // Also reached if onChange itself throws, since it is called inside the try.
      toast.error(translate('לא הצלחנו לקרוא את התמונה. נסה קובץ אחר.'));
    }
  };
  return (
    <Field label={translate('התמונה בעיגול')}>
      <div className="row">
        <FileButton accept="image/*" onChoose={([file]) => void choose(file!)}>
          {translate('העלה תמונה')}
        </FileButton>
        {photo && (
          <Button variant="ghost" icon="refresh" onClick={() => onChange('')}>
            {translate('חזרה לתמונה מ-TikTok')}
          </Button>
        )}
      </div>
    </Field>
  );
}
