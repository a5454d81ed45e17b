import { Picture } from '@/overlay/art/Picture';

export const GiftPicture = ({ src }: { src: string }) => (
  <Picture
    src={src}
    className="ts-gift"
    standIn={
      <span className="ts-gift ts-none" aria-hidden="true">
        🎁
      </span>
    }
  />
);
