/*
 * Signs the streamer in to Spotify and turns calls for songs, playback and the queue into Web API
 * requests. Signing in takes two steps: signInAddress keeps one pending sign-in in memory, and
 * finishSignIn trades the code that comes back for tokens. The refresh token is stored among the
 * secrets, while the short-lived access token stays in memory. Later calls go through ask, which
 * holds off while Spotify wants quiet, renews the access token when it has run out and turns
 * failures into a SpotifyError. readTrack picks a FoundSong out of an answer, or gives null.
 */
import { createHash, randomBytes, timingSafeEqual } from 'node:crypto';
import { isRecord } from '@/core/model/data/parseRecord';
import { cutText } from '@/core/model/text/textDirection';
import type { Clock, Secrets } from '../contract';
import { type FoundSong, longestTitle, type SongSource } from './songs';

/** Why Spotify didn't do what it was asked; `remote.ts` says it in words. */
export type SpotifyTrouble = 'signedOut' | 'premium' | 'noPlayer' | 'busy' | 'away' | 'refused';

export class SpotifyError extends Error {
  constructor(readonly trouble: SpotifyTrouble) {
    super(`Spotify: ${trouble}`);
  }
}

interface SpotifyPlayer {
  isPlaying: boolean;
  song: FoundSong | null;
}

interface SignIn {
  verifier: string;
  state: string;
  clientId: string;
  redirect: string;
  until: number;
}

/**
 * Stored as JSON under one secret name. The client id belongs with the refresh token, because a
 * renewal has to name the app again.
 */
interface Tokens {
  clientId: string;
  refresh: string;
  account: string;
}

const secretName = 'spotify';
const signInMs = 10 * 60_000;
const longestMs = 10_000;
const scopes = 'user-read-playback-state user-modify-playback-state user-read-currently-playing';

export interface Spotify extends SongSource {
  /** Where the streamer signs in. */
  signInAddress(clientId: string, redirect: string): string;
  /** Spotify has sent the streamer back. */
  finishSignIn(query: Readonly<Record<string, string>>): Promise<boolean>;
  signOut(): void;
  /**
   * Null means signed out. A sign-in whose name could not be fetched still gives a string.
   */
  readonly account: string | null;
  /** Null while Spotify is closed. */
  player(): Promise<SpotifyPlayer | null>;
  queue(track: string): Promise<void>;
  /** The tracks that come next there. */
  upcoming(): Promise<string[]>;
  order(what: 'pause' | 'play' | 'next'): Promise<void>;
  setVolume(volume: number): Promise<void>;
}

/** The track that a link or its own form names; null for anything else. */
const trackInLink = (text: string): string | null =>
  text
    .trim()
    .match(/^(?:https:\/\/open\.spotify\.com\/(?:intl-\w+\/)?track\/|spotify:track:)([\w]{22})\b/)?.[1] ??
  null;

