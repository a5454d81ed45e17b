/*
 * Draws each theme as one row holding the same states in the same order, so that one state can be
 * compared across themes.
 */
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { Row, Scene } from '@/gallery/Scene';
import type { HealthState } from './rules';
import { healthBarThemes } from './themes';

/**
 * Keys other than `settings` replace the defaults of 0 hp out of 1000, so `{ hp: 550 }` is 55%
 * full. The huge maximum tries the width of the figures.
 */
const states: readonly (Partial<HealthState> & { settings?: WidgetSettings })[] = [
  { hp: 1000 },
  { hp: 550 },
  { hp: 140 },
  { hp: 0 },
  { hp: 620, max: 1_000_000_000 },
  { hp: 400_000_000, max: 1_000_000_000, settings: { title: 'Die Kraft des ganzen Raums' } },
  { hp: 700, settings: { color: '#3ddc84', bgOpacity: 100, bgColor: '#ffffff' } },
];

/** Every look full, half, nearly empty and empty, with huge numbers, and on a white panel. */
export const States = () =>
  healthBarThemes().map(({ id }) => (
    <Row key={id}>
      {states.map(({ settings, ...state }, i) => (
        <Scene
          key={i}
          kind="healthBar"
          settings={{ theme: id, ...settings }}
          games={{ goals: { healthBar: { hp: 0, max: 1000, hits: [], knockouts: 0, ...state } } }}
        />
      ))}
    </Row>
  ));
