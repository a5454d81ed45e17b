import { stringOr, unitSize } from '@/core/model/text/format';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './text.css';

const normalSize = 18;

export default function TextWidget({ widget }: WidgetViewProps) {
  const { text, size } = widget.settings;
  const units = Math.min(60, Math.max(8, Number(size) || normalSize));
  return (
    <div className="w-text" dir="auto" style={{ fontSize: unitSize(units) }}>
      <span>{stringOr(text, '')}</span>
    </div>
  );
}