/** Speaks to Spotify for the streamer's own app, which has no secret: the sign-in proves itself by a code of its own. */
export function spotify({ secrets, clock }: { secrets: Secrets; clock: Clock }): Spotify {
  const { accounts, api } = addresses();
  let signIn: SignIn | null = null;
  // An end of 0 lies in the past for the steady clock, so the first request renews before it is
  // sent.
  let access = { token: '', until: 0 };
  let renewing: Promise<void> | null = null;
  let tokens = readTokens();
  /** Asked too often, it tells how long to keep still. */
  let quietUntil = 0;

  function readTokens(): Tokens | null {
    try {
      const stored = JSON.parse(secrets.get(secretName) || 'null');
      return isRecord(stored) && stored.refresh ? (stored as unknown as Tokens) : null;
    } catch {
      return null;
    }
  }
  // Memory and the stored secret change together here, so a restart finds the same sign-in that
  // was in use.
  function keepTokens(next: Tokens | null): void {
    tokens = next;
    secrets.set(secretName, next ? JSON.stringify(next) : '');
  }

  // Gives the error back for the caller to throw. A retry-after of 30 means 30,000 ms of quiet; a
  // missing or non-numeric header counts as 5 seconds.
  function keepStill({ headers }: Response): SpotifyError {
    quietUntil = clock.steady() + (Number(headers.get('retry-after')) || 5) * 1000;
    return new SpotifyError('busy');
  }

  async function askForTokens(fields: Record<string, string>): Promise<Record<string, unknown>> {
    const response = await reach(`${accounts}/api/token`, {
      method: 'POST',
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: new URLSearchParams(fields).toString(),
    });
    const answer: unknown = await response.json().catch(() => null);
    if (response.status === 429) throw keepStill(response);
    // Only these refuse the sign-in itself. An answer that broke off keeps it.
    if ([400, 401].includes(response.status)) throw new SpotifyError('signedOut');
    // A success without a usable token counts as a passing failure, so renew doesn't throw the
    // stored sign-in away for it.
    if (!response.ok || !isRecord(answer) || typeof answer.access_token !== 'string')
      throw new SpotifyError('away');
    return answer;
  }

  // A renewal leaves the account out and so keeps the known name. If the answer brings no new
  // refresh token, the old one stays in use.
  function take(answer: Record<string, unknown>, clientId: string, account = tokens?.account ?? ''): void {
    // Each of these serves once: the new one is stored before anything else happens.
    const refresh = typeof answer.refresh_token === 'string' ? answer.refresh_token : (tokens?.refresh ?? '');
    keepTokens({ clientId, refresh, account });
    // The token counts as used up a minute early, so that it doesn't run out on the way. With
    // expires_in 3600 that is 3,600,000 - 60,000 = 3,540,000 ms, or 59 minutes.
    access = {
      token: String(answer.access_token),
      until: clock.steady() + (Number(answer.expires_in) || 3600) * 1000 - 60_000,
    };
  }

  /** Two requests at once would use up the one token twice. */
  function renew(): Promise<void> {
    // Whoever calls during a renewal gets the same promise. A throw inside the async function
    // becomes a rejection, which all of them see.
    renewing ??= (async () => {
      const { clientId, refresh } = tokens ?? {};
      if (!clientId || !refresh) throw new SpotifyError('signedOut');
      try {
        take(
          await askForTokens({ grant_type: 'refresh_token', refresh_token: refresh, client_id: clientId }),
          clientId,
        );
      } catch (error) {
        // Forgets the sign-in only when Spotify refused it. After 'busy' or 'away' the refresh
        // token stays, and a later request can try again.
        if (error instanceof SpotifyError && error.trouble === 'signedOut') keepTokens(null);
        throw error;
      }
    })().finally(() => {
      // Runs after a failure too, or the rejected promise would be handed out for good.
      renewing = null;
    });
    return renewing;
  }

  async function ask(path: string, method = 'GET', isSecond = false): Promise<unknown> {
    // Comes before the renewal, so during the quiet time neither a renewal nor the request itself
    // goes out from here.
    if (clock.steady() < quietUntil) throw new SpotifyError('busy');
    if (clock.steady() >= access.until) await renew();
    const response = await reach(api + path, {
      method,
      headers: { authorization: `Bearer ${access.token}` },
    });
    const answer: unknown = await response.json().catch(() => null);
    if (response.ok) return response.status === 204 ? null : answer;
    // A token can be refused before its time is up. Setting its end to 0 makes the second attempt
    // renew first; isSecond stops the loop, so a second 401 ends as 'signedOut'.
    if (response.status === 401 && !isSecond) {
      access = { token: '', until: 0 };
      return ask(path, method, true);
    }
    const error = isRecord(answer) && isRecord(answer.error) ? answer.error : {};
    if (response.status === 429) throw keepStill(response);
    if (
      error.reason === 'PREMIUM_REQUIRED' ||
      (response.status === 403 && /premium/i.test(String(error.message)))
    )
      throw new SpotifyError('premium');
    // A 404 means a missing player only under the player's paths. For a track that doesn't exist
    // it falls through to 'refused'.
    if (error.reason === 'NO_ACTIVE_DEVICE' || (response.status === 404 && path.startsWith('/v1/me/player')))
      throw new SpotifyError('noPlayer');
    throw new SpotifyError(
      response.status === 401 ? 'signedOut' : response.status >= 500 ? 'away' : 'refused',
    );
  }

  return {
    get account() {
      return tokens ? tokens.account : null;
    },

    signInAddress(clientId, redirect) {
      // 48 random bytes give 64 characters. The address carries just their SHA-256 hash; the
      // verifier itself is sent in finishSignIn, which proves that the same program began the
      // sign-in.
      const verifier = randomBytes(48).toString('base64url');
      // A new sign-in replaces one still pending, whose state then no longer matches.
      signIn = {
        verifier,
        clientId,
        redirect,
        state: randomBytes(24).toString('base64url'),
        until: clock.steady() + signInMs,
      };
      const query = new URLSearchParams({
        client_id: clientId,
        response_type: 'code',
        redirect_uri: redirect,
        state: signIn.state,
        scope: scopes,
        code_challenge_method: 'S256',
        code_challenge: createHash('sha256').update(verifier).digest('base64url'),
      });
      return `${accounts}/authorize?${query}`;
    },

    async finishSignIn({ code, state }) {
      const begun = signIn;
      // A wrong state or a missing code leaves the pending sign-in as it is, so a stray request
      // can't cancel it.
      if (!begun || !code || !state || clock.steady() > begun.until || !isSame(state, begun.state))
        return false;
      // Cleared before the exchange, so a second return with the same state is turned down. If the
      // exchange fails, the streamer has to begin again.
      signIn = null;
      const { clientId, redirect, verifier } = begun;
      const answer = await askForTokens({
        grant_type: 'authorization_code',
        code,
        redirect_uri: redirect,
        client_id: clientId,
        code_verifier: verifier,
      });
      // It may be another account than before.
      take(answer, clientId, '');
      const me = await ask('/v1/me').catch(() => null);
      // Reads tokens anew after the wait, since a sign-out or a renewal may have changed them.
      // Without an answer the sign-in still holds, just without a name.
      if (tokens && isRecord(me)) keepTokens({ ...tokens, account: String(me.display_name ?? me.id ?? '') });
      return true;
    },

    signOut() {
      // ask looks at the access token's end and not at the stored tokens, so without this it would
      // go on using the old one.
      access = { token: '', until: 0 };
      keepTokens(null);
    },

    async find(query) {
      const linked = trackInLink(query);
      if (linked) return readTrack(await ask(`/v1/tracks/${linked}`));
      const search = new URLSearchParams({ q: query, type: 'track', limit: '1' });
      const answer = await ask(`/v1/search?${search}`);
      const tracks = isRecord(answer) && isRecord(answer.tracks) ? answer.tracks.items : null;
      // An empty list gives undefined here, which readTrack turns into null.
      return Array.isArray(tracks) ? readTrack(tracks[0]) : null;
    },

    async player() {
      const answer = await ask('/v1/me/player');
      // With no player there, Spotify answers 204, which ask hands on as null.
      return isRecord(answer)
        ? { isPlaying: answer.is_playing === true, song: readTrack(answer.item) }
        : null;
    },
    async queue(track) {
      await ask(`/v1/me/player/queue?${new URLSearchParams({ uri: `spotify:track:${track}` })}`, 'POST');
    },
    async upcoming() {
      const answer = await ask('/v1/me/player/queue');
      const tracks = isRecord(answer) && Array.isArray(answer.queue) ? answer.queue : [];
      // Entries that readTrack can't read become an empty array, which flatMap drops.
      return tracks.flatMap(each => readTrack(each)?.track ?? []);
    },
    async order(what) {
      await ask(`/v1/me/player/${what}`, what === 'next' ? 'POST' : 'PUT');
    },
    async setVolume(volume) {
      await ask(`/v1/me/player/volume?volume_percent=${Math.round(volume)}`, 'PUT');
    },
  };
}

