import { expect, test } from 'vitest';
import { readRoute } from './useRoute';

test('an address that names no page shows the home page', () => {
  const routes = ['#/settings', '#settings', '', '#/', '#/nowhere', '#/constructor', '#/privacy'].map(hash =>
    readRoute(hash),
  );
  expect(routes).toEqual(['settings', 'home', 'home', 'home', 'home', 'home', 'privacy']);
});
