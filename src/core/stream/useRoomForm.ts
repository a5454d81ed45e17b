import { useLayoutEffect, useState } from 'react';
import { useEdits } from '../forms/useEdits';
import type { ConnState } from '../model/live/live';
import { connectTo, leaveRoom } from './streamConnection';

interface RoomForm {
  /** The user name as the field shows it. */
  text: string;
  type: (text: string) => void;
  /** In a room, or on the way to one: the name can't be changed now. */
  joined: boolean;
  doing: 'connect' | 'disconnect' | null;
  connect: () => Promise<void>;
  /** True when it went well. */
  disconnect: () => Promise<boolean>;
}

/**
 * Where the streamer types whose room to join, and joins or leaves it. The field follows the stored name until
 * another one is typed, and again once a room is joined. Under the name `keepAs` what is typed stays when another page
 * is looked at.
 */
export function useRoomForm(conn: ConnState, online: boolean, stored: string, keepAs: string): RoomForm {
  const { value, dirty, edit, discard } = useEdits({ username: stored }, { keepAs });
  const [doing, setDoing] = useState<RoomForm['doing']>(null);

  const joined = online && ['connected', 'connecting', 'waiting'].includes(conn.status);
  // In a room by another way: the name that was never joined must not come back after the stream.
  const isOutdated = dirty && !doing && (conn.status === 'connected' || conn.status === 'waiting');
  useLayoutEffect(() => {
    if (isOutdated) discard();
  });
  const text = joined ? stored : value.username;

  const connect = async () => {
    setDoing('connect');
    if (await connectTo(text)) discard();
    setDoing(null);
  };
  const disconnect = async () => {
    setDoing('disconnect');
    const left = await leaveRoom();
    setDoing(null);
    return left;
  };
  return { text, type: username => edit({ username }), joined, doing, connect, disconnect };
}
