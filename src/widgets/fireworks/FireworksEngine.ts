import { Group, OrthographicCamera, Scene, WebGLRenderer } from 'three';
import { isPaused, watchPaused } from '@/core/time/frameLoop';
import { type CanvasSize, loadImage } from '@/overlay/reactions';
import { hideEmpty } from '@/overlay/reactions/hideEmpty';
import { Pace } from '@/overlay/reactions/Pace';
import { FireworkBurst } from './burst/FireworkBurst';
import { mosaicMaterial } from './burst/GiftMosaic';
import { nameMaterial } from './burst/NameSprite';
import { disposeGroup, square } from './drawing/elements';
import { flameMaterial, glowSpriteMaterial, pictureMaterial, ringMaterial } from './drawing/materials';
import { releaseTextures, whiteTexture } from './drawing/textures';
import { FireworkRocket } from './FireworkRocket';
import { FireworkSound } from './FireworkSound';
import {
  burstPlace,
  type FireworkLaunch,
  flightSeconds,
  type LaunchQueueEntry,
  launchAllowed,
  mergeLaunch,
  type Place,
} from './rules';
import type { FireworksOptions } from './settings';
import { SparkBatch } from './sparks/SparkBatch';
import { SparkField } from './sparks/SparkField';

/** So many of the world's lengths are a frame unit. */
const lengthsInUnit = 3;
/** So many frames without anything in them end the loop: the last one has to be seen empty. */
const emptyFrames = 3;
const longestStep = 0.5;
/** The page waits until the graphics card has given everything back, and would do so while it changes. */
const releaseAfterMs = 1000;
/** What was under way when the page was hidden is over when it is shown again so much later. */
const forgottenAfterMs = 10_000;

const longestWarmUpMs = 2000;
const wholeSky = [4000, 4000] as const;

const loudness = ({ enableSound, volume }: FireworksOptions): number => (enableSound ? volume : 0);

/** Fireworks in a world of its own lengths, from the lower left corner to the right and upwards. */
export class FireworksEngine {
  private readonly renderer: WebGLRenderer;
  private readonly scene = new Scene();
  private readonly camera = new OrthographicCamera(0, 1080, 1080, 0, 0.1, 2000);
  private readonly sparks = new SparkField();
  private readonly batch = new SparkBatch(this.sparks);
  private readonly sound: FireworkSound;
  private readonly warmed = new Group();
  private readonly unwatch: () => void;
  private readonly queue: LaunchQueueEntry[] = [];
  private rockets: FireworkRocket[] = [];
  private bursts: FireworkBurst[] = [];
  private world = { width: 1080, height: 1080 };
  private size: CanvasSize | null = null;
  private readonly pace = new Pace();
  private frame: number | null = null;
  private last = 0;
  private lastLaunch = Number.NEGATIVE_INFINITY;
  private idleFrames = 0;
  private frameMs = 16.7;
  private disposed = false;

  /** Fails where the browser can't draw in three dimensions. A canvas serves one engine only. */
  constructor(
    private readonly canvas: HTMLCanvasElement,
    private settings: FireworksOptions,
  ) {
    this.renderer = new WebGLRenderer({ canvas, alpha: true, antialias: false });
    this.renderer.setClearColor(0x000000, 0);
    // To ask for errors stops the page until the graphics card has an answer.
    this.renderer.debug.checkShaderErrors = import.meta.env.DEV;
    this.camera.position.z = 1000;
    this.scene.add(this.batch.mesh);
    this.sound = new FireworkSound(loudness(settings));
    this.unwatch = watchPaused(canvas, paused => {
      if (!paused) this.wake();
    });
  }

  configure(settings: FireworksOptions): void {
    this.settings = settings;
    this.sound.setVolume(loudness(settings));
  }

  resize(size: CanvasSize): void {
    const { w, h, unit } = size;
    if (!(w > 0 && h > 0 && unit > 0)) return;
    const length = unit / lengthsInUnit;
    this.world = { width: w / length, height: h / length };
    this.camera.right = this.world.width;
    this.camera.top = this.world.height;
    this.camera.updateProjectionMatrix();
    this.size = size;
    this.fit();
    this.wake();
  }

  launch(launch: FireworkLaunch): void {
    if (this.disposed || isPaused(this.canvas)) return;
    this.wake();
    mergeLaunch(this.queue, launch);
    this.pump(performance.now());
  }

  /** Takes everything out of the sky. */
  clear(): void {
    for (const each of [...this.rockets, ...this.bursts]) each.dispose();
    this.rockets = [];
    this.bursts = [];
    this.queue.length = 0;
    this.sparks.clear();
    this.sound.stop();
    this.wake();
  }

  dispose(): void {
    this.disposed = true;
    this.sound.stop();
    if (this.frame !== null) cancelAnimationFrame(this.frame);
    this.unwatch();
    setTimeout(() => this.release(), releaseAfterMs);
  }

  private release(): void {
    this.clear();
    disposeGroup(this.scene);
    disposeGroup(this.warmed);
    releaseTextures();
    this.renderer.forceContextLoss();
    this.renderer.dispose();
  }

  private fit(): void {
    if (!this.size) return;
    const { w, h, ratio } = this.size;
    this.renderer.setPixelRatio(ratio * this.pace.detail);
    this.renderer.setSize(w, h, false);
  }

  /** Fireworks that keep others waiting. */
  private get active(): number {
    return this.rockets.length + this.bursts.filter(({ holding }) => holding).length;
  }

