import { firstStrongDirection } from '@/core/model/text/textDirection';

interface ViewerNameProps {
  name: string;
  className?: string;
}

/**
 * A viewer's name in one line. It runs as its letters do: a browser that decides takes the flag before them for Latin
 * ones, and then cuts off the beginning of a Hebrew name.
 */
export const ViewerName = ({ name, className = '' }: ViewerNameProps) => (
  <bdi className={`${className} cut`.trim()} dir={firstStrongDirection(name)}>
    {name}
  </bdi>
);
