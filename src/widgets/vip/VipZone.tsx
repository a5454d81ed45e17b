import { translate } from '@/core/model/text/translate';
import { useFittedText } from '@/overlay/moments/useFittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { VipPlayView } from './VipPlayView';
import './vip.css';

/** Regular viewers enter with their own clips, one after another. */
export default function VipZone({ widget, vip, preview, onVipDone }: WidgetViewProps) {
  const showText = widget.settings.showText !== false;
  if (vip) return <VipPlayView key={vip.id} play={vip} {...{ showText, preview }} onDone={onVipDone} />;
  return preview ? <EmptyZone /> : null;
}

/** Where the zone stands, for whoever arranges the overlay. */
function EmptyZone() {
  const place = useFittedText<HTMLDivElement>({ wraps: true });
  return (
    <div className="vz-empty" data-noglow="">
      <div ref={place} className="vz-front">
        <strong>{translate('אזור כניסות VIP')}</strong>
        <span>{translate('הסרטון האישי של כל צופה יוצג כאן')}</span>
      </div>
    </div>
  );
}
