import { catalogFont } from './fontCatalog';
import { customFontFamily, customFontFile } from './rules';

const loads = new Map<string, Promise<void>>();

/**
 * Loads a font choice, once for each page however many widgets ask. The promise never fails: text whose font
 * can't be had stays in Rubik.
 */
export function loadFont(value: unknown): Promise<void> {
  const key = String(value ?? '');
  const known = loads.get(key);
  if (known) return known;
  const load = start(value);
  loads.set(key, load);
  return load;
}

async function start(value: unknown): Promise<void> {
  const file = customFontFile(value);
  if (file) {
    await loadCustom(file).catch(error => console.warn('custom font failed to load', file, error));
  } else {
    await catalogFont(value)
      ?.load()
      .catch(error => console.warn('font failed to load', value, error));
  }
}

async function loadCustom(file: string): Promise<void> {
  if (typeof FontFace === 'undefined' || !document.fonts) return;
  // Declared for every weight: a variable font then shows its real ones, and no browser thickens a
  // display font that has only one.
  const face = new FontFace(customFontFamily(file), `url("/fonts/${file}")`, { weight: '100 900' });
  await face.load();
  document.fonts.add(face);
}
