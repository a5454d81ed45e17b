/*
 * Shows a file with its effects applied while they are being edited. The address decides between a
 * video, a picture and a request to choose a file, and the filter and style are worked out again
 * from `fx` at each render, so a moved slider shows at once. Backdrop and sound belong to the
 * preview alone and aren't saved with the look.
 */
import { useState } from 'react';
import { IconButton } from '@/core/kit/controls/IconButton';
import { Segmented } from '@/core/kit/controls/Segmented';
import type { MediaFx } from '@/core/model/automations/screenLooks';
import { mediaKindOfUrl } from '@/core/model/media/media';
import '@/core/studio/canvasBackdrop.css';
import { translate } from '@/core/model/text/translate';
import { MediaFxFilter } from '@/overlay/clips/MediaFxFilter';
import { mediaFxStyle } from '@/overlay/clips/rules';
import { useLoopedVideo } from './useLoopedVideo';

interface MediaFxPreviewProps {
  url: string;
  fx: MediaFx;
  volume: number;
}

/**
 * Links the style to the filter drawn beside the file, so both must get the same id. Ids are
 * shared by the whole page, which leaves room for one such preview at a time.
 */
const filterId = 'vf-preview';

/** The file with the effects of the action screen itself. */
export function MediaFxPreview({ url, fx, volume }: MediaFxPreviewProps) {
  const [backdrop, setBackdrop] = useState<'camera' | 'checker'>('camera');
  const [sound, setSound] = useState(true);
  // When playing with sound is refused, `sound` turns false, so the button shows what is really
  // heard and a click can ask for sound again.
  const video = useLoopedVideo({ url, volume, sound, onRefused: () => setSound(false) });
  const kind = mediaKindOfUrl(url);
  const style = mediaFxStyle(filterId, fx);
  return (
    <div className="sd-preview">
      <div className="sd-preview-head">
        <h3>{translate('תצוגה חיה')}</h3>
        {kind === 'video' && (
          <IconButton
            size="sm"
            icon={sound ? 'volume' : 'volumeOff'}
            label={sound ? translate('השתק את התצוגה') : translate('השמע את התצוגה עם קול')}
            aria-pressed={sound}
            onClick={() => setSound(!sound)}
          />
        )}
      </div>
      <Segmented
        value={backdrop}
        options={[
          ['camera', translate('על שידור')],
          ['checker', translate('שקיפות¦background')],
        ]}
        onChange={setBackdrop}
      />
      <div className="sd-file canvas-bg" data-bg={backdrop}>
        <MediaFxFilter id={filterId} fx={fx} />
        {kind === 'video' && <video key={url} ref={video} src={url} style={style} loop playsInline />}
        {kind === 'image' && <img src={url} style={style} alt="" />}
        {(kind === 'none' || kind === 'audio') && <p>{translate('בחר קודם סרטון או תמונה')}</p>}
      </div>
      <p className="muted small">{translate('לחיצה כפולה על פס מחזירה אותו לערך הרגיל.')}</p>
    </div>
  );
}
