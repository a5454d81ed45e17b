/** At the side of a small window stands the narrow sidebar. */
const sidebarWidth = 76;

/**
 * For Vite: what a page of the dashboard does in a narrow place, it does in a narrow window where a browser can't ask for
 * the place, as in the docks of OBS up to 30.
 */
export const containerWidths = {
  postcssPlugin: 'container-widths',
  AtRule: {
    container(rule, { AtRule }) {
      const [, limit, width] = /\((max|min)-width: (\d+)px\)$/.exec(rule.params) ?? [];
      if (!width || !/[\\/]src[\\/](pages|dashboard|core)[\\/]/.test(rule.source.input.file)) return;
      const supports = new AtRule({ name: 'supports', params: 'not (container-type: inline-size)' });
      const params = `(${limit}-width: ${Number(width) + sidebarWidth}px)`;
      supports.append(rule.clone({ name: 'media', params }));
      rule.after(supports);
    },
  },
};
