import { TextLine } from '@/overlay/text/TextLine';

/** As long as "total followers" is in any language; of a longer one the end may be missing. */
const kept = 20;

export const FollowersTitle = ({ title }: { title: string }) => <TextLine text={title} keep={kept} />;
