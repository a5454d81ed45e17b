import { shownCommand } from '../chat/shownCommand';
import { translate, translatedOnce } from '../text/translate';

/** The commands that the program gives to teams, each with the one for viewers who can't type it. */
const englishCommands = {
  '!אדום': '!red',
  '!כחול': '!blue',
  '!ירוק': '!green',
  '!צהוב': '!yellow',
  '!סגול': '!purple',
} as const;
type GivenCommand = keyof typeof englishCommands;

/** In the language of now, or in English where it has no word of its own for it. */
export const teamCommand = (hebrew: GivenCommand): string =>
  shownCommand(translate(hebrew), hebrew, englishCommands[hebrew]);

const givenCommands = translatedOnce(
  () =>
    new Map<string, readonly string[]>(
      Object.entries(englishCommands).flatMap(([hebrew, english]) => {
        const all = [hebrew, english, translate(hebrew)];
        return all.map(command => [command, all]);
      }),
    ),
);

/** All that joins the team with this command: viewers may know one of the program's own in another language. */
export const sameTeamCommands = (command: string): readonly string[] =>
  givenCommands().get(command) ?? [command];
