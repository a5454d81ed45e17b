/*
 * Keeps one connection to OBS in step with the streamer's settings, publishes its state and scenes
 * as the 'integrations' part, and switches scenes on request. follow drops the old connection and
 * begins a new one whenever the settings change; connect reads the scenes and then listens for
 * events. A failure goes through lose, which tells the reason and plans another attempt. The
 * socket variable marks the attempt that counts: what arrives from an older one is ignored.
 */
import { OBSWebSocket, OBSWebSocketError } from 'obs-websocket-js/json';
import { z } from 'zod';
import type { IntegrationsStatus } from '@/core/model/live/live';
import { isolateText } from '@/core/model/text/textDirection';
import type { HostContext } from '../contract';

type ObsStatus = IntegrationsStatus['obs'];

const retryMs = 10_000;
/** A program that takes the connection and says nothing may not be OBS at all. */
const longestMs = 5000;
/**
 * OBS closes with this code both for a wrong password and for a missing one; connect tells them
 * apart by its own settings.
 */
const wrongPassword = 4009;

/** Stays connected to OBS while the streamer wants it, and knows its scenes. */
export default function obs({ data, live, routes, player, refuse, translate, clock, log }: HostContext) {
  let status: ObsStatus = { status: 'off', message: '', scenes: [] };
  let socket: OBSWebSocket | null = null;
  let cancelRetry = () => {};
  let settings = data.current.obs;

  // In the language of now: the streamer may change it while this stands there.
  const part = live.part('integrations', () => ({ obs: { ...status, message: translate(status.message) } }));
  // Merges into the last status, so a current scene that no longer holds must be passed as
  // undefined to go away.
  const tell = (next: Partial<ObsStatus>) => {
    status = { ...status, ...next };
    part.changed();
  };

  async function connect(): Promise<void> {
    const current = new OBSWebSocket();
    socket = current;
    const isCurrent = () => socket === current;
    const lose = (message: string) => {
      if (!isCurrent()) return;
      // Cleared before disconnecting, so that a later event or failure of this socket finds it no
      // longer current and can't plan a second retry.
      socket = null;
      void current.disconnect().catch(() => {});
      tell({ status: 'error', message, scenes: [], current: undefined });
      cancelRetry = clock.after(retryMs, () => void connect());
    };

    async function readScenes(): Promise<void> {
      const { scenes, currentProgramSceneName } = await current.call('GetSceneList');
      // OBS lists them from the bottom up.
      const names = scenes.map(({ sceneName }) => String(sceneName)).reverse();
      // The settings may have changed during the wait. This is also the one place that sets 'ok',
      // so the status turns good only once the scenes are known.
      if (isCurrent())
        tell({ status: 'ok', message: '', scenes: names, current: currentProgramSceneName || undefined });
    }
    const readAgain = () => void readScenes().catch(() => {});
    current.on('SceneListChanged', readAgain);
    current.on('SceneNameChanged', readAgain);
    // Another collection has other scenes, and OBS says nothing of each of them.
    current.on('CurrentSceneCollectionChanged', readAgain);
    current.on('CurrentProgramSceneChanged', ({ sceneName }) => {
      if (isCurrent()) tell({ current: sceneName });
    });
    current.on('ConnectionClosed', () => {
      // Before 'ok' the failure reaches the catch below, which knows the code and can give a
      // better reason.
      if (status.status === 'ok') lose('OBS נסגר.');
    });

    const cancelWait = clock.after(longestMs, () =>
      lose('OBS לא עונה. ודא שהוא פתוח ושה-WebSocket Server שלו מופעל.'),
    );
    try {
      await current.connect(settings.url.trim(), settings.password || undefined);
      await readScenes();
    } catch (error) {
      if (!(error instanceof OBSWebSocketError && error.code === wrongPassword))
        lose('OBS לא עונה. ודא שהוא פתוח ושה-WebSocket Server שלו מופעל.');
      else if (settings.password) lose('הסיסמה לא נכונה. העתק אותה מ-Show Connect Info ב-OBS.');
      // As after a backup was restored on another computer: it holds no passwords.
      else lose('OBS מבקש סיסמה. העתק אותה מ-Show Connect Info ב-OBS.');
    } finally {
      // Without this, the timer would drop a working connection after five seconds.
      cancelWait();
    }
  }

  function disconnect(): void {
    cancelRetry();
    const old = socket;
    socket = null;
    void old?.disconnect().catch(() => {});
  }

  function follow(): void {
    // The old socket and any planned retry must go before the new attempt, or two connections
    // would run side by side.
    disconnect();
    settings = data.current.obs;
    tell({ status: settings.enabled ? 'connecting' : 'off', message: '', scenes: [], current: undefined });
    if (settings.enabled) void connect();
  }

  async function switchTo(scene: string) {
    if (!data.current.obs.enabled) return refuse('החיבור ל-OBS כבוי. מפעילים אותו בעמוד החיבורים.');
    if (!socket || status.status !== 'ok') return refuse('OBS לא מחובר עכשיו. ודא שהוא פתוח.');
    if (!status.scenes.includes(scene)) return refuse('אין ב-OBS סצנה בשם "{0}".', isolateText(scene));
    let cancelWait = () => {};
    // A socket that stays open but silent would leave the call waiting forever; losing this race
    // turns the silence into a refusal.
    const silence = new Promise<never>((_, reject) => {
      cancelWait = clock.after(longestMs, () => reject(new Error('It gives no answer')));
    });
    try {
      await Promise.race([socket.call('SetCurrentProgramScene', { sceneName: scene }), silence]);
      // The new current scene isn't set here: it comes with the CurrentProgramSceneChanged event.
      return { ok: true };
    } catch (error) {
      log.warn('OBS did not change its scene', error);
      return refuse('OBS לא הצליח להחליף סצנה. ודא שהוא עדיין פתוח.');
    } finally {
      cancelWait();
    }
  }

  player.offer('scene', ({ scene }) => switchTo(scene));
  routes.post('/api/obs/scene', { body: z.object({ scene: z.string() }) }, ({ body }) =>
    switchTo(body.scene),
  );
  data.onChange(changed => {
    if (changed.has('obs')) follow();
  });
  if (settings.enabled) follow();
  return disconnect;
}
