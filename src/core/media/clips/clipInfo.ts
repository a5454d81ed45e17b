import { useEffect, useSyncExternalStore } from 'react';
import { isPageHidden, watchPageHidden } from '@/core/time/pageHidden';
import type { MediaKind } from '../../model/media/media';
import { type ClipInfo, type ProbeResult, probeSound, probeVideo } from './probeClip';
import { readStoredClips, storeClips } from './storedClips';

/**
 * Pictures and lengths of clips, found out once and only when somebody looks: few at a time, none while the page is
 * hidden.
 */

const probesAtOnce = 3;
const storeAfterMs = 1500;

/** In the order in which they were found out. */
let known: Map<string, ClipInfo> | undefined;
/** They may have hung by chance, so they are asked again the next time somebody shows them. */
const timedOut = new Set<string>();
const probes = new Map<string, Promise<ClipInfo>>();
const waiting: (() => void)[] = [];
let running = 0;
let waitsForPage = false;
let storing: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

const clips = (): Map<string, ClipInfo> => {
  known ??= new Map(readStoredClips());
  return known;
};

/** What is known already. */
export const peekClipInfo = (url: string): ClipInfo | undefined => clips().get(url);

export function loadClipInfo(url: string, kind: MediaKind): Promise<ClipInfo> {
  const info = clips().get(url);
  if (info) return Promise.resolve(info);
  if (kind === 'image') {
    const picture = { thumb: url, duration: 0, failed: false };
    clips().set(url, picture);
    return Promise.resolve(picture);
  }
  let probe = probes.get(url);
  if (!probe) {
    timedOut.delete(url);
    probe = new Promise<void>(start => waiting.push(start))
      .then(() => (kind === 'video' ? probeVideo(url) : probeSound(url)))
      .then(result => finish(url, result));
    probes.set(url, probe);
    startProbes();
  }
  return probe;
}

function finish(url: string, { timedOut: hung, ...info }: ProbeResult): ClipInfo {
  running--;
  probes.delete(url);
  if (hung) timedOut.add(url);
  else clips().set(url, info);
  for (const listener of [...listeners]) listener();
  if (!info.failed) {
    clearTimeout(storing);
    storing = setTimeout(() => storeClips(clips()), storeAfterMs);
  }
  startProbes();
  return info;
}

function startProbes(): void {
  if (!isPageHidden()) {
    for (; running < probesAtOnce && waiting.length > 0; running++) waiting.shift()!();
  } else if (!waitsForPage) {
    waitsForPage = true;
    const unwatch = watchPageHidden(() => {
      unwatch();
      waitsForPage = false;
      startProbes();
    });
  }
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

const gaveUp: ClipInfo = { thumb: '', duration: 0, failed: true };

/** What is known of a file now, undefined while that is nothing. Once it is `visible`, the rest is found out. */
export function useClipInfo(
  url: string,
  kind: MediaKind | undefined,
  visible: boolean,
): ClipInfo | undefined {
  useEffect(() => {
    if (visible && kind && url && !peekClipInfo(url)) void loadClipInfo(url, kind);
  }, [url, kind, visible]);
  const found = useSyncExternalStore(subscribe, () =>
    timedOut.has(url) ? gaveUp : url ? peekClipInfo(url) : undefined,
  );
  return kind === 'image' && url ? { thumb: url, duration: 0, failed: false } : found;
}
