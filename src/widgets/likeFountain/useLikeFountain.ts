import { useEffect } from 'react';
import { useCanvasEngine } from '@/overlay/reactions';
import { type FountainConfig, LikeFountainEngine } from './LikeFountainEngine';
import { idleLikeMs, sampleLikeBursts } from './samples';

/** Runs a fountain. While it is `idle` sample likes come all the time. */
export function useLikeFountain(config: FountainConfig, preview: boolean, idle = preview) {
  const fountain = useCanvasEngine(element => new LikeFountainEngine(element, config), config, {
    preview,
    sampleMs: idleLikeMs,
  });
  const { play } = fountain;
  useEffect(() => {
    if (idle) play(engine => engine.likes(sampleLikeBursts(2)));
  }, [idle, play]);
  return fountain;
}
