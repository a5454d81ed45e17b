/*
 * Shows the last gift widget in three scenes: every theme with the same set of gifts, the tiers,
 * and a range of sizes. The gifts are made once at the top and reused, so neighbouring pictures
 * differ by theme or settings and not by content.
 */
import { alertOf, giftOf } from '@/gallery/happenings';
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { lastGiftThemes } from './themes';

/**
 * The holes skip the people at indexes 1 and 2.
 */
const [long, , , hebrew, emoji, latin] = hardPeople as Required<typeof hardPeople>;
const rose = giftOf(long!, 1);
/**
 * One viewer gives the same gift twice with a growing count, 5 and then 7, which makes it a combo.
 */
const combo = [giftOf(hebrew!, 0, 5), giftOf(hebrew!, 0, 7)];

/** Each look with a cheap gift, a combo, a dear gift, and one without a picture and with the longest name. */
export const Looks = () => (
  <>
    {lastGiftThemes().map(({ id: theme }) => (
      <Row key={theme}>
        <Scene kind="lastGift" px={2} settings={{ theme }} messages={[rose]} />
        <Scene kind="lastGift" px={2} settings={{ theme, value: 'each' }} messages={combo} />
        <Scene kind="lastGift" px={2} settings={{ theme }} messages={[giftOf(emoji!, 5)]} />
        <Scene
          kind="lastGift"
          px={2}
          settings={{ theme, title: 'המתנה האחרונה שקיבלנו מהקהילה' }}
          messages={[alertOf(latin!, { kind: 'gift', gift: 'Blow a kiss', count: 1, coins: 35_999 })]}
        />
        <Scene kind="lastGift" px={2} settings={{ theme, idle: 'waiting' }} messages={[]} />
        <Scene kind="lastGift" px={2} settings={{ theme }} messages={[]} />
      </Row>
    ))}
  </>
);

/** From tier 1 to tier 5, one after another. */
export const Tiers = () => <Scene kind="lastGift" px={3} />;

/**
 * The first three scenes change the size settings, and the fourth leaves out title, avatar and
 * value. The last two keep the usual settings and change the scene's own size instead, once narrow
 * and tall and once wide and flat.
 */
export const Sizes = () => (
  <Row>
    <Scene kind="lastGift" settings={{ size: 200, artSize: 50 }} messages={combo} />
    <Scene kind="lastGift" settings={{ size: 50 }} messages={combo} />
    <Scene kind="lastGift" settings={{ artSize: 180, titleSize: 50, nameSize: 200 }} messages={combo} />
    <Scene kind="lastGift" settings={{ showTitle: false, avatar: false, value: 'none' }} messages={combo} />
    <Scene kind="lastGift" size={[60, 200]} messages={combo} />
    <Scene kind="lastGift" size={[300, 60]} messages={combo} />
  </Row>
);
