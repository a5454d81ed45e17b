import { z } from 'zod';
import { type BattleRecord, BattleTracker } from '@/core/model/battles/BattleTracker';
import type { HostContext } from '../contract';
import { watchClock } from '../server/clockWatch';
import { playDemo } from './playDemo';

const demoShape = z.object({ fog: z.enum(['withheld', 'sent']) });

interface Kept {
  /** The live room whose battle it is. */
  room: string;
  battle: BattleRecord | null;
  /** Our streamer's side: until the room is entered again, the sides would change places. */
  ownId?: string;
}

/** Follows the battles of the live room, and plays one for trying things out. */
export default function tiktokBattle(context: HostContext) {
  const { routes, store, live, services, stopping, clock, refuse } = context;
  const section = store.section<Kept>('tiktokBattle', {
    version: 1,
    initial: () => ({ room: '', battle: null }),
  });
  let { room, battle, ownId } = section.get();
  let tracker = new BattleTracker(false, battle);
  tracker.setOwn(room, ownId);
  /** Word of them may still come late, and isn't to bring them back. */
  const over = new Set<string>();
  let demo: ReturnType<typeof playDemo> | null = null;
  let cancelWait = () => {};

  const shown = () => demo?.tracker ?? tracker;
  const part = live.part('games', () => ({ battles: { tiktokBattle: shown().view(clock.now()) } }));

  /** Some things end without a word from TikTok, such as a fog. */
  function tell(): void {
    part.changed();
    cancelWait();
    const now = clock.now();
    const next = shown().nextChange(now);
    cancelWait = next ? clock.after(next - now, tell) : () => {};
  }

  const keep = () => section.set({ room, battle: tracker.record, ownId: tracker.ownId });

  watchClock(clock, ms => {
    tracker.setBack(ms);
    demo?.setBack(ms);
    keep();
    tell();
  });

  function enterRoom(): void {
    const current = services.find('room')?.current;
    if (!current) return;
    if (current.id !== room) {
      room = current.id;
      over.clear();
      tracker = new BattleTracker();
      tracker.setOwn(room, current.streamerUid);
      keep();
      tell();
    }
    // Battles may name our side by another number than the room does, and by now the tracker knows it.
    if (!tracker.ownId) tracker.setOwn(room, current.streamerUid);
  }

  function endDemo(): void {
    demo?.stop();
    demo = null;
    tell();
  }

  services.when('stream', stream => stream.onBegin(enterRoom));
  services.when('room', ({ onBattle }) =>
    onBattle(event => {
      enterRoom();
      if (over.has(event.battleId)) return;
      const { battleId } = tracker.record;
      if (!tracker.apply(event)) return;
      if (battleId && battleId !== tracker.record.battleId) over.add(battleId);
      keep();
      if (demo && isLive()) endDemo();
      else tell();
    }),
  );
  const isLive = () => tracker.view(clock.now()).phase === 'live';

  const invalid = () => ({ ok: false, message: 'invalid' });
  routes.post('/api/games/tiktokBattle/demo', { body: demoShape, refused: invalid }, ({ body }) => {
    // Viewers would see made-up scores in the middle of a real battle.
    if (isLive()) return refuse('עכשיו יש קרב אמיתי. אפשר להריץ הדגמה אחרי שהוא ייגמר.');
    demo?.stop();
    demo = playDemo(clock, body.fog, { onChange: tell, onEnd: endDemo });
    tell();
    return { ok: true };
  });

  routes.post('/api/games/tiktokBattle/stop', () => {
    endDemo();
    return { ok: true };
  });

  routes.post('/api/games/tiktokBattle/reset', () => {
    // One that still goes on is taken up again with the next score.
    if (!isLive()) over.add(tracker.record.battleId);
    tracker.reset();
    keep();
    endDemo();
    return { ok: true };
  });

  stopping.onStop(endDemo);
  tell();
}
