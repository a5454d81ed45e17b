/*
 * Hands the rises that the host reports to a `MomentQueue`, which draws each through `Rise`. Rises
 * below the least level are filtered out by `isCelebrated`, unless they are tests. The look
 * supplies the queue's transitions and glow.
 */
import { MomentQueue } from '@/overlay/queues/MomentQueue';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { Rise } from './Rise';
import { isCelebrated, levelUpSettings } from './rules';
import { sampleLevelUp } from './samples';
import { levelUpTheme } from './themes';

/** Celebrates the viewers who rise in the fan club, one after another. */
export default function LevelUpWidget({ widget, games, preview, demoAt, stopAt }: WidgetViewProps) {
  const { settings } = widget;
  // Undefined as long as there are no level-up moments, so the list and the epoch are read with
  // care below.
  const moments = games.moments?.levelUp;
  return (
    <MomentQueue
      {...{ widget, preview, demoAt, stopAt }}
      list={moments?.ups}
      epoch={moments?.epoch}
      seconds={levelUpSettings.seconds.read(settings.seconds)}
      select={rises => rises.filter(rise => isCelebrated(rise, settings))}
      sample={sampleLevelUp}
      look={levelUpTheme(settings)}
    >
      {(rise, serial) => <Rise rise={rise} serial={serial} settings={settings} />}
    </MomentQueue>
  );
}
