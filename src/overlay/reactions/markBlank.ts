/** Puts out the halo of a widget that shows nothing: `halo.css` says how. */
export function markBlank(canvas: HTMLCanvasElement, isBlank: boolean): void {
  const widget = canvas.closest('.stage-widget');
  widget?.toggleAttribute('data-blank', isBlank);
  if (!isBlank) widget?.toggleAttribute('data-drawn', true);
}
