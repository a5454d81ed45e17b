import type { UpdateStatus } from '@/core/desktop/desktop';
import { compareVersions } from '@/core/model/service/cloudConfig';
import { fetchInstaller, isWhole, newestRelease, type Release, type UpdateSource } from './release';

export interface Updates {
  status: () => UpdateStatus;
  /** Looks for a newer version and loads it; how that goes comes with the status. */
  check: () => Promise<void>;
  /** As `check`, but a failure is nothing that the streamer has to hear of: nobody asked. */
  checkQuietly: () => Promise<void>;
  /** The installer, checked at this moment; null when there is none or it isn't what was signed. */
  installer: () => Promise<string | null>;
}

interface UpdateParts {
  /** None where the application can't replace itself. */
  source: UpdateSource | null;
  /** The version that runs. */
  version: string;
  folder: string;
  onStatus: (status: UpdateStatus) => void;
}

export function keepUpdated({ source, version, folder, onStatus }: UpdateParts): Updates {
  let status: UpdateStatus = { state: source ? 'idle' : 'unavailable', version: '', percent: 0 };
  let ready: { release: Release; path: string } | null = null;
  let running: Promise<void> | null = null;
  let asked = false;

  const say = (state: UpdateStatus['state'], newer = '', percent = 0) => {
    if (status.state === state && status.version === newer && status.percent === percent) return;
    status = { state, version: newer, percent };
    onStatus(status);
  };

  async function look(from: UpdateSource): Promise<void> {
    say('checking');
    try {
      const release = await newestRelease(from);
      if (compareVersions(release.version, version) <= 0) return say(asked ? 'latest' : 'idle');
      say('downloading', release.version);
      const path = await fetchInstaller(release, folder, percent =>
        say('downloading', release.version, Math.floor(percent)),
      );
      ready = { release, path };
      say('ready', release.version, 100);
    } catch {
      say(asked ? 'error' : 'idle');
    }
  }

  const check = async () => {
    if (!source || ready) return;
    running ??= look(source).finally(() => {
      running = null;
      asked = false;
    });
    await running;
  };

  return {
    status: () => status,
    checkQuietly: check,
    check() {
      asked = true;
      return check();
    },
    async installer() {
      await running;
      if (ready && (await isWhole(ready.path, ready.release))) return ready.path;
      if (ready) say('error');
      ready = null;
      return null;
    },
  };
}
