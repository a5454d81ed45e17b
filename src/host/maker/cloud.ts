import { type CloudConfig, cloudConfigSchema } from '@/core/model/service/cloudConfigSchema';
import type { HostContext, LivePart } from '../contract';
import type { MakerService } from './service';

const fetchEveryMs = 30 * 60_000;

/**
 * Hands the maker's configuration to the pages, which rely on its format. The last sound one stays in force while
 * the service is away or publishes something else, also over a restart.
 */
export function followConfiguration({ live, store, clock, log }: HostContext, service: MakerService): void {
  const kept = store.section<CloudConfig | null>('cloud', { version: 1, initial: () => null });
  let part: LivePart | null = null;

  function show(config: CloudConfig): void {
    kept.set(config);
    part ??= live.part('cloud', () => ({ config: kept.get()! }));
    part.changed('now');
  }

  async function look(): Promise<void> {
    const found = await service.ask('/config');
    if (found?.status !== 200) return;
    const { data, error } = cloudConfigSchema.safeParse(found.answer);
    if (data) show({ ...data, store: data.store.filter(({ published }) => published) });
    else log.warn('The published configuration is not sound and was left out', error);
  }

  const known = cloudConfigSchema.safeParse(kept.get()).data;
  if (known) show(known);
  void look();
  clock.every(fetchEveryMs, () => void look());
}
