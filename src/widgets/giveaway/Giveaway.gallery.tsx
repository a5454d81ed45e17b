import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';

const closed = { open: false, keyword: '', entries: 12_345, recent: [], winners: [] };

/** Open with a command in Hebrew, and then with one winner, three and all; the last one in the narrowest box. */
export const States = () => (
  <Row>
    <Scene kind="giveaway" px={2} games={{ giveaway: { ...closed, open: true, keyword: '!הגרלה2' } }} />
    <Scene kind="giveaway" px={2} games={{ giveaway: { ...closed, open: true } }} />
    {[1, 3, 8].map(count => (
      <Scene
        key={count}
        kind="giveaway"
        px={2}
        games={{ giveaway: { ...closed, winners: hardPeople.slice(0, count) } }}
      />
    ))}
    <Scene
      kind="giveaway"
      px={2}
      size={[90, 60]}
      settings={{ title: 'הגרלת הענק של סוף השנה' }}
      games={{ giveaway: { ...closed, open: true } }}
    />
  </Row>
);
