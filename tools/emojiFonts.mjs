/**
 * For Vite: each list of fonts ends with one for emoji. Where none is named, Chromium 103 on Linux looks for it anew for
 * each size of letters, and never lets go of what it has found: an overlay grew by 20 MB a minute.
 */
export const emojiFonts = {
  postcssPlugin: 'emoji-fonts',
  Declaration(declaration) {
    declaration.value = declaration.value.replace(/\bsans-serif\s*$/, 'sans-serif, emoji');
  },
};
