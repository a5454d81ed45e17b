import { type CSSProperties, useMemo } from 'react';
import type { StatsRecord } from '@/core/model/live/stats';
import { captionText, formatNumber } from '@/core/model/text/format';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { FitBox } from '@/overlay/fitting/FitBox';
import { firstGlowColor } from '@/overlay/looks';
import { CoinVessel } from '@/overlay/meters/vessel/CoinVessel';
import { CoinIcon } from '@/overlay/moments/CoinIcon';
import { useFittedText } from '@/overlay/moments/useFittedText';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { coinsPerEruption, jarColor, jarVessel } from './settings';
import { VesselLight } from './VesselLight';
import './coinJar.css';

const sampleJar: StatsRecord['jar'] = {
  total: 2350,
  items: Array.from({ length: 34 }, (_, index) => ({ id: index + 1, image: '', coins: 10 })),
};

/** A vessel into which every gift of the stream falls. */
export default function CoinJarWidget({ widget, stats, preview, glow }: WidgetViewProps) {
  const { settings } = widget;
  const { total, items } = preview && stats.jar.items.length === 0 ? sampleJar : stats.jar;
  const vessel = jarVessel(settings);
  const color = jarColor(settings);
  const title = captionText(settings.title, 'צנצנת המטבעות');
  const size = useMemo(() => designSizeOf(widget), [widget]);
  return (
    <FitBox size={size}>
      <div className="cj" style={{ '--cj-color': color } as CSSProperties}>
        <div className="cj-vessel">
          {glow.on && glow.target !== 'text' && (
            <VesselLight
              vessel={vessel}
              color={glow.style === 'theme' ? firstGlowColor(glow) : color}
              strength={glow.style === 'theme' ? glow.amt / 60 : 0}
            />
          )}
          <CoinVessel
            vessel={vessel}
            items={items}
            color={color}
            life={{ shatter: settings.shatter !== false, eruptAt: coinsPerEruption(settings), total }}
          />
        </div>
        {settings.showTotal !== false && <Total title={title} total={total} />}
      </div>
    </FitBox>
  );
}

function Total({ title, total }: { title: string; total: number }) {
  const place = useFittedText<HTMLDivElement>();
  return (
    <div ref={place} className="cj-total" data-panel="" data-titled={title ? '' : undefined}>
      {title && <span dir="auto">{title}</span>}{' '}
      <b dir="ltr">
        <CoinIcon className="cj-coin" />
        {formatNumber(total)}
      </b>
    </div>
  );
}
