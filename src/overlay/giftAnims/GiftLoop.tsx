import { type ReactNode, useState } from 'react';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { AlphaVideo } from './AlphaVideo';
import { GiftAnimVideo } from './GiftAnimVideo';
import { PlainVideo } from './PlainVideo';
import './giftLoop.css';

/** An animation that is `ready`, a packed one, or the streamer's own video. */
export type GiftLoopSource = { anim: string } | { packed: TikTokAnim } | { url: string };

interface GiftLoopProps {
  source: GiftLoopSource;
  /** Stands there until there is something to see, and for good when the video can't be played. */
  picture: ReactNode;
  /** It never rests between its plays. */
  restless?: boolean;
  paused?: boolean;
}

/** A gift's art that moves for as long as it stands on the stream. It fills the element that it stands in. */
export const GiftLoop = ({ source, ...loop }: GiftLoopProps) => (
  <Loop
    key={'anim' in source ? source.anim : 'url' in source ? source.url : source.packed.id}
    {...{ source, ...loop }}
  />
);

function Loop({ source, picture, restless = false, paused }: GiftLoopProps) {
  const [state, setState] = useState<'loading' | 'seen' | 'failed'>('loading');
  const player = {
    loop: true,
    idle: !restless,
    paused,
    onSeen: () => setState('seen'),
    onFail: () => setState('failed'),
    className: 'ga-video',
  };
  return (
    <span className="ga-loop" data-seen={state === 'seen' ? '' : undefined}>
      <span className="ga-still">{picture}</span>
      {state === 'failed' ? null : 'anim' in source ? (
        <GiftAnimVideo {...player} id={source.anim} card />
      ) : 'url' in source ? (
        <PlainVideo {...player} src={source.url} />
      ) : (
        <AlphaVideo {...player} anim={source.packed} />
      )}
    </span>
  );
}
