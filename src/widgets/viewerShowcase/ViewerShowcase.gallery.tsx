import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { showcaseThemes } from './themes';

/** Each look with each of the people with hard names. */
export const Looks = () =>
  showcaseThemes().map(({ id: theme }) => (
    <Row key={theme}>
      {hardPeople.slice(0, 6).map(user => (
        <Scene
          key={user.id}
          kind="viewerShowcase"
          px={2}
          settings={{ theme, source: 'top' }}
          stats={{ topGifters: [{ user, coins: 5 }] }}
        />
      ))}
      <Scene kind="viewerShowcase" px={2} settings={{ theme, seconds: 3 }} dir="ltr" />
    </Row>
  ));
