/*
 * Shows one account at a time in the chosen look. Settings become items, items that are still
 * examples are dropped, and a tick picks the one whose turn it is. Its colour is handed down as
 * CSS variables, and the item goes to the iris, pill or classic drawing. Nothing is drawn when no
 * account is left.
 */
import { type CSSProperties, lazy, Suspense } from 'react';
import { untilLoaded } from '@/core/browser/untilLoaded';
import { initialOf, luminance, mixColors } from '@/core/model/text/format';
import { readSettings } from '@/core/model/widgets/settingTable';
import { isLinkWidget } from '@/core/model/widgets/widgetLinks';
import { colorVars } from '@/overlay/art/colorVars';
import { FitBox } from '@/overlay/fitting/FitBox';
import { useTickEvery } from '@/overlay/time/useTickEvery';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { accountsOnAir, buttonText, type SocialItem, socialItems, socialSettings } from './rules';
import { SocialGlyph } from './SocialGlyph';
import { socialTheme } from './themes';
import './social.css';

/**
 * Loaded when the iris look is first drawn, so the other looks don't wait for it. Its Suspense has
 * no fallback and stays empty until then.
 */
const SocialIris = lazy(() => untilLoaded(() => import('./SocialIris')));

/** The streamer's accounts on other networks, one at a time. */
export default function SocialWidget({ widget, stats, preview }: WidgetViewProps) {
  const { settings } = widget;
  const written = socialItems(settings);
  const onAir = accountsOnAir(written, stats.streamer?.handle ?? '');
  // Examples come back only in a preview that would otherwise be empty; one real account is enough
  // to keep them out.
  const items = preview && onAir.length === 0 ? written : onAir;
  const { seconds } = readSettings(socialSettings, settings);
  // Ticks only when there is something to take turns with.
  const turn = useTickEvery(seconds * 1000, items.length > 1);
  // With three accounts, turn 7 gives 7 % 3 = 1, the second. A single account ignores the turn,
  // and an empty list gives undefined.
  const item = items[items.length > 1 ? turn % items.length : 0];
  // Has to stay below the hooks, since React needs the same hooks in the same order at each
  // render.
  if (!item) return null;

  // `--so-ink` is for words on the colour itself: dark on a bright one such as Snapchat's yellow,
  // white on YouTube's red.
  const colors = {
    // For words on the video, where the colours of most networks are too dark.
    '--so-light': mixColors(item.color, '#ffffff', 0.4),
    ...colorVars(item.color),
    '--so-ink': luminance(item.color) > 0.62 ? '#16111c' : '#fff',
  };
  const theme = socialTheme(settings).id;
  return (
    <div className="so" data-theme={theme} style={colors as CSSProperties}>
      {theme === 'iris' ? (
        <Suspense>
          <SocialIris
            {...{ item, turn }}
            // The only account stays.
            ms={items.length > 1 ? seconds * 1000 : Number.POSITIVE_INFINITY}
            still={preview && items.length < 2}
            alone={isLinkWidget(widget)}
          />
        </Suspense>
      ) : (
        <FitBox>
          {theme === 'pill' ? (
            <Pill key={turn} item={item} button={buttonText(settings, item)} />
          ) : (
            <Classic key={turn} item={item} />
          )}
        </FitBox>
      )}
    </div>
  );
}

/** The parts are new at every turn, so that they come in. */
const Classic = ({ item: { label, account } }: { item: SocialItem }) => (
  <div className="so-row" data-panel="own" data-glow-part="card">
    <b className="so-badge" data-own-color="">
      {label ? initialOf(label) : '@'}
    </b>
    <span className="so-words">
      {label && <small>{label}</small>}
      <strong dir="auto">{account}</strong>
    </span>
  </div>
);

/**
 * The label may be empty for an account from an older list, and its line is then left out. The
 * button's words arrive already resolved, so they aren't looked up here.
 */
const Pill = ({ item, button }: { item: SocialItem; button: string }) => (
  <div className="so-row" data-panel="own" data-glow-part="card">
    <span className="so-chip" data-own-color="">
      <SocialGlyph item={item} />
    </span>
    <span className="so-words">
      <strong dir="auto">{item.account}</strong>
      {item.label && <small>{item.label}</small>}
    </span>
    <span className="so-button" data-own-color="">
      {button}
    </span>
  </div>
);
