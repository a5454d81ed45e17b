/*
 * Holds what the page knows of the host and keeps it fresh by polling. Each result passes through
 * nextState, while a ref carries the version last heard of into the next request. The polling ends
 * when the key is missing or replaced.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { reloadForBuild, reloadForLanguage } from '@/core/live/pageReload';
import { fetchPadState } from './padApi';
import { setPadLanguage } from './padLanguage';
import { firstState, nextState, type PadResult, type PadState } from './rules';

const pauseMs = 1500;

const isVisible = () => document.visibilityState === 'visible';

/** Asks the host how the deck stands, again and again while somebody can see the page. */
export function usePadState(key: string | null, first: PadResult | null) {
  const [state, setState] = useState<PadState>(() => firstState(key, first));
  const version = useRef(state.view?.version ?? '');
  const isOver = !key || state.status === 'badkey';

  const refresh = useCallback(async () => {
    if (!key) return;
    const result = await fetchPadState(key, version.current);
    if (result.kind === 'state') {
      // The host couldn't be reached when the page began, and only now tells the language.
      if (!version.current) await setPadLanguage(result.state.lang);
      else reloadForLanguage(result.state.lang);
      version.current = result.state.version;
      reloadForBuild(result.state.build ?? '');
    }
    // It builds on the state of this moment, not on the one from before the request.
    setState(current => nextState(current, result));
  }, [key]);

  useEffect(() => {
    if (isOver) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    // Keeps a page that becomes visible during a request from starting a second round of polls.
    let isAsking = false;
    let isLeft = false;
    const wait = () => {
      timer = setTimeout(() => void poll(), pauseMs);
    };
    const poll = async () => {
      // A poll started by becoming visible replaces the one that was waiting; otherwise both would
      // go on.
      clearTimeout(timer);
      isAsking = true;
      // A hidden page skips the request but keeps its timer going.
      if (isVisible()) await refresh();
      isAsking = false;
      // The cleanup can't clear a timer that isn't set yet, so a poll that ends after it must not
      // set one.
      if (!isLeft) wait();
    };
    const onVisible = () => {
      if (isVisible() && !isAsking) void poll();
    };
    wait();
    document.addEventListener('visibilitychange', onVisible);
    return () => {
      isLeft = true;
      clearTimeout(timer);
      document.removeEventListener('visibilitychange', onVisible);
    };
  }, [isOver, refresh]);

  const loseKey = useCallback(() => setState(current => nextState(current, { kind: 'badkey' })), []);
  return { state, refresh, loseKey };
}
