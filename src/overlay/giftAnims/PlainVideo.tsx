import { type PlayerProps, type Sources, usePlayer } from './usePlayer';

/** Plays a video that the browser can show as it is. */
export function PlainVideo({ src, soundSrc, ownSound, className, style, ...player }: PlayerProps & Sources) {
  const { video, audio } = usePlayer({ src, soundSrc, ownSound }, player);
  return (
    <>
      <video {...video} className={className} style={{ objectFit: 'contain', ...style }} />
      {audio}
    </>
  );
}
