const fontFileName = /^[a-z\d]+-[\da-f]{8}\.(woff2|ttf|otf)$/i;

/** The names that the host gives to uploaded fonts; nothing else is ever served, deleted or referred to. */
export function isCustomFontFile(name: unknown): name is string {
  return typeof name === 'string' && fontFileName.test(name);
}

const prefix = /^font:/i;

/** The file of a reference to an uploaded font (`font:neon-0a1b2c3d.woff2`), or null for anything else. */
export function customFontFile(value: unknown): string | null {
  if (typeof value !== 'string' || !prefix.test(value)) return null;
  const file = value.replace(prefix, '');
  return isCustomFontFile(file) ? file : null;
}

/** The family under which a page knows an uploaded font. */
export function customFontFamily(file: string): string {
  return `tavro-${file.split('.')[0]!.toLowerCase()}`;
}
