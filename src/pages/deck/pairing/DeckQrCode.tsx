/*
 * Draws a text as a QR code in SVG: the dark modules of `encodeQr` become one path on a white
 * square. Without a symbol it draws nothing.
 */
import { useMemo } from 'react';
import { translate } from '@/core/model/text/translate';
import { encodeQr } from '@/overlay/qr/encodeQr';

/** Light modules around it, without which cameras don't find a code. */
const margin = 4;

export function DeckQrCode({ text }: { text: string }) {
  const code = useMemo(() => {
    const symbol = encodeQr(text);
    // Each dark module becomes a unit square moved by the margin: x 0, y 0 gives `M4 4h1v1h-1z`.
    const dark = symbol?.modules.flatMap((row, y) =>
      row.flatMap((isDark, x) => (isDark ? `M${x + margin} ${y + margin}h1v1h-1z` : [])),
    );
    // The margin counts on both sides, so 21 modules give a side of 29.
    return symbol && { side: symbol.size + 2 * margin, path: dark!.join('') };
  }, [text]);
  if (!code) return null;
  return (
    <svg
      className="deck-qr"
      viewBox={`0 0 ${code.side} ${code.side}`}
      shapeRendering="crispEdges"
      role="img"
      aria-label={translate('קוד לסריקה עם המצלמה של האייפד')}
    >
      <rect width={code.side} height={code.side} fill="#fff" />
      <path fill="#000" d={code.path} />
    </svg>
  );
}
