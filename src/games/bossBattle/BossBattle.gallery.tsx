/*
 * Shows the boss battle in the gallery, in each theme and in several phases of the fight. Every
 * scene starts from one complete state, of which a phase replaces only the fields it is about.
 * Further rows try out single settings and the preview that editors show.
 */
import { hardPeople } from '@/gallery/people';
import { Row, Scene, type SceneProps } from '@/gallery/Scene';
import { type BossState, bossRank } from './rules';
import { bossThemes } from './themes';

/**
 * Damage halves from one to the next: 98,400, 49,200, 24,600, 12,300 and 6,150. That keeps the
 * list in falling order, and only the second has critical hits.
 */
const fighters = hardPeople.slice(0, 5).map((user, index) => ({
  ...user,
  avatar: user.avatar ?? '',
  damage: Math.round(98_400 / 2 ** index),
  crits: index === 1 ? 2 : 0,
}));

/**
 * The change is spread last, so it wins over the defaults. The rank is worked out from the changed
 * wave, so a phase that sets wave 8 need not set a rank as well.
 */
const stateOf = (change: Partial<BossState>): BossState => ({
  round: 7,
  wave: 1,
  maxWaves: 0,
  hp: 5000,
  maxHp: 5000,
  rank: bossRank(change.wave ?? 1),
  ko: false,
  koAt: 0,
  respawnAt: 0,
  cleared: false,
  name: '',
  top: fighters,
  hits: [],
  hitSeq: 0,
  mvp: null,
  killer: null,
  sessionDamage: 0,
  critCoins: 1000,
  ...change,
});

/**
 * The first fighter has the most damage and is the MVP; the last blow belongs to another, so the
 * two can be told apart.
 */
const fallen = { hp: 0, ko: true, mvp: fighters[0]!, killer: fighters[3]! };
/**
 * Fields after the spread override it, which is how the cleared phase loses its killer. The
 * respawn lies ten minutes after this module was loaded.
 */
const phases: Record<string, Partial<BossState>> = {
  fresh: { top: [] },
  scratched: { hp: 3750 },
  half: { hp: 2500, wave: 3, maxWaves: 5 },
  raging: { hp: 900, wave: 8, name: 'הדרקון של יום חמישי', critCoins: 0 },
  ko: { ...fallen, respawnAt: Date.now() + 600_000 },
  cleared: { ...fallen, cleared: true, wave: 5, maxWaves: 5, killer: null },
};

const Boss = ({ state, ...scene }: { state: Partial<BossState> } & Omit<SceneProps, 'kind'>) => (
  <Scene kind="bossBattle" games={{ arena: { bossBattle: stateOf(state) } }} {...scene} />
);
/**
 * Read at render time, so a theme added to the list appears in the gallery by itself.
 */
const looks = () => bossThemes().map(({ id }) => id);

export const Phases = () => (
  <Row>
    {looks().flatMap(theme =>
      Object.entries(phases).map(([name, state]) => (
        <Boss key={theme + name} state={state} settings={{ theme }} />
      )),
    )}
  </Row>
);

export const Options = () => (
  <Row>
    <Boss state={phases.half!} settings={{ topCount: 5, cardOpacity: 85, title: 'קרב הלילה' }} />
    <Boss state={phases.half!} settings={{ theme: 'mecha', figureSize: 150, hpColor: '#ff2d55' }} dir="ltr" />
    <Boss state={phases.ko!} settings={{ theme: 'mecha', bgOpacity: 100, bgColor: '#ffffff' }} />
    <Boss
      state={phases.half!}
      settings={{ theme: 'bonemonarch', showHeader: false, showBar: false, topCount: 0, showHint: false }}
    />
  </Row>
);

/** What editors show: the battle fights itself. */
export const Previews = () => (
  <Row>
    {looks().map(theme => (
      <Scene key={theme} kind="bossBattle" settings={{ theme }} preview />
    ))}
  </Row>
);
