import { tapGoalLaps } from '@/core/model/goals/meters';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { Row, Scene } from '@/gallery/Scene';
import { tapGoalThemes } from './themes';

/** The share of the first lap that has been reached. */
const shares = [0, 0.5, 0.95, 1, 47];

/** Every look from the first like to far beyond, with a target that nobody reaches, and the last lap at its end. */
export const States = () =>
  tapGoalThemes().map(({ id }) => {
    const draw = (share: number, settings: WidgetSettings = {}) => {
      const all = { theme: id, mode: 'reset', ...settings };
      const likes = Math.round(share * tapGoalLaps(all).target);
      return <Scene key={`${share}`} kind="tapGoal" settings={all} stats={{ likes, startedAt: 1 }} />;
    };
    return (
      <Row key={id}>
        {shares.map(share => draw(share))}
        {draw(0.13, { target: 1_000_000_000 })}
        {draw(1.1, { mode: 'stop', doneText: 'Wir haben es geschafft!!' })}
        {draw(0.4, { label: 'Tap tap tap until the very end of the lap', theme: id })}
      </Row>
    );
  });
