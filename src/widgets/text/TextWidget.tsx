import { stringOr, unitSize } from '@/core/model/text/format';
import { readSettings } from '@/core/model/widgets/settingTable';
import { SaidText } from '@/overlay/text/SaidText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { textSettings } from './settings';
import './text.css';

export default function TextWidget({ widget }: WidgetViewProps) {
  const { settings } = widget;
  const { size } = readSettings(textSettings, settings);
  return (
    // Its letters are as large as the streamer wants them, however many there are.
    <div className="w-text" data-panel="" data-meant="outside torn" style={{ fontSize: unitSize(size) }}>
      <SaidText text={stringOr(settings.text, '')} className="w-text-lines" />
    </div>
  );
}
