/*
 * Shows the clip of an entrance in a player or as an image, with its text below. The kind of clip
 * decides what is drawn, and without a kind a short message stands in its place. Player sets the
 * address and the volume on the media element itself and releases the element when it goes away.
 */
import { useEffect, useRef } from 'react';
import { Icon } from '@/core/kit/drawings/Icon';
import { releasePlayer } from '@/core/media/clips/lookInto';
import { MediaThumb } from '@/core/media/MediaThumb';
import { mediaKindOf } from '@/core/media/rules';
import type { VipEntry } from '@/core/model/data/appData';
import type { MediaFile } from '@/core/model/media/media';
import { clampToUnit } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { vipCaption, vipShownName } from '@/core/model/viewers/vipTexts';
import { EventText } from '@/overlay/text/EventText';

interface VipPreviewProps {
  vip: VipEntry;
  file: MediaFile | undefined;
  /** The library doesn't have the clip: a player would stay empty without a word. */
  gone: boolean;
}

/** The clip, to be played here, and the text as it will be read. */
export function VipPreview({ vip, file, gone }: VipPreviewProps) {
  const caption = vipCaption(vip, vipShownName(vip));
  // A missing file leaves the kind undefined, as does having no clip; gone then picks the message
  // and the icon. The address is the key of the image and the player, so another clip gets a new
  // element.
  const kind = gone ? undefined : (file?.kind ?? mediaKindOf(vip.media));
  return (
    <figure className="vip-preview">
      <h3>{translate('תצוגה מקדימה')}</h3>
      <div className="vip-preview-stage">
        {kind === 'image' && <img key={vip.media} src={vip.media} alt={file?.name ?? ''} />}
        {(kind === 'video' || kind === 'audio') && (
          <Player key={vip.media} kind={kind} url={vip.media} volume={vip.volume} />
        )}
        {!kind && (
          <span className="vip-preview-empty">
            <Icon name={gone ? 'warn' : 'video'} size={26} />
            {gone ? translate('הקובץ לא נמצא בספרייה. בחר קובץ אחר.') : translate('עוד לא נבחר קליפ')}
          </span>
        )}
      </div>
      {caption && (
        <figcaption>
          <EventText text={caption} />
        </figcaption>
      )}
    </figure>
  );
}

function Player({ kind, url, volume }: { kind: 'video' | 'audio'; url: string; volume: number }) {
  const player = useRef<HTMLVideoElement & HTMLAudioElement>(null);
  useEffect(() => {
    // React has no volume prop, so it is set on the element. Browsers throw for a volume outside 0
    // to 1. Being an effect of its own, it doesn't load the clip again when the slider moves.
    player.current!.volume = clampToUnit(volume);
  }, [volume]);
  useEffect(() => {
    // Kept in a variable because the ref is already empty when the cleanup runs after unmounting.
    const media = player.current!;
    // Set here and not in the markup, so that an effect that runs again after its cleanup gives
    // the element its address back.
    media.src = url;
    return () => releasePlayer(media);
  }, [url]);
  const shared = { ref: player, controls: true, preload: 'metadata' } as const;
  if (kind === 'video') return <video {...shared} playsInline />;
  return (
    <>
      <MediaThumb url={url} kind="audio" size="lg" showDuration={false} />
      <audio {...shared} />
    </>
  );
}
