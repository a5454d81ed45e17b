import type { IconName } from './iconNames';
import { LineIcon } from './LineIcon';
import { readDrawings } from './lineDrawings';

const drawings = readDrawings(
  import.meta.glob<string>('./icons/*.svg', { query: '?raw', import: 'default', eager: true }),
);

interface IconProps {
  /** Also a name that came with stored or remote data; an unknown one leaves its place empty. */
  name: IconName | (string & {});
  size?: number;
}

/** A line drawing in the colour of the text around it. */
export function Icon({ name, size = 20 }: IconProps) {
  return <LineIcon drawings={drawings} name={name} size={size} />;
}
