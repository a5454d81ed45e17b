import { containerWidths } from './containerWidths.mjs';
import { emojiFonts } from './emojiFonts.mjs';
import { whereLists } from './whereLists.mjs';

/** Styles for Vite: Chromium knows `text-align: match-parent` by another name alone, and gets it beside the standard one. */
export const css = {
  postcss: {
    plugins: [
      containerWidths,
      emojiFonts,
      whereLists,
      {
        postcssPlugin: 'match-parent',
        Declaration: {
          'text-align'(declaration) {
            if (declaration.value === 'match-parent') {
              declaration.cloneAfter({ value: '-webkit-match-parent' });
            }
          },
        },
      },
    ],
  },
};
