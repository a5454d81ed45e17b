import { customFontFamily, customFontFile } from './rules';

export interface CatalogFont {
  id: string;
  /** Also the name that pickers show. */
  family: string;
  name: string;
  hebrew: boolean;
  /** Completes when text can be drawn in the font, on a canvas too. */
  load: () => Promise<void>;
}

type Sheets = Record<number, () => Promise<unknown>>;

function font(id: string, family: string, sheets: Sheets, hebrew = false): CatalogFont {
  return { id, family, name: family, hebrew, load: () => loadFaces(family, sheets) };
}

/**
 * One sheet for each weight. A sheet only names the font's files: the browser fetches them on first use. All of them
 * come, whatever letters they are for: as long as one is missing, the browser looks for a font in its place whenever
 * letters come in a new size, which held up a chat's first lines.
 */
async function loadFaces(family: string, sheets: Sheets): Promise<void> {
  await Promise.all(Object.values(sheets).map(fetchSheet => fetchSheet()));
  const faces = [...(document.fonts ?? [])].filter(face => face.family.replace(/["']/g, '') === family);
  await Promise.all(faces.map(face => face.load()));
}

/** Every page's base styles name the files, but those too are fetched on first use. */
const inBaseStyles: Sheets = {};

/** In the order in which pickers list them. */
export const fontCatalog: readonly CatalogFont[] = [
  font('rubik', 'Rubik', inBaseStyles, true),
  font('assistant', 'Assistant', inBaseStyles, true),
  font(
    'fredoka',
    'Fredoka',
    { 500: () => import('@fontsource/fredoka/500.css'), 700: () => import('@fontsource/fredoka/700.css') },
    true,
  ),
  font('bebas', 'Bebas Neue', { 400: () => import('@fontsource/bebas-neue/400.css') }),
  font('bungee', 'Bungee', { 400: () => import('@fontsource/bungee/400.css') }),
  font('luckiest', 'Luckiest Guy', { 400: () => import('@fontsource/luckiest-guy/400.css') }),
  font('orbitron', 'Orbitron', {
    500: () => import('@fontsource/orbitron/500.css'),
    800: () => import('@fontsource/orbitron/800.css'),
  }),
  font('pressstart', 'Press Start 2P', { 400: () => import('@fontsource/press-start-2p/400.css') }),
  font('righteous', 'Righteous', { 400: () => import('@fontsource/righteous/400.css') }),
  font('russo', 'Russo One', { 400: () => import('@fontsource/russo-one/400.css') }),
  font('cinzel', 'Cinzel', {
    500: () => import('@fontsource/cinzel/500.css'),
    800: () => import('@fontsource/cinzel/800.css'),
  }),
  font('rubikmono', 'Rubik Mono One', { 400: () => import('@fontsource/rubik-mono-one/400.css') }),
];

export const catalogFont = (value: unknown): CatalogFont | undefined =>
  fontCatalog.find(({ id }) => id === value);

/**
 * The font-family list for a font choice, or null where the widget keeps its own font. Letters that the
 * font lacks, Hebrew above all, are drawn in Rubik. `tools/emojiFonts.mjs` tells why emoji have a font of their own.
 */
export function fontStack(value: unknown): string | null {
  const file = customFontFile(value);
  const family = file ? customFontFamily(file) : catalogFont(value)?.family;
  return family ? `'${family}', 'Rubik', sans-serif, emoji` : null;
}
