import { resolveLanguage } from '../model/text/languages';
import { currentLanguage } from '../model/text/translate';

/** The id of the build that this page came with; empty on the development server, which reloads by itself. */
const pageBuild: string = import.meta.env.TAVRO_BUILD_ID ?? '';

const reloadedForKey = 'tavro.reloadedFor';

/**
 * Loads the page anew when the host serves another build, once per build: a cached old page that comes back must
 * stay as it is, not reload for ever in front of the audience.
 */
export function reloadForBuild(build: string, own = pageBuild): void {
  if (!build || !own || build === own || alreadyReloadedFor(build)) return;
  location.reload();
}

function alreadyReloadedFor(build: string): boolean {
  try {
    if (sessionStorage.getItem(reloadedForKey) === build) return true;
    sessionStorage.setItem(reloadedForKey, build);
    return false;
  } catch {
    // Without storage the window's name keeps the mark: it outlives a reload too.
    const mark = `${reloadedForKey}=${build}`;
    if (window.name === mark) return true;
    window.name = mark;
    return false;
  }
}

/** Overlays and phones follow the language of the dashboard; their start-up asks the host for it. */
export function reloadForLanguage(code: string | undefined): void {
  // An unknown code would start up as Hebrew again and again.
  if (resolveLanguage(code).code !== currentLanguage().code) location.reload();
}
