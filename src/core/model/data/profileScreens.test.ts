/*
 * Builds a setup with two profiles and checks that what plays is read from the active one alone.
 */
import { expect, test } from 'vitest';
import { newWidget } from '../widgets/newWidget';
import { defaultAppData } from './defaultAppData';
import { activeProfileScreens, profileHasVisible } from './profileScreens';

test('a visible screen wins over hidden ones of its number, and only the profile on air counts', () => {
  const data = defaultAppData();
  const screen = (number: unknown, visible: boolean) => ({
    ...newWidget('screen'),
    visible,
    settings: { screen: number },
  });
  const [profile] = data.profiles;
  data.profiles = [
    { ...profile!, id: 'other', widgets: [screen(5, true)] },
    {
      ...profile!,
      id: 'on air',
      name: 'live',
      widgets: [screen(2, true), screen(2, false), screen('3', false), screen(9, false)],
    },
  ];
  data.activeProfileId = 'on air';
  // The text '3' counts as screen 3 and the 9 lands on 1. Screen 2 stays visible although a hidden
  // widget of that number comes later, and the 5 belongs to the other profile.
  expect(activeProfileScreens(data)).toEqual({
    profile: 'live',
    screens: new Map([
      [2, 'visible'],
      [3, 'hidden'],
      [1, 'hidden'],
    ]),
  });
  expect(profileHasVisible(data, 'screen')).toBe(true);
  // The active id now names no profile, so both answers fall back to empty.
  data.profiles = [];
  expect([activeProfileScreens(data).profile, profileHasVisible(data, 'screen')]).toEqual(['', false]);
});