async function reach(address: string, options: RequestInit): Promise<Response> {
  try {
    // The time limit also covers reading the body. If it strikes there, the caller's json() fails
    // and the answer becomes null.
    return await fetch(address, { ...options, signal: AbortSignal.timeout(longestMs) });
  } catch {
    throw new SpotifyError('away');
  }
}

function readTrack(track: unknown): FoundSong | null {
  if (!isRecord(track) || typeof track.id !== 'string' || typeof track.name !== 'string') return null;
  const artists = Array.isArray(track.artists) ? track.artists.filter(isRecord) : [];
  const images = isRecord(track.album) && Array.isArray(track.album.images) ? track.album.images : [];
  const cover = images.filter(isRecord).map(({ url }) => url);
  // In some countries another edition plays in its place.
  const asked = isRecord(track.linked_from) ? track.linked_from.id : null;
  return {
    videoId: '',
    track: typeof asked === 'string' ? asked : track.id,
    title: cutText(track.name, longestTitle),
    artist: cutText(artists.map(({ name }) => String(name)).join(', '), longestTitle),
    seconds: Math.round((Number(track.duration_ms) || 0) / 1000),
    explicit: track.explicit === true,
    ...(typeof cover[1] === 'string' ? { cover: cover[1] } : {}),
  };
}

const isSame = (one: string, other: string): boolean => {
  const [a, b] = [Buffer.from(one), Buffer.from(other)];
  // timingSafeEqual throws on buffers of different length, so the lengths are compared first.
  return a.length === b.length && timingSafeEqual(a, b);
};

/** Tests name a server of their own on this computer. */
function addresses() {
  const own = process.env.TAVRO_SPOTIFY ?? '';
  return /^http:\/\/127\.0\.0\.1:\d+$/.test(own)
    ? { accounts: own, api: own }
    : { accounts: 'https://accounts.spotify.com', api: 'https://api.spotify.com' };
}
