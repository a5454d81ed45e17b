/*
 * Shows the portrait and the landscape overlay address, each in a field that can be copied. Both
 * buttons share one copy function, which reports the outcome.
 */
import { overlayUrl } from '@/core/host/api';
import { Card } from '@/core/kit/Card';
import { CopyField } from '@/core/kit/controls/CopyField';
import { copyText } from '@/core/kit/controls/copyText';
import { Field } from '@/core/kit/controls/Field';
import { toast } from '@/core/kit/windows/toast';
import { translate } from '@/core/model/text/translate';

async function copy(url: string): Promise<void> {
  // Copying can fail, so success is announced just after the result is known.
  if (await copyText(url)) toast(translate('הלינק הועתק'));
  else toast.error(translate('ההעתקה נכשלה'));
}

/** The two addresses that the broadcasting program opens. */
export function OverlayLinksCard() {
  // Each address is worked out once per render, so the field shows exactly the text that its
  // button copies.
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
