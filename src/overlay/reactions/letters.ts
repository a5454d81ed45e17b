/**
 * Whether a text can be written on a canvas in this font ("800 16px Rubik"). Each script has a file of its own, which
 * the browser fetches only when somebody needs it, and a canvas that didn't wait keeps the letters of another font.
 * `onLoaded` is called once they are there.
 */
export function lettersReady(font: string, text: string, onLoaded?: () => void): boolean {
  const { fonts } = document;
  if (!fonts || fonts.check(font, text)) return true;
  // For older browsers letters that the computer has itself are never ready, and nothing comes of them.
  const tell = (faces: FontFace[]) => faces.length > 0 && onLoaded?.();
  fonts.load(font, text).then(tell, () => {});
  return false;
}
