/*
 * Draws the coin jar: a vessel with the gifts in it, an optional light around it and the total
 * below. The stream's jar passes through `useCalm` first, and in editors a sample takes its place
 * as long as it holds no items. Settings are read through the helpers shared with the panel. Total
 * and items come from the same jar, but the total is a number of its own, not a sum made here.
 */
import { type CSSProperties, useMemo } from 'react';
import type { StatsRecord } from '@/core/model/live/stats';
import { captionText } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { shortenText } from '@/core/model/text/textDirection';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { readSettings } from '@/core/model/widgets/settingTable';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { FitBox } from '@/overlay/fitting/FitBox';
import { firstGlowColor } from '@/overlay/looks';
import { CoinVessel } from '@/overlay/meters/vessel/CoinVessel';
import { FittedText } from '@/overlay/text/FittedText';
import { fitScale } from '@/overlay/text/fitScale';
import { useCalm } from '@/overlay/time/useCalm';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { coinJarSettings, jarColor, jarVessel } from './settings';
import { VesselLight } from './VesselLight';
import './coinJar.css';

/**
 * The total is set apart from the coins: 34 items of 10 would make just 340.
 */
const sampleJar: StatsRecord['jar'] = {
  total: 2350,
  items: Array.from({ length: 34 }, (_, index) => ({ id: index + 1, image: '', coins: 10 })),
};

/** On a busy stream gifts fall by the handful. */
const fallEveryMs = 500;

/** A vessel into which every gift of the stream falls. */
export default function CoinJarWidget({ widget, stats, preview, glow }: WidgetViewProps) {
  const { settings } = widget;
  // What follows uses this calmed jar, not `stats.jar`, so the change from sample to real gifts
  // keeps the same pace.
  const jar = useCalm(stats.jar, fallEveryMs);
  // Judged by the items, not by the total.
  const isSample = preview && jar.items.length === 0;
  const { total, items } = isSample ? sampleJar : jar;
  const vessel = jarVessel(settings);
  const { showTotal, shatter, eruptAt } = readSettings(coinJarSettings, settings);
  const color = jarColor(settings);
  const title = captionText(settings.title, 'צנצנת המטבעות');
  // The same size object stays as long as the widget is the same.
  const size = useMemo(() => designSizeOf(widget), [widget]);
  // The light is left out when the glow is off or meant for the text. In the theme's style a
  // `glow.amt` of 30 gives a strength of 0.5, which `VesselLight` turns into a blur of 6.5 and an
  // opacity of 0.7; other styles pass 0.
  return (
    <FitBox size={size}>
      <div className="cj" style={{ '--cj-color': color } as CSSProperties}>
        <CoinVessel
          // Or the sample would break when the first real gifts come.
          key={String(isSample)}
          vessel={vessel}
          items={items}
          color={color}
          life={{ shatter, eruptAt, total }}
          behind={
            glow.on &&
            glow.target !== 'text' && (
              <VesselLight
                vessel={vessel}
                color={glow.style === 'theme' ? firstGlowColor(glow) : color}
                strength={glow.style === 'theme' ? glow.amt / 60 : 0}
              />
            )
          }
        />
        {showTotal && <Total title={title} total={total} />}
      </div>
    </FitBox>
  );
}

/** What has room on two lines. */
const longestTitle = 40;

/**
 * An empty title leaves the number alone. The scale of the number is worked out from its text, so
 * a longer total needs no measuring.
 */
function Total({ title, total }: { title: string; total: number }) {
  const text = formatNumber(total);
  return (
    <div className="cj-total" data-panel="">
      {title && <FittedText text={shortenText(title, longestTitle)} className="cj-title" />}
      {/* Not measured to fit: that would have the whole jar laid out again for every gift. */}
      <b dir="ltr" style={{ '--fit': fitScale(text, 7.3) } as CSSProperties}>
        <CoinIcon className="cj-coin" />
        {text}
      </b>
    </div>
  );
}
