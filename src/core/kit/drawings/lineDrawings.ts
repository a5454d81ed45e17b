export type LineDrawings = ReadonlyMap<string, { __html: string }>;

/** What stands inside the outer element of each file of an icon folder, by the file's name. */
export const readDrawings = (files: Record<string, string>): LineDrawings =>
  new Map(
    Object.entries(files).map(([path, file]) => [
      path.slice(path.lastIndexOf('/') + 1, -'.svg'.length),
      { __html: file.slice(file.indexOf('>') + 1, file.lastIndexOf('</svg>')) },
    ]),
  );
