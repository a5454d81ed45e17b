/**
 * The oldest browsers that show a page: OBS 28 to 30 draw overlays in Chromium 103, and many an iPad that serves as a
 * deck ends at iOS 15. The build lowers what it can to them, and `tooNew.mjs` finds the rest.
 */
export const oldestBrowsers = {
  overlay: { chrome: '103' },
  deck: { chrome: '103', safari: '15.4' },
  /** As a dock of OBS: it may look plainer there. */
  dashboard: { chrome: '103' },
};

/** The same, as Vite wants them: "chrome103". */
export const buildTargets = [
  ...new Set(
    Object.values(oldestBrowsers).flatMap(browsers => Object.entries(browsers).map(each => each.join(''))),
  ),
];
