import { type Answer, hostUnreachable } from '../host/hostRequest';
import { currentClient, type LiveClient } from '../live/liveClient';
import { stabilize } from '../live/stabilize';
import type { AppData } from '../model/data/appData';
import { changeBetween, isSameJson } from '../model/data/mergeEdits';
import { translate } from '../model/text/translate';

/** Makes the next value out of the newest one. It may run several times: whatever it adds must have its id already. */
export type Change<Value> = (current: Value) => Value;

/** What the host stores as one, and where it stands in the application data. */
export interface SavedPart<Value> {
  /** Undefined when it is there no longer. */
  read(data: AppData): Value | undefined;
  write(data: AppData, value: Value): AppData;
  /** `base` is what the value was made from. When another window has stored something else since, the answer brings it. */
  send(value: Value, base: Value): Promise<Answer<{ newest: Value }>>;
}

export type SaveState = 'saved' | 'saving' | 'error';

interface Edit<Value> {
  change: Change<Value>;
  /** The page shows it before it is stored. */
  atOnce: boolean;
  /** One of `addStep`: it isn't given up when it can't be saved. */
  isSteps: boolean;
  /** Has to wait: for a quiet moment, or for the host after a failure. */
  held: boolean;
  failure: 'away' | 'refused' | null;
  settle: ((answer: Answer) => void)[];
}

/** Steps that follow each other as quickly go out together. */
const quietMs = 250;
/** Steps that the host couldn't take are tried again, or a full disk would hold them up until the next one. */
const retryMs = 5000;

/**
 * The edits of one part of the application data on their way to the host. They go one after another, each made from
 * what is stored by then, so that neither quick edits nor other windows undo each other.
 */
export class SaveQueue<Value> {
  private edits: Edit<Value>[] = [];
  /** The value that the host has, as far as it told. */
  private stored: Value | undefined;
  /** What is being sent, and whether the host's data has shown it yet: it may come before the answer. */
  private sending: { edit: Edit<Value>; value: Value; arrived: boolean } | null = null;
  private isSending = false;
  private stopListening: (() => void) | null = null;
  private quiet: ReturnType<typeof setTimeout> | undefined;
  private retry: ReturnType<typeof setTimeout> | undefined;
  private stepState: SaveState = 'saved';

  constructor(
    private readonly client: LiveClient,
    private readonly part: SavedPart<Value>,
  ) {}

  /** How the steps are doing. */
  get state(): SaveState {
    return this.stepState;
  }

  async add(change: Change<Value>, atOnce: boolean): Promise<Answer> {
    this.listen();
    // A change that throws does so here, before it can hold up the others.
    if (this.stored !== undefined) change(this.stored);
    return new Promise(settle => {
      this.push({ change, atOnce, isSteps: false, held: false, failure: null, settle: [settle] });
      // It may build on steps that still wait.
      this.release();
    });
  }

  addStep(change: Change<Value>): void {
    this.listen();
    const last = this.edits.at(-1);
    // One that was refused must not take along what is written after it.
    const isOpen = last?.isSteps && last.failure !== 'refused' && last !== this.sending?.edit;
    const open = isOpen ? last : null;
    const before = this.shown(open ? this.edits.slice(0, -1) : this.edits);
    const shown = this.shown();
    if (before === undefined || shown === undefined) return;
    const after = change(shown);
    if (after === shown) return;
    const both = { change: changeBetween(before, after), held: true, failure: null };
    if (open) Object.assign(open, both);
    else this.push({ ...both, atOnce: true, isSteps: true, settle: [] });
    this.show();
    this.tell('saving');
    clearTimeout(this.quiet);
    this.quiet = setTimeout(() => this.release(), quietMs);
  }

  /** The value that the host has, and the same with the steps that it hasn't taken yet; null without such steps. */
  get unsent(): { before: Value; after: Value } | null {
    const after = this.shown();
    const waits = this.edits.some(({ isSteps, failure }) => isSteps && failure !== 'refused');
    return waits && this.stored !== undefined && after !== undefined ? { before: this.stored, after } : null;
  }

  /** For a page that goes, which hears no answer: the host may have what is on its way already, or never get it. */
  sendLast(): void {
    const { unsent, sending } = this;
    if (!unsent) return;
    for (const base of [unsent.before, sending?.value])
      if (base !== undefined) void this.part.send(unsent.after, base);
  }

  /** Sends the steps that wait, and answers once they are stored or have failed. */
  sendSteps(): Promise<Answer> {
    const steps = this.edits.findLast(edit => edit.isSteps);
    if (!steps) return Promise.resolve({ ok: true });
    return new Promise(settle => {
      steps.settle.push(settle);
      this.release();
    });
  }

  private push(edit: Edit<Value>): void {
    this.edits.push(edit);
    this.show();
  }

