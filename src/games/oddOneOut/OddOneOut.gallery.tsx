import type { WordLang } from '@/core/model/games/words/letters';
import { choices, Row, Scene } from '@/gallery/Scene';
import { oddOneOutDemo } from './demo';

const themes = ['conveyor', 'board', 'clean'];
const moments = [0, 1500, 4200, 8000];

/** Every design through a round, in both languages, and with what the streamer may choose. */
export const Designs = () =>
  themes.map(theme => (
    <Row key={theme}>
      {(['he', 'en'] as WordLang[]).flatMap(lang =>
        moments.map(elapsed => (
          <Scene
            key={`${lang} ${elapsed}`}
            kind="oddOneOut"
            orientation="landscape"
            settings={{ theme, showNames: true, showBoard: elapsed === 0 }}
            games={{ words: { oddOneOut: oddOneOutDemo(lang, elapsed, Date.now() - elapsed) } }}
          />
        )),
      )}
      {Object.entries(choices).map(([name, settings]) => (
        <Scene
          key={name}
          kind="oddOneOut"
          orientation="landscape"
          settings={{ theme, ...settings }}
          games={{ words: { oddOneOut: oddOneOutDemo('he', 8000, Date.now() - 60_000) } }}
        />
      ))}
    </Row>
  ));
