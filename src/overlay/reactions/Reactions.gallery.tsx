import { type CSSProperties, useRef } from 'react';
import { glowLayers, glowStyles, resolveGlow } from '@/overlay/looks';
import {
  drawContain,
  drawCover,
  drawWithGlow,
  fitCanvas,
  loadImage,
  rgbaOf,
  roundRectPath,
  sampleReaction,
  useCanvasSize,
} from '.';

const backs = ['#1b2436', '#f3e3c7'];

/** Sample viewers with their gifts, in each style of glow; drawn anew when the window changes its size. */
export const Sprites = () =>
  glowStyles.slice(1).map((style, index) => (
    <div key={style} style={{ '--u': '2px', height: 110, background: backs[index % 2] } as CSSProperties}>
      <Row style={style} />
    </div>
  ));

function Row({ style }: { style: string }) {
  const canvas = useRef<HTMLCanvasElement>(null);
  useCanvasSize(canvas, size => {
    const context = canvas.current?.getContext('2d');
    if (!canvas.current || !context) return;
    fitCanvas(canvas.current, size);
    const settings = {
      'lk.glowOn': true,
      'lk.glow': style,
      'lk.glowMode': 'custom',
      'lk.glowColor': '#ffb648',
    };
    const layers = glowLayers(resolveGlow({ kind: 'text', settings }));
    const draw = () => {
      context.setTransform(size.ratio, 0, 0, size.ratio, 0, 0);
      context.clearRect(0, 0, size.w, size.h);
      for (let index = 0; index < 8; index++) {
        const { viewer, gift } = sampleReaction(index);
        const [x, y, side] = [25 * size.unit + index * 45 * size.unit, 28 * size.unit, 28 * size.unit];
        const face = loadImage(viewer.avatar, draw);
        const picture = loadImage(gift.image, draw);
        drawWithGlow(context, layers, side * size.ratio, '#ffffff', () => {
          roundRectPath(context, x - side / 2, y - side / 2, side, side, side / 4);
          context.fillStyle = rgbaOf('222222', 1);
          context.fill();
        });
        if (face) drawCover(context, face, x - side / 2 + 2, y - side / 2 + 2, side - 4, side * 0.7);
        if (picture) drawContain(context, picture, x, y, side * 0.7, side * 0.7);
      }
    };
    draw();
  });
  return <canvas ref={canvas} style={{ width: '100%', height: '100%' }} />;
}
