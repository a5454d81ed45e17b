import { Picture } from '@/overlay/art/Picture';

export const GiftPicture = ({ src }: { src: string }) => (
  <Picture
    src={src}
    className="stk-gift"
    standIn={
      <span className="stk-gift stk-none" aria-hidden="true">
        🎁
      </span>
    }
  />
);
