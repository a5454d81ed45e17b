/** The four colours of a flame, from its dark edge to its core. */
export interface FlamePalette {
  /**
   * The upper part of the outer shape, fading to nothing at its tip.
   */
  deep: string;
  /**
   * The foot of the outer shape and the upper part of the body.
   */
  mid: string;
  bright: string;
  core: string;
}

/**
 * Picked by position, so inserting or moving an entry recolours whatever is drawn by index. The
 * first must exist: a negative index finds no entry and falls back to it.
 */
const flamePalettes: readonly FlamePalette[] = [
  { deep: '#b23200', mid: '#ff7a00', bright: '#ffc934', core: '#fff4cf' },
  { deep: '#34425e', mid: '#7f9cc4', bright: '#d6e6ff', core: '#ffffff' },
  { deep: '#76000f', mid: '#e3132f', bright: '#ff6b3d', core: '#ffe1c9' },
  { deep: '#06257f', mid: '#1f66ff', bright: '#5fd0ff', core: '#e9fbff' },
  { deep: '#0a541c', mid: '#20bf47', bright: '#a0ff5c', core: '#f1ffe2' },
  { deep: '#3b0a78', mid: '#8a3cff', bright: '#d38aff', core: '#fbefff' },
  { deep: '#7a0a48', mid: '#ff2d88', bright: '#ff9bd0', core: '#fff0f8' },
  { deep: '#054e58', mid: '#10b3b3', bright: '#79ffe9', core: '#effffd' },
  { deep: '#7a3a00', mid: '#ff9a1a', bright: '#ffd98a', core: '#fff8e6' },
  { deep: '#3d4a00', mid: '#b8d400', bright: '#efff7a', core: '#fdffe8' },
];

/** The palettes repeat from the eleventh on. */
export const flamePalette = (index: number): FlamePalette =>
  flamePalettes[index % flamePalettes.length] ?? flamePalettes[0]!;
