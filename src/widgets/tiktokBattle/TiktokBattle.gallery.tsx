/*
 * Sets up gallery scenes of the battle at chosen moments. Each view comes from playing the demo
 * script through a real BattleTracker up to now, so the scenes show what the tracker makes of the
 * events and not states written by hand. The people in it are then replaced by ones whose names
 * are hard to lay out.
 */
import { BattleTracker } from '@/core/model/battles/BattleTracker';
import { battleDemoScript, demoOwn, type FogMode } from '@/core/model/battles/battleDemoScript';
import type { BattleView } from '@/core/model/battles/battleView';
import { hardPeople } from '@/gallery/people';
import { Row, Scene, type SceneProps } from '@/gallery/Scene';

/** The demo battle as it is so many seconds after its beginning, now, between people with hard names. */
function battleAt(seconds: number, mode: FogMode = 'withheld', people = 0): BattleView {
  // One reading serves the script's start, the cut-off and the view, so they can't disagree. With
  // 33 seconds the script begins 33 seconds ago, and events later than now are left out.
  const now = Date.now();
  const tracker = new BattleTracker();
  // Set before any event is applied, as the view is split into ours and theirs.
  tracker.setOwn(demoOwn.roomId, demoOwn.anchorId);
  for (const event of battleDemoScript(now - seconds * 1000, mode)) if (event.at <= now) tracker.apply(event);
  const view = tracker.view(now);
  const personOf = (index: number) => {
    // Wraps around, so any offset finds someone as long as the list isn't empty.
    const { name, avatar = '' } = hardPeople[(people + index) % hardPeople.length]!;
    return { name, avatar };
  };
  // A missing side is passed on as it is. The host takes the person at from and the supporters
  // those after him: with three supporters, ours uses 0 to 3 and theirs 4 to 7, all shifted by
  // people.
  const sideOf = (side: BattleView['ours'], from: number) =>
    side && {
      ...side,
      ...personOf(from),
      top: side.top.map((supporter, index) => ({ ...supporter, ...personOf(from + index + 1) })),
    };
  return { ...view, ours: sideOf(view.ours, 0), theirs: sideOf(view.theirs, 4) };
}

/**
 * The scene's own props are spread last, so a caller can replace the defaults before them.
 */
const Battle = ({ view, ...scene }: { view: BattleView } & Omit<SceneProps, 'kind'>) => (
  <Scene kind="tiktokBattle" px={2} games={{ battles: { tiktokBattle: view } }} {...scene} />
);

const themes = ['tiktok', 'neon', 'glass'];

/**
 * One row for each theme, at the same moments. The theme's index shifts the people, so the rows
 * test different names.
 */
export const Phases = () => (
  <>
    {themes.map((theme, index) => (
      <Row key={theme}>
        <Battle settings={{ theme }} view={battleAt(10, 'sent', index)} />
        <Battle settings={{ theme }} view={battleAt(33, 'withheld', index)} />
        <Battle settings={{ theme }} view={battleAt(44, 'withheld', index)} />
        <Battle settings={{ theme }} view={battleAt(71, 'sent', index)} />
        <Battle settings={{ theme, flash: false }} view={battleAt(74, 'sent', index)} />
      </Row>
    ))}
  </>
);

/**
 * Varies one setting or a few at a time, mostly at 33 seconds, so that differences come from the
 * options. In the rival row the second key gets a suffix, because flatMap puts both scenes of a
 * theme into one list.
 */
export const Options = () => (
  <>
    <Row>
      {[60, 130, 160].map(size => (
        <Battle key={size} settings={{ size }} view={battleAt(33)} />
      ))}
      <Battle settings={{ oursLeft: false }} view={battleAt(33)} />
      <Battle settings={{ showTop: false }} view={battleAt(33)} />
      <Battle settings={{ showTimer: false, showFog: false, showBoosts: false }} view={battleAt(33)} />
    </Row>
    <Row>
      {themes.flatMap(theme => [
        <Battle key={theme} settings={{ theme, layout: 'rival' }} view={battleAt(33)} />,
        <Battle key={`${theme} 2`} settings={{ theme, layout: 'rival', size: 160 }} view={battleAt(5)} />,
      ])}
    </Row>
    <Row>
      <Battle size={[140, 60]} view={battleAt(33)} />
      <Battle settings={{ bgOpacity: 100, bgColor: '#ffffff' }} view={battleAt(33)} />
      <Battle settings={{ bgOpacity: 100, bgColor: '#ffffff', theme: 'glass' }} view={battleAt(71)} />
      <Battle dir="ltr" view={battleAt(33)} />
      <Battle preview view={battleAt(200)} />
    </Row>
  </>
);
