import { useState } from 'react';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import { Button } from '@/core/kit/controls/Button';
import { Dialog } from '@/core/kit/windows/Dialog';
import { type MediaFx, mediaFxDefaults } from '@/core/model/automations/screenLooks';
import { isSameJson } from '@/core/model/data/mergeEdits';
import { translate } from '@/core/model/text/translate';
import { isPlain } from './fxPresets';
import { MediaFxControls } from './MediaFxControls';
import { MediaFxPreview } from './MediaFxPreview';
import './looks.css';

interface MediaFxDialogProps {
  /** The file's address. */
  url: string;
  fx?: MediaFx;
  /** The step's, from 0 to 1. */
  volume?: number;
  /** Gets nothing for a file that is shown as it is. */
  onSave: (fx: MediaFx | undefined) => void;
  onClose: () => void;
}

/** How a video or a picture looks on an action screen, with the file beside it as the stream will show it. */
export function MediaFxDialog({ url, fx: given, volume = 1, onSave, onClose }: MediaFxDialogProps) {
  const [before] = useState<MediaFx>({ ...mediaFxDefaults, ...given });
  const [fx, setFx] = useState(before);
  return (
    <Dialog
      size="wide"
      title={translate('הגדרות הסרטון')}
      description={translate('שקיפות, הסרת רקע וצבעים, כפי שהסרטון יופיע בשידור')}
      mayClose={() => isSameJson(fx, before) || confirmLeaving()}
      onClose={onClose}
      footer={close => (
        <>
          <Button variant="primary" onClick={() => onSave(isPlain(fx) ? undefined : fx)}>
            {translate('שמור')}
          </Button>
          <Button onClick={close}>{translate('ביטול')}</Button>
          <Button variant="ghost" className="sd-reset" onClick={() => setFx({ ...mediaFxDefaults })}>
            {translate('איפוס')}
          </Button>
        </>
      )}
    >
      <div className="sd-dialog">
        <MediaFxControls fx={fx} onChange={setFx} />
        <MediaFxPreview url={url} fx={fx} volume={volume} />
      </div>
    </Dialog>
  );
}
