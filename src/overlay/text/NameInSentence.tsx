import { withSeams } from '@/core/model/text/longWords';
import { firstStrongDirection } from '@/core/model/text/textDirection';

/** A viewer's name among other words. It runs as its letters do: a browser that decides takes a flag for Latin ones. */
export const NameInSentence = ({ name }: { name: string }) => (
  <bdi dir={firstStrongDirection(name)}>{withSeams(name)}</bdi>
);
