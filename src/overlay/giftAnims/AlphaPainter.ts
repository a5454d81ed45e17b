/*
 * Draws the current frame of a packed video on a canvas through WebGL, with colour from one
 * rectangle of the frame and opacity from another. The constructor builds the program, texture and
 * corner buffer, and `draw` relies on them staying bound. When the context is lost they are
 * dropped and `draw` does nothing until the restored context has built them anew. Without WebGL
 * the painter stays idle. `destroy` comes last, as it removes the listeners that bring the objects
 * back.
 */
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';

/**
 * Corners run from 0 to 1 with y upwards, while the frame is uploaded with its top row first, so y
 * is turned over: corner (0, 0) lands at the bottom left and reads place (0, 1).
 */
const vertexShader = `
attribute vec2 corner;
varying vec2 place;
void main() {
  place = vec2(corner.x, 1.0 - corner.y);
  gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
}`;

/**
 * The colour is multiplied by alpha because the context is created with premultiplied alpha. The
 * mask is grey, so one channel is enough.
 */
const fragmentShader = `
precision mediump float;
uniform sampler2D frame;
uniform vec4 colors;
uniform vec4 alphas;
varying vec2 place;
void main() {
  vec3 color = texture2D(frame, colors.xy + place * colors.zw).rgb;
  float alpha = texture2D(frame, alphas.xy + place * alphas.zw).r;
  gl_FragColor = vec4(color * alpha, alpha);
}`;

interface Owned {
  program: WebGLProgram;
  texture: WebGLTexture;
  corners: WebGLBuffer;
}

/** Joins the colours and the transparency that lie side by side in each frame of a packed animation. */
export class AlphaPainter {
  private readonly gl: WebGLRenderingContext | null;
  /**
   * Null when there is no WebGL, when the program didn't link, and while the context is lost.
   */
  private owned: Owned | null = null;

  constructor(
    private readonly canvas: HTMLCanvasElement,
    private readonly anim: TikTokAnim,
  ) {
    canvas.width = anim.w;
    canvas.height = anim.h;
    this.gl = canvas.getContext('webgl', { alpha: true, premultipliedAlpha: true, antialias: false });
    this.prepare();
    canvas.addEventListener('webglcontextlost', this.lose);
    canvas.addEventListener('webglcontextrestored', this.prepare);
  }

  /** Never larger than the animation itself: more pixels would only cost. Answers whether it has to be drawn anew. */
  resize(shownWidth: number, shownHeight: number, pixelRatio: number): boolean {
    const { canvas, anim } = this;
    // The smaller ratio, as the picture is shown whole. An animation of 400 by 800 shown in 100 by
    // 100 at a pixel ratio of 2 gives 0.125, then a scale of 0.25 and a canvas of 100 by 200.
    const shown = Math.min(shownWidth / anim.w, shownHeight / anim.h);
    const scale = shown > 0 ? Math.min(1, pixelRatio * shown) : 1;
    const width = Math.max(1, Math.round(anim.w * scale));
    const height = Math.max(1, Math.round(anim.h * scale));
    // Setting a canvas's size empties it even when the number is the same.
    if (canvas.width === width && canvas.height === height) return false;
    canvas.width = width;
    canvas.height = height;
    return true;
  }

  draw(video: HTMLVideoElement): void {
    const { gl, owned, canvas } = this;
    if (!gl || !owned || video.readyState < HTMLMediaElement.HAVE_CURRENT_DATA) return;
    // The viewport doesn't follow the canvas when `resize` changes it.
    gl.viewport(0, 0, canvas.width, canvas.height);
    gl.clear(gl.COLOR_BUFFER_BIT);
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGB, gl.RGB, gl.UNSIGNED_BYTE, video);
    gl.drawArrays(gl.TRIANGLE_STRIP, 0, 4);
  }

  /** The context itself goes only with its canvas: one that is still in the page may be given to another painter. */
  destroy(): void {
    const { gl, owned, canvas } = this;
    canvas.removeEventListener('webglcontextlost', this.lose);
    canvas.removeEventListener('webglcontextrestored', this.prepare);
    if (!gl) return;
    if (owned) {
      gl.deleteTexture(owned.texture);
      gl.deleteBuffer(owned.corners);
      gl.deleteProgram(owned.program);
    }
    this.owned = null;
    // Put off to a later task, so that a canvas on its way out of the page has left it by then.
    setTimeout(() => {
      if (!canvas.isConnected) gl.getExtension('WEBGL_lose_context')?.loseContext();
    });
  }

  /** Graphics drivers restart now and then. Unless the event is held back, the canvas stays empty for good. */
  private readonly lose = (event: Event) => {
    event.preventDefault();
    this.owned = null;
  };

  /**
   * An arrow field, like `lose`, so that it keeps `this` as a listener and can be removed by the
   * same reference. Fields are set before the constructor's body runs, which calls it.
   */
  private readonly prepare = () => {
    const program = this.gl && link(this.gl);
    if (this.gl && program) this.owned = setUp(this.gl, program, this.anim);
  };
}

function link(gl: WebGLRenderingContext): WebGLProgram | null {
  const program = gl.createProgram();
  for (const [type, source] of [
    [gl.VERTEX_SHADER, vertexShader],
    [gl.FRAGMENT_SHADER, fragmentShader],
  ] as const) {
    const shader = gl.createShader(type);
    if (!shader) return null;
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
    // It stays as long as the program needs it.
    gl.deleteShader(shader);
  }
  gl.linkProgram(program);
  // A shader that didn't compile shows up here too, since the program then can't link.
  return gl.getProgramParameter(program, gl.LINK_STATUS) ? program : null;
}

function setUp(gl: WebGLRenderingContext, program: WebGLProgram, anim: TikTokAnim): Owned {
  // biome-ignore lint/correctness/useHookAtTopLevel: a method of the drawing context
  gl.useProgram(program);
  gl.clearColor(0, 0, 0, 0);

  const corners = gl.createBuffer();
  gl.bindBuffer(gl.ARRAY_BUFFER, corners);
  // Bottom left, bottom right, top left, top right: the order in which a strip of two triangles
  // covers the canvas.
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([0, 0, 1, 0, 0, 1, 1, 1]), gl.STATIC_DRAW);
  const corner = gl.getAttribLocation(program, 'corner');
  gl.enableVertexAttribArray(corner);
  gl.vertexAttribPointer(corner, 2, gl.FLOAT, false, 0, 0);

  const texture = gl.createTexture();
  gl.bindTexture(gl.TEXTURE_2D, texture);
  for (const filter of [gl.TEXTURE_MIN_FILTER, gl.TEXTURE_MAG_FILTER])
    gl.texParameteri(gl.TEXTURE_2D, filter, gl.LINEAR);
  // WebGL 1 samples a texture whose sides aren't powers of two only with clamped edges and no
  // mipmaps, and video frames seldom have such sides.
  for (const wrap of [gl.TEXTURE_WRAP_S, gl.TEXTURE_WRAP_T])
    gl.texParameteri(gl.TEXTURE_2D, wrap, gl.CLAMP_TO_EDGE);

  const { videoW, videoH, rgb, alpha } = anim;
  for (const [name, [x, y, width, height]] of [
    ['colors', rgb],
    ['alphas', alpha],
  ] as const) {
    const place = gl.getUniformLocation(program, name);
    // From pixels to fractions of the frame: an x of 300 in a video 1200 wide becomes 0.25.
    gl.uniform4f(place, x / videoW, y / videoH, width / videoW, height / videoH);
  }
  return { program, texture, corners };
}
