import { untilLoaded } from '@/core/untilLoaded';
import type { CanvasSize, SceneEngine } from '@/overlay/reactions';
import { drawStill } from './drawStill';
import type { FireworksEngine } from './FireworksEngine';
import type { FireworkLaunch } from './rules';
import type { FireworksSettings } from './settings';

/**
 * Stands in for the engine until the first rocket flies. What draws in three dimensions is large, and many a stream sees
 * no gift that is worth a firework.
 */
export class FireworksShow implements SceneEngine<FireworksSettings> {
  private loading: Promise<FireworksEngine | null> | null = null;
  private engine: FireworksEngine | null = null;
  private size: CanvasSize | null = null;
  private over = false;
  private posed = false;

  constructor(
    private canvas: HTMLCanvasElement,
    private settings: FireworksSettings,
    private readonly onUnsupported: () => void,
  ) {}

  configure(settings: FireworksSettings): void {
    this.settings = settings;
    this.engine?.configure(settings);
  }

  resize(size: CanvasSize): void {
    this.size = size;
    this.engine?.resize(size);
  }

  launch(launch: FireworkLaunch): void {
    this.loading ??= this.load();
    void this.loading.then(engine => engine?.launch(launch));
  }

  clear(): void {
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

  private async load(): Promise<FireworksEngine | null> {
    const { FireworksEngine } = await untilLoaded(() => import('./FireworksEngine'));
    if (this.over) return null;
    if (this.posed) {
      // A canvas on which a picture was drawn can't show three dimensions any more.
      const fresh = document.createElement('canvas');
      this.canvas.replaceWith(fresh);
      this.canvas = fresh;
    }
    try {
      this.engine = new FireworksEngine(this.canvas, this.settings);
    } catch {
      this.onUnsupported();
      return null;
    }
    if (this.size) this.engine.resize(this.size);
    return this.engine;
  }
}
