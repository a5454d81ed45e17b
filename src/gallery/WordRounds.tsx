/*
 * Lays out one row of scenes per theme, calling `demo` while drawing to make the state that each
 * scene shows under `words[kind]`. The scenes differ only in settings and in the arguments given
 * to `demo`.
 */
import type { WordLang } from '@/core/model/games/words/letters';
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import type { WordGameState } from '@/core/model/games/words/wordStates';
import type { WordDemo } from '@/overlay/words/useWordRound';
import { choices, Row, Scene, type SceneProps } from './Scene';

interface WordRoundsProps extends Pick<SceneProps, 'orientation'> {
  kind: WordGameKind;
  /**
   * Each one is also the React key of its row, so none may come twice.
   */
  themes: readonly string[];
  /**
   * Its state is filed under `kind`, and the types don't tie the two together: pass the demo of
   * that same game.
   */
  demo: WordDemo<WordGameState>;
}

/**
 * Milliseconds into the round: 4200 hands `demo` a time 4.2 seconds before now. The board is shown
 * at 0 alone.
 */
const moments = [0, 1500, 4200, 8000];

/** Every design of a word game through a round, in both languages, and with what the streamer may choose. */
export const WordRounds = ({ kind, themes, demo, orientation }: WordRoundsProps) =>
  themes.map(theme => (
    <Row key={theme}>
      {(['he', 'en'] as WordLang[]).flatMap(lang =>
        moments.map(elapsed => (
          <Scene
            key={`${lang} ${elapsed}`}
            {...{ kind, orientation }}
            settings={{ theme, showNames: true, showBoard: elapsed === 0 }}
            games={{ words: { [kind]: demo(lang, elapsed, Date.now() - elapsed) } }}
          />
        )),
      )}
      {Object.entries(choices).map(([name, settings]) => (
        <Scene
          key={name}
          {...{ kind, orientation }}
          settings={{ theme, ...settings }}
          games={{ words: { [kind]: demo('he', 8000, Date.now() - 60_000) } }}
        />
      ))}
    </Row>
  ));
