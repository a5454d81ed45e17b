import type { AppData, MusicConfig } from '../data/appData';

// untranslated: viewers write them in any language of the stream
export const musicChatCommands: Readonly<Record<keyof MusicConfig['commands'], readonly string[]>> = {
  play: ['!שיר', '!play'],
  skip: ['!דלג', '!skip'],
  pause: ['!עצור', '!pause'],
  resume: ['!המשך', '!resume'],
  stop: ['!הפסק', '!stop'],
  volume: ['!ווליום', '!volume'],
  remove: ['!הסר', '!remove'],
};

/** What the program obeys in the chat at the moment, besides the games. */
export function chatCommandsOf({
  automations,
  automationsEnabled,
  vips,
  tts,
  music,
}: Pick<AppData, 'automations' | 'automationsEnabled' | 'vips' | 'tts' | 'music'>): string[] {
  const rules = automationsEnabled ? automations : [];
  const songs = Object.entries(musicChatCommands) as [keyof MusicConfig['commands'], readonly string[]][];
  return [
    ...rules.filter(rule => rule.enabled && rule.trigger === 'command').map(rule => rule.value),
    ...vips.filter(vip => vip.enabled && vip.trigger === 'command').map(vip => vip.command),
    ...(tts.enabled && tts.mode === 'command' ? [tts.command] : []),
    ...songs.flatMap(([name, words]) => (music.enabled && music.commands[name] ? words : [])),
  ];
}
