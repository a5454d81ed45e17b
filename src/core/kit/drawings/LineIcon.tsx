import type { LineDrawings } from './lineDrawings';

interface LineIconProps {
  drawings: LineDrawings;
  /** An unknown one leaves its place empty. */
  name: string;
  size: number;
}

/** Draws one of a set of icons; the kit's own set is `Icon`. */
export function LineIcon({ drawings, name, size }: LineIconProps) {
  return (
    <svg
      className="icon"
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke="currentColor"
      strokeWidth={1.9}
      strokeLinecap="round"
      strokeLinejoin="round"
      aria-hidden="true"
      // biome-ignore lint/security/noDangerouslySetInnerHtml: files of the program, never data
      dangerouslySetInnerHTML={drawings.get(name)}
    />
  );
}
