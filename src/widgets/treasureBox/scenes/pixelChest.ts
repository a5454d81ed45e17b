/** Drawn as games once were. Each letter is a square of its colour, each blank is none. */
export const pixelColors: Readonly<Record<string, string>> = {
  k: '#1b1030',
  b: '#a35a23',
  l: '#d98a3d',
  d: '#74380f',
  g: '#ffcf3f',
  y: '#fff2a6',
  w: '#ffffff',
};

export const pixelLid = [
  '   kkkkkkkkkkkk   ',
  '  kllgllllllgllk  ',
  ' kbllgllllllgllbk ',
  ' kbbbgbbbbbbgbbbk ',
  ' kddbgbbbbbbgbddk ',
];

export const pixelBody = [
  'kkkkkkkkkkkkkkkkkk',
  'kgggggggggggggggggk'.slice(0, 17).concat('k'),
  'kbbbgbbbbbbbbgbbbk',
  'kbbbgbbbbbbbbgbbbk',
  'kdddgddddddddgdddk',
  'kbbbgbbbbbbbbgbbbk',
  'kdddgddddddddgdddk',
  'kkkkkkkkkkkkkkkkkk',
];

export const pixelLock = ['kkkk', 'kyyk', 'kgkk', 'kggk', 'kkkk'];

export const pixelGold = ['   y  g   y g   ', '  ygggyggygggy  ', ' yggygggyggygggy '.slice(0, 16)];
