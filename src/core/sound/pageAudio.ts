import type { LiveClient } from '../live/liveClient';
import type { OverlayData } from '../model/data/overlayData';
import type { SoundPlay, SpeechPlay } from '../model/events/events';
import { whenUnmuted } from './mutePage';
import { ownTag, speaksOwnLanguage } from './ownVoice';
import { hasVoices, speech } from './speech';

/**
 * Sounds and read-aloud texts that this page plays itself: those that the host sends it for the stream, and the
 * dashboard's previews that only the streamer hears. Both share the limits.
 */

const mostSounds = 8;
/** As they were asked for. */
const playing = new Map<HTMLAudioElement, Sound>();
/** A live room delivers its events in batches: the same sound begun several times within this time is heard as one. */
const togetherSeconds = 0.12;
/** An address may never answer, or lead to a radio: with eight of them no other sound would be heard any more. */
const longestLoadMs = 20_000;
const longestSoundMs = 5 * 60_000;
const timers = new WeakMap<HTMLAudioElement, ReturnType<typeof setTimeout>>();

type Sound = Pick<SoundPlay, 'url' | 'volume'>;
type Speech = Omit<SpeechPlay, 'id'>;

/** Held until they end: browsers drop an utterance that nobody refers to, and then never tell its end. */
const spoken = new Map<SpeechSynthesisUtterance, Speech>();
/** Some voices fall silent in the middle of a text and never end it: nothing after it would ever be heard. */
let patience: ReturnType<typeof setTimeout> | undefined;
const longestMs = ({ text, rate }: Speech) => 20_000 + (text.length * 250) / rate;

function playSound({ url, volume: wanted }: Sound): void {
  const volume = Math.min(1, Math.max(0, wanted));
  const same = [...playing].find(
    ([{ currentTime }, begun]) => begun.url === url && currentTime < togetherSeconds,
  );
  if (same) {
    same[1].volume = Math.max(same[1].volume, volume);
    balance();
    return;
  }
  if (playing.size >= mostSounds) return;
  const player = new Audio(url);
  playing.set(player, { url, volume });
  balance();
  player.addEventListener('ended', () => release(player));
  player.addEventListener('error', () => release(player));
  player.play().catch(() => release(player));
  const waitOn = () => {
    if (player.currentTime === 0) return release(player);
    // A long song is heard to its end. A radio has none.
    const ownMs = Number.isFinite(player.duration) ? player.duration * 1000 : 0;
    timers.set(player, setTimeout(release, ownMs + longestSoundMs, player));
  };
  timers.set(player, setTimeout(waitOn, longestLoadMs));
}

/**
 * Several sounds at once are turned down as far as their power adds up, or they would crackle. Their peaks hardly ever
 * meet: so a song stays nearly as loud while an alert sounds over it.
 */
function balance(): void {
  const power = Math.hypot(...[...playing.values()].map(({ volume }) => volume));
  for (const [player, { volume }] of playing) player.volume = volume / Math.max(1, power);
}

/** Gives back the player's place among the sounds, and its file. */
function release(player: HTMLAudioElement): void {
  if (!playing.delete(player)) return;
  clearTimeout(timers.get(player));
  player.pause();
  player.removeAttribute('src');
  player.load();
  balance();
}

function speak(wanted: Speech): void {
  const { text, voice, rate, pitch, volume, maxQueue } = wanted;
  const synthesis = speech();
  // Some browsers speak at full volume where it is 0.
  if (!synthesis || volume <= 0 || (maxQueue !== undefined && spoken.size >= maxQueue)) return;

  const utterance = new SpeechSynthesisUtterance(text);
  const voices = synthesis.getVoices();
  const chosen = voices.find(({ name }) => name === voice) ?? voices.find(speaksOwnLanguage);
  if (chosen) utterance.voice = chosen;
  utterance.lang = chosen?.lang ?? ownTag();
  utterance.rate = rate;
  utterance.pitch = pitch;
  utterance.volume = volume;

  spoken.set(utterance, wanted);
  const end = () => {
    if (spoken.delete(utterance)) awaitEnd();
  };
  utterance.addEventListener('end', end);
  utterance.addEventListener('error', end);
  synthesis.speak(utterance);
  if (spoken.size === 1) awaitEnd();
}

/** Waits for the end of the text that is being spoken, and goes on with the next one if it never comes. */
function awaitEnd(): void {
  clearTimeout(patience);
  const [first] = spoken.values();
  if (!first) return;
  patience = setTimeout(speakNext, longestMs(first));
}

/** Goes on after the text that is being spoken, wherever it is. */
function speakNext(): void {
  const waiting = [...spoken.values()].slice(1);
  stopSpeaking();
  for (const each of waiting) speak({ ...each, maxQueue: undefined });
}

/** No browser takes a single text out of its queue: one that waits is passed over when its turn comes. */
function unsay(texts: readonly string[]): void {
  const [current] = spoken.keys();
  for (const [utterance, wanted] of spoken) {
    if (!texts.includes(wanted.text)) continue;
    spoken.set(utterance, { ...wanted, volume: 0 });
    if (utterance !== current) utterance.addEventListener('start', speakNext);
  }
  if (current && spoken.get(current)!.volume === 0) speakNext();
}

function stopSpeaking(): void {
  clearTimeout(patience);
  // The ends of cancelled utterances come later and must not count for what is spoken by then.
  spoken.clear();
  speech()?.cancel();
}

function stopSounds(): void {
  for (const player of [...playing.keys()]) release(player);
}

function stopAll(): void {
  stopSounds();
  stopSpeaking();
}

export const pageAudio = { playSound, speak, stopAll };

/** Plays what the host sends to this page; the answer ends it. */
export function attachPageAudio(client: Pick<LiveClient, 'onMessage' | 'greetAgain'>): () => void {
  const stopWaiting = whenUnmuted(() => client.greetAgain());
  let hadVoices = hasVoices();
  const followVoices = () => {
    if (hasVoices() === hadVoices) return;
    hadVoices = !hadVoices;
    client.greetAgain();
  };
  speech()?.addEventListener('voiceschanged', followVoices);
  let [sounds, speaks] = [false, false];
  /** What is switched off falls silent at once, with all that waits. Only then: the streamer may try out others. */
  const follow = ({ soundsEnabled, tts }: OverlayData) => {
    if (sounds && !soundsEnabled) stopSounds();
    if (speaks && !tts.enabled) stopSpeaking();
    [sounds, speaks] = [soundsEnabled, tts.enabled];
  };
  const stopListening = client.onMessage(message => {
    if (message.t === 'sound') playSound(message.sound);
    else if (message.t === 'tts') speak(message.tts);
    else if (message.t === 'unsaid') unsay(message.texts);
    else if (message.t === 'stop') stopAll();
    else if (message.t === 'data') follow(message.data);
  });
  return () => {
    stopWaiting();
    speech()?.removeEventListener('voiceschanged', followVoices);
    stopListening();
  };
}
