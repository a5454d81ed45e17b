import { type RefObject, useEffect } from 'react';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { startFrameLoop } from '@/core/time/frameLoop';
import { AlphaPainter } from './AlphaPainter';

/** Draws each new frame of a packed video on the canvas; nothing is drawn while the video stands. */
export function usePackedVideo(
  anim: TikTokAnim,
  videoRef: RefObject<HTMLVideoElement | null>,
  canvasRef: RefObject<HTMLCanvasElement | null>,
): void {
  useEffect(() => {
    const video = videoRef.current;
    const canvas = canvasRef.current;
    if (!video || !canvas) return;
    const painter = new AlphaPainter(canvas, anim);
    const draw = () => painter.draw(video);
    const sizes = new ResizeObserver(() => {
      if (painter.resize(canvas.clientWidth, canvas.clientHeight, devicePixelRatio)) draw();
    });
    sizes.observe(canvas);
    // The frame on which the video rests.
    video.addEventListener('seeked', draw);
    const stopFrames = eachFrame(video, canvas, draw);
    return () => {
      stopFrames();
      video.removeEventListener('seeked', draw);
      sizes.disconnect();
      painter.destroy();
    };
  }, [anim, videoRef, canvasRef]);
}

function eachFrame(video: HTMLVideoElement, canvas: HTMLCanvasElement, draw: () => void): () => void {
  if ('requestVideoFrameCallback' in video) {
    const frame = () => {
      draw();
      request = video.requestVideoFrameCallback(frame);
    };
    let request = video.requestVideoFrameCallback(frame);
    return () => video.cancelVideoFrameCallback(request);
  }
  const element: HTMLVideoElement = video;
  const loop = startFrameLoop(canvas, () => {
    draw();
    return !element.paused;
  });
  element.addEventListener('play', loop.wake);
  return () => {
    element.removeEventListener('play', loop.wake);
    loop.stop();
  };
}
