import { inject, vi } from 'vitest';
import { builtinEnvironments } from 'vitest/runtime';

/**
 * Test files share their processes, as to begin one for each takes longer than all tests. They must not notice: each has
 * modules, mocks and a page of its own.
 */
declare const __vitest_mocker__: {
  reset(): void;
  evaluatedModules: { idToModuleMap: Map<string, { meta?: object }>; invalidateModule(module: object): void };
};

vi.useRealTimers();
vi.restoreAllMocks();
vi.unstubAllGlobals();
vi.unstubAllEnvs();

__vitest_mocker__.reset();
const { evaluatedModules } = __vitest_mocker__;
// Such a module keeps the mock that it was loaded as, also when the next file has another one for it.
for (const module of evaluatedModules.idToModuleMap.values())
  if (module.meta && 'mockedModule' in module.meta) evaluatedModules.invalidateModule(module);
vi.resetModules();

if (typeof window !== 'undefined') {
  await window.happyDOM.abort();
  const namesOfNode = new Set(inject('namesOfNode'));
  for (const name of Object.getOwnPropertyNames(window))
    if (!namesOfNode.has(name) && !name.startsWith('__vite')) Reflect.deleteProperty(globalThis, name);
  await builtinEnvironments['happy-dom'].setup(globalThis, {});
}

declare global {
  interface Window {
    happyDOM: { abort(): Promise<void> };
  }
}

declare module 'vitest' {
  interface ProvidedContext {
    /** What is global without a page. */
    namesOfNode: string[];
  }
}
