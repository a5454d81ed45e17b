import type { IconName } from './iconNames';

const files = import.meta.glob<string>('./icons/*.svg', { query: '?raw', import: 'default', eager: true });

/** What stands inside each file's outer element, which `Icon` draws itself at the size asked for. */
const drawings = new Map(
  Object.entries(files).map(([path, file]) => [
    path.slice('./icons/'.length, -'.svg'.length),
    { __html: file.slice(file.indexOf('>') + 1, file.lastIndexOf('</svg>')) },
  ]),
);

interface IconProps {
  /** Also a name that came with stored or remote data; an unknown one leaves its place empty. */
  name: IconName | (string & {});
  size?: number;
}

/** A line drawing in the colour of the text around it. */
export function Icon({ name, size = 20 }: IconProps) {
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
      // biome-ignore lint/security/noDangerouslySetInnerHtml: files of this folder, never data
      dangerouslySetInnerHTML={drawings.get(name)}
    />
  );
}
