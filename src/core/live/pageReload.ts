import { resolveLanguage } from '../model/text/languages';
import { currentLanguage } from '../model/text/translate';

/** The id of the build that this page came with; empty on the development server, which reloads by itself. */
const pageBuild: string = import.meta.env.TAVRO_BUILD_ID ?? '';

const reloadedForKey = 'tavro.reloadedFor';

/**
 * Loads the page anew when the host serves another build, once per build: a cached old page that comes back must
 * stay as it is, not reload for ever in front of the audience.
 */
export async function reloadForBuild(build: string, own = pageBuild): Promise<void> {
  if (!build || !own || build === own) return;
  if ((await canLoad()) && !alreadyReloadedFor(build)) location.reload();
}

/**
 * A page that loads anew while the host ends would leave the browser's own error page on the stream for good. Without the
 * host it stays as it is, and hears of its build and language again once the host is back.
 */
const canLoad = (): Promise<boolean> =>
  fetch(location.href).then(
    ({ ok }) => ok,
    () => false,
  );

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
export async function reloadForLanguage(code: string | undefined): Promise<void> {
  // An unknown code would start up as Hebrew again and again.
  if (resolveLanguage(code).code !== currentLanguage().code && (await canLoad())) location.reload();
}
