/*
 * Works out a face's box, letter size and optional ring from one size in stage units: at 50 the
 * letter is 21. Without a ring colour, neither border nor shadow is added to the style.
 */
import { unitSize } from '@/core/model/text/format';
import { Face } from './Face';

interface AvatarFaceProps {
  user: { name: string; avatar?: string };
  /** In stage units. */
  size: number;
  /** The colour of a glowing ring around the face. */
  ring?: string;
}

export function AvatarFace({ user, size, ring }: AvatarFaceProps) {
  return (
    <Face
      kind="x-face"
      name={user.name}
      picture={user.avatar}
      data-glow-part="ring"
      style={{
        width: unitSize(size),
        height: unitSize(size),
        fontSize: unitSize(0.42 * size),
        ...(ring && {
          border: `${unitSize(2)} solid ${ring}`,
          boxShadow: `0 0 ${unitSize(14)} ${ring}`,
        }),
      }}
    />
  );
}
