import type { WordLang } from '@/core/model/games/words/letters';
import { choices, Row, Scene } from '@/gallery/Scene';
import { wordleDemo } from './demo';

const themes = ['flap', 'neon', 'press'];
const moments = [0, 1500, 4200, 8000];

/** Every design through a round, in both languages, and with what the streamer may choose. */
export const Designs = () =>
  themes.map(theme => (
    <Row key={theme}>
      {(['he', 'en'] as WordLang[]).flatMap(lang =>
        moments.map(elapsed => (
          <Scene
            key={`${lang} ${elapsed}`}
            kind="wordle"
            settings={{ theme, showNames: true, showBoard: elapsed === 0 }}
            games={{ words: { wordle: wordleDemo(lang, elapsed, Date.now() - elapsed) } }}
          />
        )),
      )}
      {Object.entries(choices).map(([name, settings]) => (
        <Scene
          key={name}
          kind="wordle"
          settings={{ theme, ...settings }}
          games={{ words: { wordle: wordleDemo('he', 8000, Date.now() - 60_000) } }}
        />
      ))}
    </Row>
  ));