  private listen(): void {
    if (this.stopListening) return;
    const data = this.client.getState().data;
    this.stored = data ? this.part.read(data) : undefined;
    this.stopListening = this.client.onMessage(message => {
      if (message.t === 'data') this.hear(message.data);
    });
  }

  private hear(data: AppData): void {
    this.stored = stabilize(this.stored, this.part.read(data));
    const { sending } = this;
    if (sending && isSameJson(sending.value, this.stored)) sending.arrived = true;
    // What the host refused is shown until it has told what it has instead.
    this.edits = this.edits.filter(edit => edit.failure !== 'refused');
    this.show();
    if (this.edits.some(edit => edit.failure === 'away')) this.release();
    else this.rest();
  }

  private release(): void {
    clearTimeout(this.quiet);
    clearTimeout(this.retry);
    for (const edit of this.edits) Object.assign(edit, { held: false, failure: null });
    void this.sendAll();
  }

  private async sendAll(): Promise<void> {
    if (this.isSending) return;
    this.isSending = true;
    for (let edit = this.next(); edit; edit = this.next()) {
      const value = tryChange(edit, this.stored);
      if (value === undefined) {
        this.finish(edit, { ok: false, message: translate('השמירה נכשלה. נסה שוב.') });
      } else if (edit.isSteps && value === this.stored) {
        // They were taken back, or the host has them already.
        this.finish(edit, { ok: true });
      } else {
        const sending = { edit, value, arrived: false };
        this.sending = sending;
        const answer = await this.part.send(value, this.stored!);
        this.sending = null;
        if (answer.newest !== undefined) {
          this.stored = answer.newest;
          continue;
        }
        if (answer.ok && !sending.arrived) this.stored = value;
        this.finish(edit, answer);
      }
    }
    this.isSending = false;
    this.rest();
  }

  private next = (): Edit<Value> | undefined => this.edits.find(edit => !edit.held);

  private finish(edit: Edit<Value>, answer: Answer): void {
    const staysOpen = edit.isSteps && !answer.ok && this.stored !== undefined;
    if (staysOpen) {
      const isWaiting = answer.away || answer.later;
      Object.assign(edit, { held: true, failure: isWaiting ? 'away' : 'refused' });
      clearTimeout(this.retry);
      if (isWaiting) this.retry = setTimeout(() => this.release(), retryMs);
    } else this.edits = this.edits.filter(other => other !== edit);
    this.show();
    if (edit.isSteps) {
      const more = this.edits.some(other => other.isSteps && other.failure !== 'refused' && other !== edit);
      this.tell(answer.ok ? (more ? 'saving' : 'saved') : 'error');
    }
    for (const settle of edit.settle.splice(0)) settle(answer);
  }

  /** Between edits the live state alone knows what is stored. */
  private rest(): void {
    if (this.edits.length > 0) return;
    this.stopListening?.();
    this.stopListening = null;
  }

  private tell(state: SaveState): void {
    if (state === this.stepState) return;
    this.stepState = state;
    for (const listener of [...listeners]) listener();
  }

  /** The stored value with the edits that show at once. */
  private shown(edits: readonly Edit<Value>[] = this.edits): Value | undefined {
    let value = this.stored;
    if (value === undefined) return undefined;
    for (const edit of edits) {
      const isThere = this.sending?.edit === edit && this.sending.arrived;
      if (edit.atOnce && !isThere) value = tryChange(edit, value) ?? value;
    }
    return value;
  }

  private show(): void {
    const data = this.client.getState().data;
    const value = this.shown();
    if (!data || value === undefined) return;
    const current = this.part.read(data);
    const next = stabilize(current, value);
    if (next !== current) this.client.patchData(this.part.write(data, next));
  }
}

/** Undefined where the value is gone, or isn't what the change was made for: it must not hold up the others. */
function tryChange<Value>({ change }: Edit<Value>, value: Value | undefined): Value | undefined {
  try {
    return value === undefined ? undefined : change(value);
  } catch {
    return undefined;
  }
}

const queues = new WeakMap<LiveClient, Map<string, SaveQueue<never>>>();
const listeners = new Set<() => void>();

/** Called when the steps of any queue change their state. */
export function onSaveState(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The one queue of that name; null while the page has no data. */
export function saveQueue<Value>(name: string, part: SavedPart<Value>): SaveQueue<Value> | null {
  const client = currentClient();
  if (!client?.getState().data) return null;
  const known = queues.get(client) ?? new Map<string, SaveQueue<never>>();
  queues.set(client, known);
  const queue = (known.get(name) as SaveQueue<Value> | undefined) ?? new SaveQueue(client, part);
  known.set(name, queue as unknown as SaveQueue<never>);
  return queue;
}

export async function saveThrough<Value>(
  queue: SaveQueue<Value> | null,
  change: Change<Value>,
  atOnce = false,
): Promise<Answer> {
  return queue ? queue.add(change, atOnce) : { ok: false, message: hostUnreachable() };
}
