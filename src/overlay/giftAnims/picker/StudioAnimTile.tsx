/*
 * Shows one animation of the picker's grid as a button, with a placeholder until its picture is
 * there. Coming into view starts the request, and the shared queue in `thumbnails` hands the
 * picture back through a callback that sets the state.
 */
import { useEffect, useRef, useState } from 'react';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { useNearView } from '@/overlay/editing/useNearView';
import { requestThumbnail } from './thumbnails';

interface StudioAnimTileProps {
  anim: TikTokAnim;
  selected: boolean;
  onPick: () => void;
}

/** A still of an animation; its picture is made when the tile comes into view. */
export function StudioAnimTile({ anim, selected, onPick }: StudioAnimTileProps) {
  const tile = useRef<HTMLButtonElement>(null);
  const seen = useNearView(tile, { margin: '0px' });
  const [picture, setPicture] = useState('');
  useEffect(() => {
    if (!seen) return;
    let wanted = true;
    // May call back at once when the picture is known. An empty answer means none could be made
    // and leaves the placeholder.
    requestThumbnail(anim, made => {
      if (wanted) setPicture(made);
    });
    // The request stays in the queue and its picture is still remembered; only this tile stops
    // listening.
    return () => {
      wanted = false;
    };
  }, [seen, anim]);
  return (
    <button
      ref={tile}
      type="button"
      className="tap-tile"
      aria-pressed={selected}
      aria-label={anim.id}
      onClick={onPick}
    >
      {picture ? <img src={picture} alt="" draggable={false} /> : <i className="tap-none" />}
      {anim.sound && (
        <span className="tap-sound" role="img" aria-label={translate('עם צליל')}>
          ♪
        </span>
      )}
    </button>
  );
}
