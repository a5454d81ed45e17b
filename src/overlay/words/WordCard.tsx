import { type CSSProperties, type ReactNode, useRef } from 'react';
import type { WordLang } from '@/core/model/games/words/letters';
import type { WordGameKind } from '@/core/model/games/words/wordRules';
import { type WordGameState, wordRoundStatus } from '@/core/model/games/words/wordStates';
import { FitBox } from '@/overlay/fitting/FitBox';
import { TextLine } from '@/overlay/text/TextLine';
import { useReached } from '@/overlay/time/useReached';
import { useEasedSize } from './useEasedSize';
import { boolSetting, type WordFrame } from './wordFrame';
import './words.css';

interface WordCardProps {
  kind: WordGameKind;
  /** The part of the stage's unit that the running game has in the box of a new widget: it is laid out once there. */
  usual: number;
  frame: WordFrame;
  lang: WordLang;
  phase: string;
  /** Where the result has to leave in sight what stands below the game: the next round, and the best players. */
  round?: Pick<WordGameState, 'phase' | 'advanceAt' | 'board'>;
  /** Style variables that a game adds. */
  vars?: Readonly<Record<`--${string}`, string | number>>;
  attrs?: Readonly<Record<`data-${string}`, string | number | undefined>>;
  /** At the other end of the header. */
  meta?: ReactNode;
  footer?: ReactNode;
  /** The result. */
  overlay?: ReactNode;
  children: ReactNode;
}

/** The card that every word game is drawn in, as large as its widget's box allows. */
export function WordCard({
  kind,
  usual,
  frame,
  lang,
  phase,
  round,
  vars,
  attrs,
  meta,
  footer,
  overlay,
  children,
}: WordCardProps) {
  const root = useRef<HTMLDivElement>(null);
  useEasedSize(root);
  const titled = boolSetting(frame.settings, 'showTitle', true);
  const { advanceAt = 0, board = [] } = round ?? {};
  const isGoingOn = useReached(advanceAt);
  const tellsNext = round && wordRoundStatus(round) === 'over' && advanceAt > 0 && !isGoingOn;
  const listsBest = boolSetting(frame.settings, 'showBoard', false) && board.length > 0;
  return (
    <FitBox usual={usual}>
      <div
        ref={root}
        className="wd"
        data-wd-kind={kind}
        data-wd-theme={frame.theme}
        data-phase={phase}
        data-next={tellsNext ? '' : undefined}
        data-best={listsBest ? '' : undefined}
        dir={lang === 'he' ? 'rtl' : 'ltr'}
        lang={lang}
        style={{ '--wd-accent': frame.accent, '--wd-accent-ink': frame.accentInk, ...vars } as CSSProperties}
        {...attrs}
      >
        {/* Before the card, whose parts make room for it. */}
        {overlay}
        <div className="wd-card" data-part="card" data-panel="own" data-glow-part="card">
          <i className="wd-deco" aria-hidden />
          {(titled || meta) && (
            <header className="wd-head">
              {titled ? (
                <b className="wd-title">
                  <TextLine text={frame.title} />
                </b>
              ) : (
                <span />
              )}
              <span className="wd-meta">{meta}</span>
            </header>
          )}
          {children}
          {footer && <footer className="wd-foot">{footer}</footer>}
        </div>
      </div>
    </FitBox>
  );
}
