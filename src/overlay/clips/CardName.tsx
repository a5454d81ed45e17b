/*
 * Draws a name as one paragraph and leaves its look to style sheets, which get `data-effect` and
 * `--uc-name`. The gradient effect alone needs other markup, `GradientLetters` in place of a plain
 * `bdi`; either way the direction is taken from the name itself.
 */
import type { CSSProperties } from 'react';
import type { ScreenCardLook } from '@/core/model/automations/screenLooks';
import { withSeams } from '@/core/model/text/longWords';
import { firstStrongDirection } from '@/core/model/text/textDirection';
import { GradientLetters } from '@/overlay/looks/GradientLetters';
import '@/overlay/text/FilledText.css';
import './CardName.css';

interface CardNameProps {
  look: Pick<ScreenCardLook, 'nameEffect' | 'nameColor'>;
  name: string;
  /**
   * Spread after `--uc-name`, so it can replace that variable, too.
   */
  style?: CSSProperties;
}

/** A viewer's name on a designed card. */
export const CardName = ({ look: { nameEffect, nameColor }, name, style }: CardNameProps) => (
  <p
    className="mo-sentence uc-name"
    data-effect={nameEffect}
    style={{ '--uc-name': nameColor, ...style } as CSSProperties}
  >
    {nameEffect === 'gradient' ? (
      <GradientLetters dir={firstStrongDirection(name)}>{withSeams(name)}</GradientLetters>
    ) : (
      <bdi dir={firstStrongDirection(name)}>{withSeams(name)}</bdi>
    )}
  </p>
);
