/** The natural size of every widget, which a page that shows nothing else is fitted to. */
import { galleryLayoutOf, galleryLayoutSizes } from '../gifts/galleryLayouts';
import { goalDesignSize } from '../goals/goalDesigns';
import { statsLayout, statsShownMetrics, statsTileColumns } from '../live/statsMetrics';
import { isRegistryKind, type RegistryWidgetKind, type WidgetRecord, type WidgetSettings } from './widget';
import { defaultWidgetRect } from './widgetKinds';

/** In frame units: a portrait frame is 360 wide and 640 high. */
export interface DesignBox {
  w: number;
  h: number;
  /** Drawn at exactly this size; without it the widget fills the page. */
  fit?: boolean;
}

const fitted = (w: number, h: number): DesignBox => ({ w, h, fit: true });

const isTallGoal = ({ design }: WidgetSettings): boolean =>
  ['ring', 'heart', 'bottle', 'jar', 'battery', 'heartme'].includes(design as string);

function statsBox(settings: WidgetSettings): DesignBox {
  const metrics = statsShownMetrics(settings).length;
  const columns = statsTileColumns(metrics);
  switch (statsLayout(settings)) {
    case 'carousel':
      return fitted(210, 84);
    case 'tiles':
      return fitted(columns * 112, Math.ceil(metrics / columns) * 78);
    case 'bar':
      return fitted(Math.max(200, metrics * 92), 46);
  }
}

function announcementsBox({ layout }: WidgetSettings): DesignBox {
  if (layout === 'ticker') return fitted(340, 30);
  if (layout === 'lowerThird') return fitted(330, 58);
  return layout === 'toast' ? fitted(250, 50) : fitted(300, 72);
}

function profileCardBox({ theme }: WidgetSettings): DesignBox {
  if (theme === 'halo') return fitted(230, 118);
  return theme === 'banner' ? fitted(250, 92) : fitted(168, 236);
}

function topStreakBox({ theme }: WidgetSettings): DesignBox {
  if (theme === 'flame') return fitted(150, 160);
  return theme === 'ring' ? fitted(180, 64) : fitted(220, 100);
}

/** Kinds that are missing here, such as those that fill the whole screen, take their default rectangle. */
export const registryDesigns: Partial<
  Record<RegistryWidgetKind, DesignBox | ((settings: WidgetSettings) => DesignBox)>
> = {
  entrance: fitted(300, 150),
  levelUp: fitted(240, 200),
  treasureBox: fitted(220, 220),
  eventBar: fitted(340, 44),
  tapGoal: fitted(180, 200),
  hypeTrain: fitted(340, 90),
  healthBar: fitted(320, 60),
  likeBalloon: fitted(160, 220),
  poll: fitted(300, 190),
  quiz: fitted(300, 210),
  bingo: fitted(240, 240),
  guessNumber: fitted(220, 140),
  queue: fitted(180, 200),
  rocketCrash: fitted(300, 230),
  battleRoyale: fitted(280, 300),
  hotPotato: fitted(260, 220),
  wordle: fitted(250, 390),
  hangman: fitted(320, 330),
  scramble: fitted(340, 200),
  wordChain: fitted(230, 380),
  oddOneOut: fitted(420, 250),
  bossBattle: fitted(300, 220),
  throneKing: fitted(200, 200),
  giftHint: fitted(132, 156),
  viewerShowcase: fitted(150, 176),
  supportBadge: fitted(196, 52),
  pointsChange: fitted(150, 220),
  tiktokBattle: fitted(340, 132),
  goalRotator: settings =>
    goalDesignSize(settings) ?? (isTallGoal(settings) ? fitted(180, 240) : fitted(280, 50)),
  topStreak: topStreakBox,
  stats: statsBox,
  announcements: announcementsBox,
  profileCard: profileCardBox,
};

export const registryDesignOf = (
  entry: { design?: DesignBox | ((settings: WidgetSettings) => DesignBox) },
  settings: WidgetSettings,
): DesignBox | undefined => (typeof entry.design === 'function' ? entry.design(settings) : entry.design);

function actionsSliderBox({ layout, rows }: WidgetSettings): DesignBox {
  if (layout === 'ticker' || layout === 'line') return fitted(300, 40);
  if (layout === 'list') return fitted(230, 30 + (Number(rows) || 5) * 34);
  return layout === 'grid' ? fitted(260, 200) : fitted(140, 170);
}

function baseDesignOf({ kind, settings }: Pick<WidgetRecord, 'kind' | 'settings'>): DesignBox | null {
  switch (kind) {
    case 'goal':
      return isTallGoal(settings) ? fitted(180, 240) : goalDesignSize(settings);
    case 'giftCounter':
      // A challenge is drawn wide or high, and takes all the room of its page either way.
      return settings.mode === 'bar' ? { w: 360, h: 90 } : { w: 180, h: 200 };
    case 'actionsSlider':
      return actionsSliderBox(settings);
    case 'lastGift':
      return settings.theme === 'minimal' ? fitted(240, 76) : fitted(220, 256);
    case 'giftGallery':
      return { ...galleryLayoutSizes[galleryLayoutOf(settings.theme)], fit: true };
    case 'coinChallenge':
      return fitted(240, 320);
    case 'giftBattle':
      return fitted(300, 190);
    case 'teams':
      return fitted(300, 96);
    default:
      return null;
  }
}

export function designSizeOf(widget: Pick<WidgetRecord, 'kind' | 'settings'>): DesignBox {
  const own = isRegistryKind(widget.kind)
    ? registryDesignOf({ design: registryDesigns[widget.kind] }, widget.settings)
    : baseDesignOf(widget);
  if (own) return own;
  const { w, h } = defaultWidgetRect(widget.kind).portrait;
  // Multiplied first: 46 % of 360 then comes out as 165.6 and not a hair beside it.
  return { w: (w * 360) / 100, h: (h * 640) / 100 };
}
