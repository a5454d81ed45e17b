// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest';
import { fontCatalog, fontStack, loadFont } from '.';

// The `document.fonts` that a test defines is a plain property, which neither of vitest's calls
// takes away.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  // The next file may have the same page.
  Reflect.deleteProperty(document, 'fonts');
});

it('names the font of a choice, with Rubik for the letters it lacks', () => {
  expect(fontStack('bebas')).toBe("'Bebas Neue', 'Rubik', sans-serif, emoji");
  expect(fontStack('FONT:Neon-0A1B2C3D.woff2')).toBe("'tavro-neon-0a1b2c3d', 'Rubik', sans-serif, emoji");
  // None of these names a font: the fourth has only seven hex digits, and the last has an
  // underscore before its eight.
  const others = ['', undefined, 'Arial', 'font:neon-0a1b2c3.woff2', 'font:my_neon-0a1b2c3d.ttf'];
  const unsafe = ['font:neon-0a1b2c3d.woff', 'font:../x-0a1b2c3d.ttf', "font:neon-0a1b2c3d.ttf'"];
  for (const value of [...others, ...unsafe]) expect(fontStack(value)).toBeNull();
});

// The promises are compared by identity: the second call must get the very one that the first
// stored.
it('loads a font once for the whole page', () => {
  const orbitron = fontCatalog.find(({ id }) => id === 'orbitron')!;
  const load = vi.spyOn(orbitron, 'load').mockResolvedValue();
  expect(loadFont('orbitron')).toBe(loadFont('orbitron'));
  expect(load).toHaveBeenCalledOnce();
});

it('goes on without a font that can’t be had, and says so once', async () => {
  const asked = vi.fn();
  vi.stubGlobal(
    'FontFace',
    class {
      constructor(...details: unknown[]) {
        asked(...details);
      }
      load = () => Promise.reject(new Error('gone'));
    },
  );
  // Without `document.fonts`, loading would return before it makes a FontFace. It is configurable
  // so that it can be deleted afterwards.
  Object.defineProperty(document, 'fonts', { configurable: true, value: { add: vi.fn() } });
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  await loadFont('font:neon-0a1b2c3d.woff2');
  // Gets the settled promise of the first call, hence one request and one warning below.
  await loadFont('font:neon-0a1b2c3d.woff2');
  // Leaves out the third argument, the weight range.
  expect(asked.mock.calls.map(call => call.slice(0, 2))).toEqual([
    ['tavro-neon-0a1b2c3d', 'url("/fonts/neon-0a1b2c3d.woff2")'],
  ]);
  expect(warn.mock.calls).toEqual([['custom font failed to load', 'neon-0a1b2c3d.woff2', new Error('gone')]]);
});
