import { type PlayerProps, usePlayer } from './usePlayer';

interface PlainVideoProps extends PlayerProps {
  src: string;
  soundSrc?: string | null;
}

/** Plays a video that the browser can show as it is. */
export function PlainVideo({ src, soundSrc, className, style, ...player }: PlainVideoProps) {
  const { video, audio } = usePlayer({ src, soundSrc }, player);
  return (
    <>
      <video {...video} className={className} style={{ objectFit: 'contain', ...style }} />
      {audio}
    </>
  );
}