  private pump(now: number): void {
    const { maxAtOnce } = this.settings;
    if (this.queue.length && launchAllowed(this.active, maxAtOnce, now - this.lastLaunch)) {
      this.lastLaunch = now;
      const { launch, count } = this.queue.shift()!;
      this.start({ ...launch, count });
    }
    if (this.queue.length && this.active >= maxAtOnce) this.bursts.find(({ holding }) => holding)?.hurry();
  }

  private start(launch: FireworkLaunch): void {
    const { style, rocketSpeed, trailDensity, fireworkScale, enableSound } = this.settings;
    const place = this.freePlace();
    const duration = flightSeconds(rocketSpeed);
    // It is on its way while the rocket is.
    loadImage(launch.giftImageUrl ?? '');
    this.rockets.push(
      new FireworkRocket(this.scene, this.sparks, {
        place,
        duration,
        trailDensity,
        scale: fireworkScale / 100,
        profilePictureUrl: launch.profilePictureUrl,
        rider: style === 'rider',
        onExplode: () => this.explode(place, launch),
      }),
    );
    if (enableSound) this.sound.launch(duration);
  }

  /** Of a few places the one farthest from all that is shown: a gift must not cover another viewer's name. */
  private freePlace(): Place {
    const taken = [...this.rockets, ...this.bursts].map(({ place }) => place);
    const distance = ({ x, y }: Place) =>
      Math.min(...taken.map(other => Math.hypot(other.x - x, other.y - y)));
    const places = Array.from({ length: taken.length ? 8 : 1 }, () => burstPlace(this.settings, this.world));
    return places.reduce((best, each) => (distance(each) > distance(best) ? each : best));
  }

  private explode(place: Place, launch: FireworkLaunch): void {
    this.bursts.push(new FireworkBurst(this.scene, this.sparks, place, launch, this.settings, this.world));
    if (this.settings.enableSound) this.sound.explode();
  }

  private wake(): void {
    if (this.frame !== null || this.disposed || isPaused(this.canvas)) return;
    const now = performance.now();
    const isOld = now - this.last > forgottenAfterMs;
    this.idleFrames = 0;
    this.last = now;
    this.frame = requestAnimationFrame(this.tick);
    if (isOld) this.clear();
  }

  private readonly tick = (now: number): void => {
    this.frame = null;
    if (this.disposed || isPaused(this.canvas)) return;
    const seconds = Math.min(longestStep, Math.max(0, (now - this.last) / 1000));
    this.last = now;
    this.adapt(seconds);
    if (this.pace.frame(1000 * seconds, this.idleFrames === 0)) this.fit();
    this.pump(now);
    this.sparks.update(seconds);
    this.rockets = this.advance(this.rockets, seconds);
    this.bursts = this.advance(this.bursts, seconds);
    this.batch.update();
    this.renderer.render(this.scene, this.camera);
    const busy = this.rockets.length + this.bursts.length + this.sparks.count + this.queue.length > 0;
    hideEmpty(this.canvas, !busy);
    this.idleFrames = busy ? 0 : this.idleFrames + 1;
    if (this.idleFrames < emptyFrames) this.frame = requestAnimationFrame(this.tick);
  };

  /** Answers those that go on. */
  private advance<Each extends FireworkRocket | FireworkBurst>(list: Each[], seconds: number): Each[] {
    for (const each of list) {
      each.update(seconds);
      if (each.dead) each.dispose();
    }
    return list.filter(({ dead }) => !dead);
  }

  /** Fewer sparks fly where frames take too long. */
  private adapt(seconds: number): void {
    if (seconds <= 0 || seconds > 0.25) return;
    this.frameMs += (seconds * 1000 - this.frameMs) * 0.08;
    if (this.frameMs > 22) this.sparks.density = Math.max(0.35, this.sparks.density - 0.6 * seconds);
    else if (this.frameMs < 18) this.sparks.density = Math.min(1, this.sparks.density + 0.25 * seconds);
  }

  /**
   * Has every shading made beside the page, which would otherwise stand still for the first rocket and again for the
   * first burst. To be awaited before anything is drawn.
   */
  async prepare(): Promise<void> {
    const white = whiteTexture();
    const materials = [
      glowSpriteMaterial([1, 1, 1], 1, 1),
      ringMaterial([1, 1, 1]),
      flameMaterial(),
      pictureMaterial({ alpha: 0 }),
      nameMaterial(white, 1, 'rainbow'),
      mosaicMaterial(white, 20, 1),
    ];
    for (const material of materials) this.warmed.add(square(...wholeSky, material, [0, 0, 0]));
    this.scene.add(this.warmed);
    try {
      await this.renderer.compileAsync(this.scene, this.camera);
      await this.drawUnseen();
    } catch {
      // They are then made when they are first needed.
    }
    this.scene.remove(this.warmed);
  }

  /** Without a graphics card the browser makes the shadings ready only when they are drawn, and the page would wait. */
  private async drawUnseen(): Promise<void> {
    const { renderer } = this;
    const gl = renderer.getContext() as WebGL2RenderingContext;
    // On the canvas itself: for any other target they would be made in another way.
    hideEmpty(this.canvas, true);
    renderer.setSize(1, 1, false);
    renderer.render(this.scene, this.camera);
    const drawn = gl.fenceSync(gl.SYNC_GPU_COMMANDS_COMPLETE, 0);
    gl.flush();
    const end = performance.now() + longestWarmUpMs;
    while (drawn && gl.getSyncParameter(drawn, gl.SYNC_STATUS) !== gl.SIGNALED && performance.now() < end)
      await new Promise(go => setTimeout(go, 20));
    gl.deleteSync(drawn);
    renderer.clear();
  }
}
