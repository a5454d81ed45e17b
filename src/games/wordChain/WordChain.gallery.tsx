import type { WordLang } from '@/core/model/games/words/letters';
import { choices, Row, Scene } from '@/gallery/Scene';
import { wordChainDemo } from './demo';

const themes = ['stars', 'metro', 'thread'];
const moments = [0, 1500, 4200, 8000];

/** Every design through a round, in both languages, and with what the streamer may choose. */
export const Designs = () =>
  themes.map(theme => (
    <Row key={theme}>
      {(['he', 'en'] as WordLang[]).flatMap(lang =>
        moments.map(elapsed => (
          <Scene
            key={`${lang} ${elapsed}`}
            kind="wordChain"
            settings={{ theme, showNames: true, showBoard: elapsed === 0 }}
            games={{ words: { wordChain: wordChainDemo(lang, elapsed, Date.now() - elapsed) } }}
          />
        )),
      )}
      {Object.entries(choices).map(([name, settings]) => (
        <Scene
          key={name}
          kind="wordChain"
          settings={{ theme, ...settings }}
          games={{ words: { wordChain: wordChainDemo('he', 8000, Date.now() - 60_000) } }}
        />
      ))}
    </Row>
  ));
