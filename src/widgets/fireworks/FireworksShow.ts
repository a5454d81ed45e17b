import { untilLoaded } from '@/core/browser/untilLoaded';
import type { CanvasSize, SceneEngine } from '@/overlay/reactions';
import { drawStill } from './drawStill';
import type { FireworksEngine } from './FireworksEngine';
import type { FireworkLaunch } from './rules';
import type { FireworksOptions } from './settings';

/**
 * Stands in for the engine until the first rocket flies. What draws in three dimensions is large, and many a stream sees
 * no gift that is worth a firework.
 */
export class FireworksShow implements SceneEngine<FireworksOptions> {
  private engine: FireworksEngine | null = null;
  private state: 'resting' | 'started' | 'unsupported' = 'resting';
  /** What was to fly while the engine was on its way. */
  private waiting: FireworkLaunch[] = [];
  private size: CanvasSize | null = null;
  private over = false;
  private posed = false;

  constructor(
    private canvas: HTMLCanvasElement,
    private settings: FireworksOptions,
    private readonly onUnsupported: () => void,
  ) {}

  configure(settings: FireworksOptions): void {
    this.settings = settings;
    this.engine?.configure(settings);
  }

  resize(size: CanvasSize): void {
    this.size = size;
    this.engine?.resize(size);
  }

  launch(launch: FireworkLaunch): void {
    if (this.state === 'unsupported') return;
    if (this.engine) this.engine.launch(launch);
    else this.waiting.push(launch);
    if (this.state === 'resting') void this.load();
  }

  clear(): void {
    this.waiting = [];
    this.engine?.clear();
  }

  pose(): void {
    if (this.size) drawStill(this.canvas, this.size, this.settings);
    this.posed = true;
  }

  dispose(): void {
    this.over = true;
    this.canvas.remove();
    this.engine?.dispose();
    this.engine = null;
  }

  private async load(): Promise<void> {
    this.state = 'started';
    const { FireworksEngine } = await untilLoaded(() => import('./FireworksEngine'));
    if (this.over) return;
    if (this.posed) {
      // A canvas on which a picture was drawn can't show three dimensions any more.
      const fresh = document.createElement('canvas');
      this.canvas.replaceWith(fresh);
      this.canvas = fresh;
    }
    let engine: FireworksEngine;
    try {
      engine = new FireworksEngine(this.canvas, this.settings);
    } catch {
      this.state = 'unsupported';
      this.onUnsupported();
      return;
    }
    await engine.prepare();
    if (this.over) {
      engine.dispose();
      return;
    }
    this.engine = engine;
    engine.configure(this.settings);
    if (this.size) engine.resize(this.size);
    for (const launch of this.waiting.splice(0)) engine.launch(launch);
  }
}
