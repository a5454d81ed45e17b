/*
 * Holds what the stage plays as React state and lets messages, time and the views' reports change
 * it. A message of a kept type goes through `takeMessage`, while likes and top gift shows are
 * passed on without touching the state. Alerts end by a timer here, entrances and actions when a
 * view reports them done.
 */
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { LiveClient } from '@/core/live/liveClient';
import type { HostMessage } from '@/core/model/live/live';
import type { WidgetRecord } from '@/core/model/widgets/widget';
import { forgottenAfterMs, useSeenAgain } from '@/overlay/time/useSeenAgain';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { LikesEmitter } from './likes';
import {
  dropUnwatched,
  emptyStage,
  endAction,
  endAlert,
  endVip,
  enterStream,
  keepPlays,
  type StageState,
  takeMessage,
} from './stageState';
import { showTopGift } from './topGiftShow';

const alertMs = 4500;

/**
 * Other types leave the state alone, so they cause no drawing here.
 */
const kept = new Set<HostMessage['t']>([
  'alert',
  'vip',
  'action',
  'demo',
  'stop',
  'automationsOff',
  'unsaid',
  'testsOver',
]);

type Reports = Pick<WidgetViewProps, 'onVipDone' | 'onActionDone'>;

/** Follows the host's messages. The two reports keep their identity, so they never make a view draw again. */
export function useStageState(
  client: Pick<LiveClient, 'onMessage'>,
  widgets: WidgetRecord[],
  likes: LikesEmitter,
  stream: number,
): StageState & Reports {
  const [known, setState] = useState(() => enterStream(emptyStage, stream));
  const state = enterStream(known, stream);
  // Set while drawing, so nothing is shown with the state of the stream before. It ends only
  // because `enterStream` gives back the same object once the stream matches.
  if (state !== known) setState(state);
  // Lets the subscription and the reports read the newest widgets without being made anew for each
  // change of them.
  const latest = useRef(widgets);
  const cameAt = useRef(new WeakMap<object, number>());
  useLayoutEffect(() => {
    latest.current = widgets;
  });

  useEffect(
    () =>
      client.onMessage(message => {
        if (message.t === 'likes') likes.emit(message.likes);
        else if (message.t === 'topGiftShow') showTopGift(message.show);
        else if (kept.has(message.t)) {
          if ('play' in message) cameAt.current.set(message.play, performance.now());
          // Read before the updater, which React may run later or twice: each run then gets the
          // same time and widgets.
          const [now, current] = [Date.now(), latest.current];
          setState(old => takeMessage(old, message, current, now));
        }
      }),
    [client, likes],
  );

  useEffect(() => setState(old => dropUnwatched(old, widgets)), [widgets]);
  // A gift may start a clip and call the scene in which it is to be seen.
  useSeenAgain(() => {
    const since = performance.now() - forgottenAfterMs;
    // A play without a noted time counts as come at 0, when the page began. Alerts go whatever
    // their age.
    setState(old => keepPlays({ ...old, alerts: [] }, play => (cameAt.current.get(play) ?? 0) > since));
  });

  const [alert] = state.alerts;
  // Only the first alert has a timer. Others that queue up behind it don't restart its 4500 ms as
  // long as it stays the same object.
  useEffect(() => {
    if (!alert) return;
    const timer = setTimeout(() => setState(old => endAlert(old, alert.id)), alertMs);
    return () => clearTimeout(timer);
  }, [alert]);

  const onVipDone = useCallback<Reports['onVipDone']>(id => setState(old => endVip(old, id)), []);
  const onActionDone = useCallback<Reports['onActionDone']>((widgetId, playId) => {
    const current = latest.current;
    setState(old => endAction(old, current, widgetId, playId));
  }, []);
  return { ...state, onVipDone, onActionDone };
}
