/** A gift of the catalogue; `coins` is the value of one. */
export interface CatalogueGift {
  id?: number;
  name: string;
  coins: number;
  image: string;
}

export interface GiftCatalogue {
  gifts: CatalogueGift[];
  /** False for the built-in list. */
  fromTikTok: boolean;
}

/** What is known of one gift's animation. */
export interface GiftAnimRow {
  id: number;
  name: string;
  coins: number;
  image: string;
  /** The animation's id, 32 hexadecimal digits. */
  md5: string | null;
  status: 'ready' | 'learned' | 'none';
  /** `manual` when the streamer chose the animation. */
  source: string;
  /** Why an animation that is known can't be shown, in words; empty when nothing is in the way. */
  missing: string;
}

export interface GiftAnimView {
  gifts: GiftAnimRow[];
  /** Animations on the computer that no gift uses yet. */
  unmatched: string[];
  diagnostics: { checked: number; withAsset: number; inLiveStudio: number };
  liveStudio: { found: boolean; animations: number };
  sync: { configured: boolean; mapAt: number };
}

type Region = [x: number, y: number, width: number, height: number];

/** A packed animation: one video whose frame holds the colours in one region and their transparency in another. */
export interface TikTokAnim {
  id: string;
  w: number;
  h: number;
  videoW: number;
  videoH: number;
  rgb: Region;
  /** Equal to `rgb` in a video without transparency. */
  alpha: Region;
  sound: boolean;
}
