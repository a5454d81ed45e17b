// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import { hostPanel } from '@/overlay/editing/testing/hostPanel';
import TotalFollowersPanel from './TotalFollowersPanel';

// Vitest hoists this above the imports, so the panel gets a Stage that draws nothing.
vi.mock('@/overlay/stage/Stage', () => ({ Stage: () => null }));

test('milestones are set only for designs that show them', async () => {
  const panel = await hostPanel(props => <TotalFollowersPanel {...props} />, 'totalFollowers');
  // Other fields may be labels too; a radio inside marks a design tile.
  const tiles = [...panel.page.querySelectorAll('label')].filter(tile => tile.querySelector('[type=radio]'));
  const pick = (name: string) =>
    act(async () =>
      tiles
        .find(tile => tile.textContent!.startsWith(name))!
        .querySelector('input')!
        .click(),
    );
  // Undefined when the field isn't there, which tells a hidden field from one that holds '0'.
  const steps = () => panel.find('כל כמה עוקבים יעד')?.value;
  expect([tiles.length, tiles[0]!.querySelector('input')!.checked, steps()]).toEqual([8, true, undefined]);
  await pick('מסך חללי');
  expect(steps()).toBe('0');
  await pick('שלט ניאון');
  expect(steps()).toBeUndefined();
  // Picking a design writes nothing else: the milestone setting isn't cleared when its field goes.
  expect(panel.writes).toEqual(['design=hud', 'design=neon']);
});
