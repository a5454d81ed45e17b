import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { supportBadgeThemes } from './themes';

/** Each look with each of the people with hard names. */
export const Looks = () =>
  supportBadgeThemes().map(({ id: theme }) => (
    <Row key={theme}>
      {hardPeople.slice(0, 6).map((user, index) => (
        <Scene
          key={user.id}
          kind="supportBadge"
          px={2}
          settings={{ theme, who: index % 3 ? 'stream' : 'alltime' }}
          stats={{ topGifters: [{ user, coins: 29_999 }], topSupporters: [{ user, value: 1_234_567 }] }}
        />
      ))}
      <Scene kind="supportBadge" px={2} settings={{ theme, who: 'subscriber', title: 'VIP' }} dir="ltr" />
    </Row>
  ));
