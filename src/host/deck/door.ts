import type { HostContext } from '../contract';

/** Beside the program's own. It stands in the address on the phone's home screen, so it never changes by itself. */
const usualPort = 4411;
/** After the deck was switched off, phones that are open still have to hear of it. */
const farewellMs = 5000;
const retryMs = 5000;

function chosenPort(): number {
  const port = Number(process.env.TAVRO_DECK_PORT || usualPort);
  return Number.isInteger(port) && port >= 0 && port <= 65535 ? port : usualPort;
}

/** Lets phones of the streamer's network in while the deck is switched on. */
export function holdDoor({
  data,
  networkDoor,
  clock,
  translate,
  log,
}: Pick<HostContext, 'data' | 'networkDoor' | 'clock' | 'translate' | 'log'>) {
  const port = chosenPort();
  let isOn = false;
  let error = '';
  let cancelNext = () => {};

  async function open(): Promise<void> {
    let problem = '';
    try {
      const { ok } = await networkDoor.open(port);
      // What to do about it stands beside it on the page.
      if (!ok) problem = translate('פורט {0} תפוס', String(port));
    } catch (failure) {
      log.warn(`The deck can't be opened to the network at port ${port}`, failure);
      problem = translate('הרשת לא זמינה');
    }
    if (!isOn) return;
    error = problem;
    if (error) cancelNext = clock.after(retryMs, () => void open());
  }

  function follow(): void {
    const { enabled } = data.current.deck;
    if (enabled === isOn) return;
    isOn = enabled;
    error = '';
    cancelNext();
    if (isOn) void open();
    else cancelNext = clock.after(farewellMs, () => void networkDoor.close());
  }

  data.onChange(changed => {
    if (changed.has('deck')) follow();
  });
  follow();

  return {
    usualPort: port,
    /** Why it didn't open; empty when it did. */
    error: () => error,
  };
}
