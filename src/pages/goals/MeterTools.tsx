import type { AppData } from '@/core/model/data/appData';
import { meterSettings } from '@/core/model/goals/meterSettings';
import { hypeLevelCount } from '@/core/model/goals/meters';
import type { goalKindList } from '@/core/model/widgets/widget';
import { HealthTools } from '@/overlay/meters/controls/HealthTools';
import { HypeTools } from '@/overlay/meters/controls/HypeTools';
import { LikeCountReset } from '@/overlay/meters/controls/LikeCountReset';
import { DemoButton } from './DemoButton';

interface MeterToolsProps {
  kind: (typeof goalKindList)[number];
  data: AppData;
}

/** What the streamer can do with a meter while it runs. */
export function MeterTools({ kind, data }: MeterToolsProps) {
  switch (kind) {
    case 'tapGoal':
      return <LikeCountReset which="tap-reset" />;
    case 'likeBalloon':
      return <LikeCountReset which="balloon-reset" />;
    case 'hypeTrain':
      // The train that runs, which may be that of the studio.
      return <HypeTools levels={hypeLevelCount.read(meterSettings(data, kind).levels)} />;
    case 'healthBar':
      return <HealthTools compact />;
    case 'goalRotator':
      return <DemoButton linkKey={kind} />;
  }
}
