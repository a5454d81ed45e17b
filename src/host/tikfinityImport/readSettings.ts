import type { PointsConfig, TimerConfig, TimerTrigger, TtsSettings } from '@/core/model/data/appData';
import { timerRule } from '@/core/model/data/defaultAppData';
import { isRecord } from '@/core/model/data/parseRecord';
import { clampNumber } from '@/core/model/text/format';
import { type Fields, fieldsOf, findPart } from './fields';
import type { ForeignSettings } from './foreignSetup';
import { volumeOf } from './readSteps';

/** The groups of settings that the export holds something of. */
export function readSettings(root: unknown): ForeignSettings {
  const part = (...names: string[]) => {
    const found = findPart(root, names, isRecord);
    return found === undefined ? null : fieldsOf(found);
  };
  return filled({
    tts: readTts(part('ttssettings', 'tts', 'texttospeech', 'chattts')),
    points: readPoints(part('pointssettings', 'pointsettings', 'pointssystem', 'pointsystem', 'points')),
    subathon: readTimer(part('subathonsettings', 'subathontimer', 'subathon', 'timersettings')),
  });
}

/** Without what the export doesn't tell, which stays as it is here. */
function filled<Value extends object>(value: { [Key in keyof Value]: Value[Key] | null | undefined }): Value {
  return Object.fromEntries(
    Object.entries(value).filter(([, entry]) => entry !== null && entry !== undefined),
  ) as Value;
}

const orNull = <Value extends object>(value: Value): Value | null =>
  Object.keys(value).length > 0 ? value : null;

function within(fields: Fields, least: number, most: number, ...names: string[]): number | null {
  const number = fields.number(...names);
  return number === null ? null : clampNumber(number, least, least, most);
}

function readTts(fields: Fields | null): Partial<TtsSettings> | null {
  if (!fields) return null;
  const command = fields.text('command', 'chatcommand');
  const longest = within(fields, 10, 300, 'maxlength', 'maxchars', 'commentmaxlength');
  return orNull(
    filled<Partial<TtsSettings>>({
      enabled: fields.flag('enabled', 'active'),
      volume: fields.number('volume') === null ? null : volumeOf(fields, 1),
      rate: within(fields, 0.5, 2, 'rate', 'speed'),
      pitch: within(fields, 0, 2, 'pitch'),
      maxLength: longest && Math.round(longest),
      command: command && command.length <= 60 ? command : null,
    }),
  );
}

function readPoints(fields: Fields | null): Partial<PointsConfig> | null {
  if (!fields) return null;
  const name = fields.text('currencyname', 'pointsname', 'name');
  return orNull(
    filled<Partial<PointsConfig>>({
      enabled: fields.flag('enabled', 'active'),
      name: name && name.length <= 60 ? name : null,
      perCoin: within(fields, 0, 1000, 'percoin', 'pointspercoin'),
      perLike: within(fields, 0, 1000, 'perlike', 'pointsperlike'),
      perShare: within(fields, 0, 1000, 'pershare', 'pointspershare'),
      perFollow: within(fields, 0, 1000, 'perfollow', 'pointsperfollow'),
      perMessage: within(fields, 0, 1000, 'permessage', 'perchatmessage', 'pointsperchatmessage', 'perchat'),
    }),
  );
}

const timeGivers: readonly (readonly [TimerTrigger, string])[] = [
  ['coins', 'coin'],
  ['follow', 'follow'],
  ['share', 'share'],
  ['subscribe', 'subscribe'],
  ['likes', 'like'],
  ['chat', 'chatmessage'],
];

function readTimer(fields: Fields | null): Partial<TimerConfig> | null {
  if (!fields) return null;
  const rules = timeGivers.flatMap(([trigger, name]) => {
    const seconds = within(fields, 0, 36_000, `secondsper${name}`, `per${name}`);
    // A fraction of a second for each: one second for so many.
    if (!seconds) return [];
    const id = `tf-${trigger}`;
    return seconds < 1 ? timerRule(id, trigger, 1, Math.round(1 / seconds)) : timerRule(id, trigger, seconds);
  });
  return orNull(
    filled<Partial<TimerConfig>>({
      startMinutes: within(fields, 1, 1440, 'startminutes', 'initialminutes'),
      rules: rules.length > 0 ? rules : null,
    }),
  );
}
