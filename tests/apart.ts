import { vi } from 'vitest';

/**
 * Test files share their processes, as to begin one for each takes as much time as all tests. They must not notice: each
 * has modules, mocks and storage of its own.
 */
declare const __vitest_mocker__: { reset(): void };
__vitest_mocker__.reset();
vi.resetModules();
if (typeof window !== 'undefined') {
  localStorage.clear();
  sessionStorage.clear();
}
