/*
 * Wraps the card or the ticker in an element that carries the look, the layout and the colours as
 * attributes and CSS variables, which the content inside inherits.
 */
import type { CSSProperties, ReactNode } from 'react';
import { colorOr, hexToRgbList, unitSize } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { announceLayout, baseFontSize } from './rules';
import { announceColors, announceTheme } from './themes';

interface AnnouncementFrameProps {
  settings: WidgetSettings;
  children: ReactNode;
}

/** What a message stands in. It is there only with one: a widget that shows nothing must not glow. */
export function AnnouncementFrame({ settings, children }: AnnouncementFrameProps) {
  const look = announceTheme(settings).id;
  const usual = announceColors(look);
  // Settled once, because it goes out in two forms, as it is and as an RGB list, and both must
  // tell the same colour.
  const accent = colorOr(settings.accent, usual.accent);
  const colors = {
    '--an-text': colorOr(settings.textColor, usual.text),
    '--an-accent': accent,
    '--an-accent-rgb': hexToRgbList(accent),
    '--an-size': unitSize(baseFontSize(settings)),
  };
  return (
    <div
      className="an"
      data-theme={look}
      data-layout={announceLayout(settings)}
      style={colors as CSSProperties}
    >
      {children}
    </div>
  );
}
