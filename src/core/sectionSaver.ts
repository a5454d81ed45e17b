import { api } from './api';
import { type Answer, hostUnreachable } from './hostRequest';
import { currentClient, type LiveClient } from './liveClient';
import type { AppData, ConfigSection } from './model/data/appData';

/** The parts of the application data that pages save whole. */
export type SavedSection = ConfigSection | 'settings' | 'vips';

/**
 * Saves a section of the application data, made by `change` from the newest value. Every form saves through here:
 * the saves of one section go one after another, so two quick changes, or two forms with the same list, never undo
 * each other. `change` may run several times; whatever it adds must have its id already.
 *
 * With `atOnce` the page shows the change before the host has it. If the host refuses, that one change is taken back,
 * and nothing else that was edited or arrived meanwhile.
 */
export function saveSection<Section extends SavedSection>(
  section: Section,
  change: (current: AppData[Section]) => AppData[Section],
  { atOnce = false } = {},
): Promise<Answer> {
  const client = currentClient();
  const data = client?.getState().data;
  if (!client || !data) return Promise.resolve({ ok: false, message: hostUnreachable() });
  let queue = queues.get(section);
  if (!queue) {
    queue = new SectionQueue(client, section, data[section]);
    queues.set(section, queue);
  }
  return queue.add(change as (current: unknown) => unknown, atOnce);
}

const queues = new Map<SavedSection, SectionQueue>();

interface Edit {
  change: (current: unknown) => unknown;
  atOnce: boolean;
  settle: (result: Answer) => void;
}

/** The edits of one section on their way to the host. It lives until the last one is answered. */
class SectionQueue {
  private readonly edits: Edit[] = [];
  /** What the first edit sent, and whether the host's data has shown it yet: it may come before the answer. */
  private sent: { text: string; arrived: boolean } | null = null;

  constructor(
    private readonly client: LiveClient,
    private readonly section: SavedSection,
    /** The value that the host has, as far as it told. */
    private stored: unknown,
  ) {}

  add(change: Edit['change'], atOnce: boolean): Promise<Answer> {
    return new Promise(settle => {
      this.edits.push({ change, atOnce, settle });
      this.show();
      if (this.edits.length === 1) void this.sendAll();
    });
  }

  private async sendAll(): Promise<void> {
    const stopListening = this.client.onMessage(message => {
      if (message.t !== 'data') return;
      this.stored = message.data[this.section];
      if (this.sent && JSON.stringify(this.stored) === this.sent.text) this.sent.arrived = true;
      this.show();
    });
    for (let edit = this.edits[0]; edit; edit = this.edits[0]) {
      const value = edit.change(this.stored);
      const sent = { text: JSON.stringify(value), arrived: false };
      this.sent = sent;
      const result = await save(this.section, value);
      if (result.ok && !sent.arrived) this.stored = value;
      this.sent = null;
      this.edits.shift();
      this.show();
      edit.settle(result);
    }
    stopListening();
    queues.delete(this.section);
  }

  /** Puts the stored value with the edits that show at once into the page's data. */
  private show(): void {
    const data = this.client.getState().data;
    if (!data) return;
    const waiting = this.sent?.arrived ? this.edits.slice(1) : this.edits;
    const value = waiting.reduce(
      (current, edit) => (edit.atOnce ? edit.change(current) : current),
      this.stored,
    );
    if (JSON.stringify(value) !== JSON.stringify(data[this.section]))
      this.client.patchData({ ...data, [this.section]: value });
  }
}

function save(section: SavedSection, value: unknown): Promise<Answer> {
  if (section === 'settings') return api.saveSettings(value as AppData['settings']);
  if (section === 'vips') return api.saveVips(value as AppData['vips']);
  return api.saveConfig(section, value as AppData[ConfigSection]);
}
