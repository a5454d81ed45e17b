import { memo, useMemo, useState } from 'react';
import type { LiveClient } from '@/core/live/liveClient';
import { useCalmLive } from '@/core/live/useCalmLive';
import { testBusClient } from '@/core/studio/testBus';
import { Stage, type StageProps } from '@/overlay/stage/Stage';
import { newStageTurns, TurnsContext } from '@/overlay/stage/turns';

type CanvasStageProps = Pick<
  StageProps,
  'widgets' | 'theme' | 'orientation' | 'wheelSegments' | 'automations'
> & { client: LiveClient };

/** The stage itself, which follows the stream without the page around it. */
export const CanvasStage = memo(function CanvasStage({ client, ...shown }: CanvasStageProps) {
  const stats = useCalmLive(client, state => state.stats);
  const games = useCalmLive(client, state => state.games);
  const music = useCalmLive(client, state => state.music);
  const listening = useMemo(() => testBusClient(client), [client]);
  // Forty widgets take a while to draw, and what is dragged goes before.
  const [turns] = useState(newStageTurns);
  return (
    <TurnsContext value={turns}>
      <Stage {...shown} {...{ stats, games, music }} client={listening} preview />
    </TurnsContext>
  );
});
