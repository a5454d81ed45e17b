/*
 * Lists the chat commands for music with a switch for each, and below them a switch for who may
 * skip. The rows come from a fixed table whose keys are those of settings.commands, so a row finds
 * its state by its key. Nothing is kept here: a switch sends the change through onSave and shows
 * what the settings say.
 */
import { Fragment } from 'react';
import { Card } from '@/core/kit/Card';
import { Switch } from '@/core/kit/controls/Switch';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import type { MusicConfig } from '@/core/model/data/appData';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { SaveMusic } from './page';

interface MusicCommand {
  /**
   * Tied to the config's type, so a key that isn't a command there fails to compile.
   */
  key: keyof MusicConfig['commands'];
  label: string;
  /**
   * Split for display at a space that stands before "<". "!play <song>" would give "!play" and
   * "<song>", while "!volume 50" stays whole. Each part is isolated for its own direction, and the
   * space lost in the split is put back between them. The parts serve as keys, so they must differ
   * within a command.
   */
  hebrew: string;
  english: string;
}

/**
 * Read by calling musicCommands() while rendering. The order here is the order of the rows, and
 * the English forms are written as they are, without translate.
 */
const musicCommands = translatedOnce((): MusicCommand[] => [
  {
    key: 'play',
    label: translate('הוספת שיר'),
    hebrew: translate('!שיר <שם השיר>'),
    english: '!play <song>',
  },
  { key: 'skip', label: translate('דילוג'), hebrew: translate('!דלג'), english: '!skip' },
  { key: 'pause', label: translate('השהיה'), hebrew: translate('!עצור'), english: '!pause' },
  { key: 'resume', label: translate('המשך'), hebrew: translate('!המשך'), english: '!resume' },
  { key: 'stop', label: translate('עצירה וניקוי התור'), hebrew: translate('!הפסק'), english: '!stop' },
  {
    key: 'volume',
    label: translate('עוצמה (0–100)'),
    hebrew: translate('!ווליום 50'),
    english: '!volume 50',
  },
  { key: 'remove', label: translate('הסרה מהתור'), hebrew: translate('!הסר 2'), english: '!remove 2' },
]);

interface CommandsCardProps {
  settings: MusicConfig;
  /**
   * Gets just the field that changed. For a command that is the whole commands object with one key
   * replaced, so the other switches keep their values.
   */
  onSave: SaveMusic;
}

/** What viewers can order by a comment. */
export const CommandsCard = ({ settings, onSave }: CommandsCardProps) => (
  <Card
    icon="keyboard"
    title={translate('פקודות בצ׳אט')}
    description={translate('הצופים כותבים את הפקודה בתחילת התגובה, בעברית או באנגלית.')}
  >
    <table className="music-commands">
      <thead>
        <tr>
          <th>{translate('פעולה')}</th>
          <th>{translate('עברית')}</th>
          {/* untranslated: the language's own name */}
          <th>English</th>
          <th>{translate('פעיל')}</th>
        </tr>
      </thead>
      <tbody>
        {musicCommands().map(({ key, label, hebrew, english }) => (
          <tr key={key}>
            <td>{label}</td>
            <td dir="rtl">
              {/* What is told about the command may run the other way. */}
              {hebrew.split(/ (?=<)/).map((part, place) => (
                <Fragment key={part}>
                  {place > 0 && ' '}
                  <bdi>{part}</bdi>
                </Fragment>
              ))}
            </td>
            <td>
              <span className="ltr">{english}</span>
            </td>
            <td>
              <Switch
                checked={settings.commands[key]}
                label={label}
                onChange={on => void onSave({ commands: { ...settings.commands, [key]: on } })}
              />
            </td>
          </tr>
        ))}
      </tbody>
    </table>
    <SwitchRow
      title={translate('רק מי שביקש יכול לדלג')}
      description={translate('הכפתור "דלג" כאן תמיד עובד')}
      checked={settings.skipRequesterOnly}
      onChange={skipRequesterOnly => void onSave({ skipRequesterOnly })}
    />
  </Card>
);
