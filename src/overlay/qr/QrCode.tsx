import { useMemo } from 'react';
import { translate } from '@/core/model/text/translate';
import { encodeQr } from './encodeQr';

interface QrCodeProps {
  /** What a phone reads from it; nothing is drawn without one, or for one that is too long. */
  value: string | null | undefined;
  /** Width and height, a number of pixels or a length. */
  size: number | string;
  className?: string;
}

/** Light modules that readers need around the symbol. */
const margin = 2;

export function QrCode({ value, size, className }: QrCodeProps) {
  const symbol = useMemo(() => (value ? encodeQr(value) : null), [value]);
  const path = useMemo(() => symbol?.modules.map(rowPath).join(''), [symbol]);
  if (!symbol) return null;
  const side = symbol.size + 2 * margin;
  return (
    <svg
      className={className}
      style={{ width: size, height: size }}
      viewBox={`${-margin} ${-margin} ${side} ${side}`}
      shapeRendering="crispEdges"
      role="img"
      aria-label={translate('קוד QR')}
      data-glow-part="frame"
    >
      <rect x={-margin} y={-margin} width={side} height={side} rx={1.2} fill="#fff" />
      <path fill="#0b0d12" d={path} />
    </svg>
  );
}

/** A rectangle for every stretch of dark modules. */
function rowPath(row: readonly boolean[], y: number): string {
  const line = row.map(dark => (dark ? '1' : '0')).join('');
  return Array.from(
    line.matchAll(/1+/g),
    ({ 0: run, index }) => `M${index} ${y}h${run.length}v1h-${run.length}z`,
  ).join('');
}
