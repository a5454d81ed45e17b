import { type ChangeEvent, useRef } from 'react';
import { Button } from '@/core/kit/Button';
import { Field } from '@/core/kit/Field';
import { toast } from '@/core/kit/toast';
import { translate } from '@/core/model/text/translate';
import { squarePhoto } from './storyPictures';

interface PhotoFieldProps {
  photo: string;
  onChange: (photo: string) => void;
}

export function PhotoField({ photo, onChange }: PhotoFieldProps) {
  const chooser = useRef<HTMLInputElement>(null);
  const choose = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const file = target.files?.[0];
    // Or choosing the same file again would be no change.
    target.value = '';
    if (!file) return;
    try {
      onChange(await squarePhoto(file));
    } catch {
      toast.error('לא הצלחנו לקרוא את התמונה. נסה קובץ אחר.');
    }
  };
  return (
    <Field label={translate('התמונה בעיגול')}>
      <div className="row">
        <Button icon="upload" onClick={() => chooser.current?.click()}>
          {translate('העלה תמונה')}
        </Button>
        {photo && (
          <Button variant="ghost" icon="refresh" onClick={() => onChange('')}>
            {translate('חזרה לתמונה מ-TikTok')}
          </Button>
        )}
        <input ref={chooser} type="file" hidden accept="image/*" onChange={event => void choose(event)} />
      </div>
    </Field>
  );
}
