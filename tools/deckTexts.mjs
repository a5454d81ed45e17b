import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const folder = join(import.meta.dirname, '../src/deck');

/** For Vite: of a dictionary that is asked for as `?deck`, only the texts that stand in the phone's page. */
export const deckTexts = () => ({
  name: 'tavro:deck-texts',
  enforce: 'pre',
  load(id) {
    if (!id.endsWith('.json?deck')) return null;
    const code = readdirSync(folder)
      .filter(file => /\.tsx?$/.test(file))
      .map(file => readFileSync(join(folder, file), 'utf8'))
      .join('\n');
    const dictionary = Object.entries(JSON.parse(readFileSync(id.slice(0, -'?deck'.length), 'utf8')));
    const spoken = Object.fromEntries(dictionary.filter(([text]) => code.includes(text)));
    return { code: `export default ${JSON.stringify(spoken)}`, moduleType: 'js' };
  },
});
