import {
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { isPaused, watchPaused } from '@/core/time/frameLoop';
import { type CanvasSize, useCanvasSize } from './canvasSize';
import './reactions.css';

/** What draws a widget's effect on a canvas; most are a `CanvasEngine`. */
export interface SceneEngine<Config> {
  configure(config: Config): void;
  resize(size: CanvasSize): void;
  dispose(): void;
  onFailure?: (error: unknown) => void;
  /** Sets up a scene at rest, for a still. */
  pose?(): void;
  /** Plays a sample, for previews. */
  sample?(): void;
}

interface Scene<Engine> {
  canvas: HTMLCanvasElement;
  /** Null where this browser can't draw it. */
  engine: Engine | null;
  size: CanvasSize;
}

/** What is played before the scene has its size waits for it. */
const mostWaiting = 10;

interface EngineOptions {
  preview: boolean;
  /** Plays a sample in previews every so many milliseconds. */
  sampleMs?: number;
}

/**
 * Runs an engine for as long as the view is there, in its newest settings and size. Place `canvas` where the scene is to
 * be: it fills the nearest positioned element. `play` hands the engine over for whatever happens, unless nobody can see
 * it; what is missed then isn't made up for.
 */
export function useCanvasEngine<Config, Engine extends SceneEngine<Config>>(
  make: (canvas: HTMLCanvasElement) => Engine | null,
  config: Config,
  { preview, sampleMs }: EngineOptions,
): { canvas: ReactNode; play: (act: (engine: Engine) => void) => void } {
  const box = useRef<HTMLDivElement>(null);
  const scene = useRef<Scene<Engine> | null>(null);
  const waiting = useRef<((engine: Engine) => void)[]>([]);
  const [, setFailure] = useState(null);
  /** Thrown while React draws, so that the view disappears alone and is tried again. */
  const fail = (error: unknown) =>
    setFailure(() => {
      throw error;
    });

  const takeDown = () => {
    scene.current?.engine?.dispose();
    scene.current?.canvas.remove();
    scene.current = null;
  };
  const isStill = () => preview && box.current !== null && isPaused(box.current);

  const setUp = (size: CanvasSize) => {
    // In a still nothing can settle into what is new: it is set up from the start.
    if (isStill()) takeDown();
    if (!scene.current) {
      const canvas = document.createElement('canvas');
      box.current?.append(canvas);
      const engine = make(canvas);
      if (engine) engine.onFailure = fail;
      scene.current = { canvas, engine, size };
    }
    const { engine } = scene.current;
    scene.current.size = size;
    engine?.resize(size);
    if (isStill()) engine?.pose?.();
    for (const act of waiting.current.splice(0)) play(act);
  };

  const play = useCallback((act: (engine: Engine) => void) => {
    if (!box.current || isPaused(box.current)) return;
    if (!scene.current) waiting.current = [...waiting.current, act].slice(-mostWaiting);
    else if (scene.current.engine) act(scene.current.engine);
  }, []);

  useCanvasSize(
    box,
    size => {
      try {
        setUp(size);
      } catch (error) {
        fail(error);
      }
    },
    [preview],
  );

  const configure = useEffectEvent(() => {
    if (!scene.current) return;
    if (isStill()) setUp(scene.current.size);
    else scene.current.engine?.configure(config);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whenever there are other settings
  useEffect(() => configure(), [config]);

  // A tile that nobody points at any more would otherwise keep whatever moment it stopped at, and often an empty one.
  const settle = useEffectEvent(() => {
    const isPicture = box.current?.closest('.stage')?.hasAttribute('data-freeze');
    if (isPicture && scene.current?.engine?.pose) setUp(scene.current.size);
  });
  useEffect(() => (preview && box.current ? watchPaused(box.current, () => settle()) : undefined), [preview]);

  const leave = useEffectEvent(takeDown);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a preview has an engine of its own
  useLayoutEffect(() => () => leave(), [preview]);

  useEffect(() => {
    if (!preview || !sampleMs) return;
    const timer = setInterval(() => play(engine => engine.sample?.()), sampleMs);
    return () => clearInterval(timer);
  }, [preview, sampleMs, play]);

  return { canvas: <div ref={box} className="rx-scene" aria-hidden="true" />, play };
}
