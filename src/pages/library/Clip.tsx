import { useRef } from 'react';
import { useSeenOnce } from '@/core/browser/useSeenOnce';
import { Icon } from '@/core/kit/drawings/Icon';
import { useClipInfo } from '@/core/media/clips/clipInfo';
import { formatClipDuration } from '@/core/media/mediaTexts';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';

/** Whole and with its controls, as in a window over the page. */
export const Clip = ({ kind, url, name }: Pick<MediaFile, 'kind' | 'url' | 'name'>) =>
  kind === 'image' ? (
    <img className="library-whole" src={url} alt={name} />
  ) : (
    <video className="library-whole" src={url} controls autoPlay loop playsInline />
  );

/** How long a clip is. It is looked into only once it has come on screen. */
export function LengthTag({ url, kind }: Pick<MediaFile, 'kind' | 'url'>) {
  const element = useRef<HTMLSpanElement>(null);
  const info = useClipInfo(url, kind, useSeenOnce(element));
  return (
    <span ref={element} className="muted small library-length">
      <Icon name="clock" size={14} />
      {kind === 'image' ? translate('תמונה') : info ? formatClipDuration(info.duration) : '…'}
    </span>
  );
}
