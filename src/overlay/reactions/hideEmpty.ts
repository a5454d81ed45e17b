/** Takes a canvas with nothing on it out of the picture: it would be laid over the overlay in each of its frames. */
export function hideEmpty({ style }: HTMLCanvasElement, isEmpty: boolean): void {
  const visibility = isEmpty ? 'hidden' : '';
  if (style.visibility !== visibility) style.visibility = visibility;
}
