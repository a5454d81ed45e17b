import { useEffect, useRef, useState } from 'react';
import { toast } from '@/core/kit/windows/toast';
import type { Playlist } from '@/core/model/live/playlist';
import { translate } from '@/core/model/text/translate';
import { ask } from '../ask';

type Answer = Awaited<ReturnType<typeof ask<{ playlists: Playlist[] }>>>;

/** Kept as long as the dashboard is open: whoever comes back to the page finds the same list open. */
let rememberedId = '';

/** The streamer's playlists as the host has them, and what can be done with them. */
export function usePlaylists(wanted: boolean) {
  const [lists, setLists] = useState<Playlist[] | null>(null);
  const [failed, setFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const [chosenId, setChosenId] = useState(rememberedId);
  const [doing, setDoing] = useState('');
  const gone = useRef(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt asks again
  useEffect(() => {
    if (!wanted) return;
    gone.current = false;
    setFailed(false);
    void ask<{ playlists: Playlist[] }>('GET', '/api/playlists').then(answer => {
      if (gone.current) return;
      if (answer.ok && answer.playlists) setLists(answer.playlists);
      else setFailed(true);
    });
    return () => {
      gone.current = true;
    };
  }, [wanted, attempt]);

  const choose = (id: string) => {
    rememberedId = id;
    setChosenId(id);
  };

  /** The list follows the host also when it refuses. */
  async function run(
    name: string,
    method: 'POST' | 'PATCH' | 'DELETE',
    path: string,
    body?: object,
    done?: string,
  ): Promise<Answer> {
    setDoing(name);
    const answer = await ask<{ playlists: Playlist[] }>(method, path, body);
    setDoing('');
    if (answer.playlists) setLists(answer.playlists);
    if (!answer.ok) toast.error(answer.message || translate('הפעולה נכשלה. נסה שוב.'));
    else if (answer.message) toast.info(answer.message);
    else if (done) toast(done);
    return answer;
  }

  return {
    lists,
    failed,
    retry: () => setAttempt(count => count + 1),
    chosen: lists?.find(({ id }) => id === chosenId) ?? lists?.[0] ?? null,
    choose,
    doing,
    run,
  };
}

export type Playlists = ReturnType<typeof usePlaylists>;
