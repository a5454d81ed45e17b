/*
 * Lays out the gift feed in the gallery, one row of scenes for each theme, all fed with the same
 * messages so that the looks can be compared.
 */
import { alertOf, giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { giftFeedThemes } from './themes';

/**
 * One gift for each person, with a third argument of 1, 8, 15 and so on, then three more from
 * people picked by index, so the list has to hold at least four.
 */
const messages = [
  ...hardPeople.map((user, index) => giftOf(user, index, 1 + 7 * index)),
  alertOf(hardPeople[1]!, { kind: 'gift', text: 'Unheard-of Gift ×1200', coins: 1200, count: 1200 }),
  giftOf(hardPeople[3]!, 12),
  giftOf(hardPeople[0]!, 5, 99),
];

/** Each look with many gifts by hard names: in its usual place, large, small and in a narrow box. */
export const Looks = () => (
  <>
    {giftFeedThemes().map(({ id: theme }) => (
      <Row key={theme}>
        <Scene kind="giftFeed" px={2} settings={{ theme }} messages={messages} />
        <Scene kind="giftFeed" px={2} settings={{ theme, size: 160, lines: 3 }} messages={messages} />
        <Scene kind="giftFeed" px={2} settings={{ theme, lines: 10 }} messages={messages} dir="ltr" />
        <Scene kind="giftFeed" px={2} settings={{ theme }} messages={messages} size={[90, 160]} />
      </Row>
    ))}
  </>
);
