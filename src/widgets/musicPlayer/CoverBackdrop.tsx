import { useEffect, useRef } from 'react';

interface CoverBackdropProps {
  /** Its address; empty for none. */
  cover: string;
  accent: string;
}

const width = 160;
const height = 120;

/** The song's picture, blurred into a backdrop. It is drawn once: a blur of the browser's own costs time in every frame. */
export function CoverBackdrop({ cover, accent }: CoverBackdropProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    const context = canvas.current?.getContext('2d');
    if (!context) return;
    const gradient = context.createLinearGradient(0, 0, width, height);
    gradient.addColorStop(0, accent);
    gradient.addColorStop(1, '#120a1c');
    context.fillStyle = gradient;
    context.fillRect(0, 0, width, height);
    darken(context);
    if (!cover) return;
    const picture = new Image();
    picture.referrerPolicy = 'no-referrer';
    picture.onload = () => {
      context.filter = 'blur(10px) saturate(1.35)';
      context.drawImage(picture, -16, -16, width + 32, height + 32);
      darken(context);
    };
    picture.src = cover;
    return () => {
      picture.onload = null;
    };
  }, [cover, accent]);
  return <canvas ref={canvas} className="mp-backdrop" width={width} height={height} />;
}

/** White letters must read on any cover. */
function darken(context: CanvasRenderingContext2D) {
  context.filter = 'none';
  context.fillStyle = '#0007';
  context.fillRect(0, 0, width, height);
}
