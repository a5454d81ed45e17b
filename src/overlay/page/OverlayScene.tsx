import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { type LiveClient, useLive } from '@/core/live/liveClient';
import type { Profile } from '@/core/model/data/appData';
import type { OverlayData } from '@/core/model/data/overlayData';
import { emptyLiveStats } from '@/core/model/live/stats';
import { linkWidget } from '@/core/model/widgets/widgetLinks';
import { isOffAir, watchOffAir } from '@/core/sound/offAir';
import { Stage } from '@/overlay/stage/Stage';
import { useStable } from '@/overlay/stage/useStable';
import type { OverlayAddress } from './address';

/** How long to wait for real figures, so that no widget begins with an empty one. */
const longestWaitMs = 2500;

export function OverlayScene({ client, address }: { client: LiveClient; address: OverlayAddress }) {
  const { link, scene, orientation } = address;
  const data = useLive(client, state => state.data);
  const stats = useLive(client, state => state.stats);
  const games = useLive(client, state => state.games);
  const music = useLive(client, state => state.music);
  // OBS may send a source's sound to the computer, where the stream hears it whatever scene is on air.
  const offAir = useSyncExternalStore(watchOffAir, isOffAir);
  const [waited, setWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWaited(true), longestWaitMs);
    return () => clearTimeout(timer);
  }, []);

  // The host sends all data whenever any of it changes; widgets take notice only of what concerns them.
  const shown = useStable(useMemo(() => data && selectShown(data, link, scene), [data, link, scene]));
  if (!shown || (stats === emptyLiveStats && !waited)) return null;

  const stage = (
    <Stage
      {...shown}
      silent={shown.silent || offAir}
      orientation={orientation}
      stats={stats}
      games={games}
      music={music}
      client={client}
      preview={false}
      fill={link !== null}
    />
  );
  if (link !== null) return stage;
  return (
    <div className="scene-frame" data-o={orientation}>
      {stage}
    </div>
  );
}

function selectShown(data: OverlayData, link: string | null, scene: string) {
  const profile = profileOf(data, scene);
  const widget = link === null ? null : linkWidget(data, link);
  const widgets = link === null ? profile?.widgets : widget ? [widget] : [];
  if (!widgets) return null;
  return {
    widgets,
    theme: profile?.theme,
    silent: !data.soundsEnabled,
    wheelSegments: data.wheel.segments,
    automations: data.automations,
  };
}

const profileOf = ({ profiles, activeProfileId }: OverlayData, scene: string): Profile | undefined =>
  profiles.find(({ id }) => id === scene) ?? profiles.find(({ id }) => id === activeProfileId) ?? profiles[0];
