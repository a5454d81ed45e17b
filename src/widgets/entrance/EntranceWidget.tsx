import { useRef } from 'react';
import { readSettings } from '@/core/model/widgets/settingTable';
import { MomentQueue } from '@/overlay/queues/MomentQueue';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { Greeting } from './Greeting';
import { entranceRules, type GreetedViewers, greetingSettings, selectGreetings } from './rules';
import { sampleJoin } from './samples';
import { entranceTheme } from './themes';

/** Greets the viewers who matter as they come into the live room, one after another. */
export default function EntranceWidget({ widget, games, preview, demoAt, stopAt }: WidgetViewProps) {
  const { settings } = widget;
  const moments = games.moments?.entrance;
  const greeted = useRef<GreetedViewers>(new Map());
  return (
    <MomentQueue
      {...{ widget, preview, demoAt, stopAt }}
      list={moments?.joins}
      epoch={moments?.epoch}
      seconds={readSettings(greetingSettings, settings).seconds}
      // A clock that only runs forward: the computer's own may be set back in the middle of a stream.
      select={joins => selectGreetings(joins, entranceRules(settings), greeted.current, performance.now())}
      sample={sampleJoin}
      look={entranceTheme(settings)}
    >
      {(join, serial) => <Greeting join={join} serial={serial} settings={settings} />}
    </MomentQueue>
  );
}
