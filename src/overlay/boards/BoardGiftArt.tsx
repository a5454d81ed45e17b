import { unitSize } from '@/core/model/text/format';
import { Picture } from '@/overlay/art';
import './boards.css';

interface BoardGiftArtProps {
  src: string;
  /** In frame units. */
  size: number;
}

/** A gift of a challenge, or the outline of one whose picture isn't known. */
export function BoardGiftArt({ src, size }: BoardGiftArtProps) {
  const box = { width: unitSize(size), height: unitSize(size) };
  const standIn = (
    <span className="bd-gift" data-empty="" style={box}>
      <svg viewBox="0 0 24 24" aria-hidden="true" data-glow-part="art">
        <path d="M4 12h16v9H4zM3 8h18v4H3zM12 8v13M12 8C9 8 6.500 7 6.500 5S10 2.500 12 8c2-5.500 5.500-5 5.500-3S15 8 12 8z" />
      </svg>
    </span>
  );
  return <Picture src={src} standIn={standIn} className="bd-gift" style={box} />;
}
