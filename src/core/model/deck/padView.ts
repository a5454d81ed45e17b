/** What the phone of the deck is told by the host. */

export interface PadButton {
  /** Unique over the whole deck: a press names it. */
  id: string;
  label: string;
  icon: string;
  color: string;
  /** The address of its picture; empty for none. */
  image: string;
  /** What it runs has been deleted. */
  broken: boolean;
}

export interface PadPage {
  id: string;
  name: string;
  /** In the order of the grid; null is an empty cell. */
  buttons: (PadButton | null)[];
}

export interface PadView {
  /** Another one whenever anything in here is another. */
  version: string;
  view: { rows: number; pages: PadPage[] };
  /** The deck is switched on. */
  enabled?: boolean;
  /** Connected to the live room. */
  onAir?: boolean;
  lang?: string;
  /** The build that the host serves: a phone may keep its page open for weeks. */
  build?: string;
}

/** Instead of the whole, for a phone that has it already. */
export interface SamePadView {
  same: true;
}
