import { useState } from 'react';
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
 * another one is typed, and again once a room is joined.
 */
export function useRoomForm(conn: ConnState, online: boolean, stored: string): RoomForm {
  const [typed, setTyped] = useState<string | null>(null);
  const [doing, setDoing] = useState<RoomForm['doing']>(null);

  const joined = online && ['connected', 'connecting', 'waiting'].includes(conn.status);
  // In a room by another way: the name that was never joined must not come back after the stream.
  if (typed !== null && !doing && (conn.status === 'connected' || conn.status === 'waiting')) setTyped(null);
  const text = joined ? stored : (typed ?? stored);

  const connect = async () => {
    setDoing('connect');
    if (await connectTo(text)) setTyped(null);
    setDoing(null);
  };
  const disconnect = async () => {
    setDoing('disconnect');
    const left = await leaveRoom();
    setDoing(null);
    return left;
  };
  return { text, type: setTyped, joined, doing, connect, disconnect };
}
