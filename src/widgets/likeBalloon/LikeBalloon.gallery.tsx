import { balloonLaps } from '@/core/model/goals/meters';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { Row, Scene } from '@/gallery/Scene';
import { likeBalloonThemes } from './themes';

/** How much of the first balloon has come. */
const shares = [0, 0.5, 0.95, 1, 47.3];

/** Every look from the first like to far beyond, and with a target that nobody reaches. */
export const States = () =>
  likeBalloonThemes().map(({ id }) => {
    const draw = (share: number, settings: WidgetSettings = {}) => {
      const all = { theme: id, ...settings };
      const likes = Math.round(share * balloonLaps(all).target);
      return <Scene key={share} kind="likeBalloon" settings={all} stats={{ likes, startedAt: 1 }} />;
    };
    return (
      <Row key={id}>
        {shares.map(share => draw(share))}
        {draw(0.13, { target: 1_000_000_000 })}
        {draw(0.8, { color: '#ffffff', target: 200 })}
      </Row>
    );
  });
