/*
 * Sets up one made-up set of stats and shows the last event widget with it in two scenes: by kind
 * of event and by frame. Both scenes read the same stats, so what differs between their pictures
 * comes from the settings alone.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene } from '@/gallery/Scene';
import { sampleReaction } from '@/overlay/reactions/samples';
import { lastEventFrames } from './rules';

/**
 * The hole skips the person at index 6, so `dana` is the one at index 7.
 */
const [maximilian, noa, layla, king, crown, wolf, , dana] = hardPeople;
const { gift } = sampleReaction(5);
const given = { gift: gift.name, image: gift.image, coins: gift.coins };
const last = {
  follow: noa!,
  like: layla!,
  share: king!,
  join: wolf!,
  subscribe: crown!,
  gift: { ...given, user: maximilian!, text: `${gift.name} ×12`, count: 12 },
  donation: { amount: 1250, currency: 'USD', user: dana! },
};
const stats = {
  last,
  topGifters: [{ user: king!, coins: 128_400 }],
  topGifterGifts: Array.from({ length: 6 }, (_, index) => {
    const { name, image, coins } = sampleReaction(index).gift;
    // The index makes each name unique, because GiftOrbit uses the name as its key. The third gift
    // has an empty image, which shows the orbit with a missing picture.
    return { gift: name + index, image: index === 2 ? '' : image, coins };
  }),
};
const kinds = ['follow', 'like', 'share', 'join', 'gift', 'subscribe', 'donation', 'topgifter'];
/**
 * Eight frames with `holo`, as many as there are kinds, so Events can pair them by index: 'follow'
 * gets 'ring', 'like' gets 'fire', and 'topgifter' gets 'holo'.
 */
const frames = [...lastEventFrames, 'holo'];

/** Every kind of event, each in another frame, and all of them as cards. */
export const Events = () => (
  <Row>
    {kinds.map((kind, index) => (
      <Scene key={kind} kind="lastEvent" px={1.5} settings={{ kind, frame: frames[index] }} stats={stats} />
    ))}
    {kinds.map(kind => (
      <Scene key={kind} kind="lastEvent" px={1.5} settings={{ kind, frame: 'holo' }} stats={stats} />
    ))}
  </Row>
);

/** Every frame, on either side and over a white panel. */
export const Frames = () => (
  <Row>
    {frames.map(frame => (
      <Scene key={frame} kind="lastEvent" px={1.5} settings={{ kind: 'gift', frame }} stats={stats} />
    ))}
    {frames.map(frame => (
      <Scene
        key={frame}
        kind="lastEvent"
        px={1.5}
        settings={{ kind: 'topgifter', frame, reverse: true, bgOpacity: 100, bgColor: '#ffffff' }}
        stats={stats}
      />
    ))}
  </Row>
);
