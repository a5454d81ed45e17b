import { overlayUrl } from '@/core/api';
import { Card } from '@/core/kit/Card';
import { CopyField } from '@/core/kit/CopyField';
import { copyText } from '@/core/kit/copyText';
import { Field } from '@/core/kit/Field';
import { toast } from '@/core/kit/toast';
import { translate } from '@/core/translator';

async function copy(url: string): Promise<void> {
  if (await copyText(url)) toast('הלינק הועתק');
  else toast.error('ההעתקה נכשלה');
}

/** The two addresses that the broadcasting program opens. */
export function OverlayLinksCard() {
  const portrait = overlayUrl('portrait');
  const landscape = overlayUrl('landscape');
  return (
    <Card
      title={translate('הלינקים לשידור')}
      description={translate(
        'מדביקים פעם אחת ב-LIVE Studio (מקור Link) או ב-OBS (Browser Source). הם לא משתנים לעולם.',
      )}
    >
      <Field label={translate('לאורך (9:16)')}>
        <CopyField url={portrait} label={translate('לינק לאורך')} onCopy={() => void copy(portrait)} />
      </Field>
      <Field label={translate('לרוחב (16:9)')}>
        <CopyField url={landscape} label={translate('לינק לרוחב')} onCopy={() => void copy(landscape)} />
      </Field>
    </Card>
  );
}
