import { type CSSProperties, type ReactNode, useRef } from 'react';
import { catalogFontStack } from '@/overlay/art';
import { useUnit } from '@/overlay/stage/useUnit';
import { FittedText } from '@/overlay/text/FittedText';
import type { TransitionProps } from '@/overlay/transitions/useTransition';
import type { WheelStyle, WheelThemeRow } from '../themes';
import { labelFont, type WheelPhase } from './drawing';
import './wheel.css';

interface WheelFrameProps {
  theme: WheelThemeRow;
  style: WheelStyle;
  phase: WheelPhase;
  transition: TransitionProps;
  /** Empty for none. */
  title: string;
  caption: ReactNode;
  children: ReactNode;
}

/** The box that a new wheel widget has. In a larger one the texts grow along. */
const usualBox = { width: 158, height: 160 };
const wholeWidth = { width: 1 };

/** The title above, the drawing below it, and over its foot the caption, all in the theme's colours. */
export function WheelFrame({ theme, style, phase, transition, title, caption, children }: WheelFrameProps) {
  const box = useRef<HTMLDivElement>(null);
  useUnit(box, usualBox, '--wh');
  useUnit(box, wholeWidth, '--wh-width');
  const [light, metal, dark] = theme.rim;
  const font = catalogFontStack(theme.font);
  const colors = {
    '--wh-light': light,
    '--wh-metal': metal,
    '--wh-dark': dark,
    '--wh-stud': theme.stud,
    '--wh-bulb': theme.bulb,
    '--wh-hub': theme.hub,
    '--wh-ink': theme.ink,
    '--wh-card-back': theme.cardBack,
    '--wh-font': font,
    '--wh-label-font': labelFont(theme),
  };
  return (
    <div className="wh-place">
      <div
        {...transition}
        ref={box}
        className="wh"
        data-theme={theme.id}
        data-bare={theme.bare}
        data-style={style}
        data-phase={phase}
        style={{ ...transition.style, ...colors } as CSSProperties}
      >
        {title && <FittedText text={title} className="wh-title" />}
        <div className="wh-drawing">
          {children}
          {caption}
        </div>
      </div>
    </div>
  );
}
