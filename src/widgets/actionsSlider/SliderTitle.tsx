import { TextLine } from '@/overlay/text/TextLine';

/** As long as the usual title is in any language; of a longer one the end may be missing. */
const kept = 26;

export const SliderTitle = ({ title }: { title: string }) =>
  title && <TextLine text={title} keep={kept} className="as-title" />;
