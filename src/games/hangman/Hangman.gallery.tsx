import type { WordLang } from '@/core/model/games/words/letters';
import { choices, Row, Scene } from '@/gallery/Scene';
import { hangmanDemo } from './demo';

const themes = ['rocket', 'ice', 'ring'];
const moments = [0, 1500, 4200, 8000];

/** Every design through a round, in both languages, and with what the streamer may choose. */
export const Designs = () =>
  themes.map(theme => (
    <Row key={theme}>
      {(['he', 'en'] as WordLang[]).flatMap(lang =>
        moments.map(elapsed => (
          <Scene
            key={`${lang} ${elapsed}`}
            kind="hangman"
            settings={{ theme, showNames: true, showBoard: elapsed === 0 }}
            games={{ words: { hangman: hangmanDemo(lang, elapsed, Date.now() - elapsed) } }}
          />
        )),
      )}
      {Object.entries(choices).map(([name, settings]) => (
        <Scene
          key={name}
          kind="hangman"
          settings={{ theme, ...settings }}
          games={{ words: { hangman: hangmanDemo('he', 8000, Date.now() - 60_000) } }}
        />
      ))}
    </Row>
  ));
