import { stringOr, unitSize } from '@/core/model/text/format';
import { SaidText } from '@/overlay/text/SaidText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import './text.css';

const normalSize = 18;

export default function TextWidget({ widget }: WidgetViewProps) {
  const { text, size } = widget.settings;
  const units = Math.min(60, Math.max(8, Number(size) || normalSize));
  return (
    <div className="w-text" data-panel="" style={{ fontSize: unitSize(units) }}>
      <SaidText text={stringOr(text, '')} className="w-text-lines" />
    </div>
  );
}
