/*
 * Draws the throne widget from the live throne state, or from a scripted one when a preview has no
 * live state. One ThroneState feeds all of it: seatedViewer picks who fills the seat and the
 * plate, isRoundOn decides whether the clock is there, and useCrownPass turns a rise of the
 * handover count into a pass that drives both the seat and the banner. Colours go down as CSS
 * variables on the root, while phase, emptiness and handover go down as data attributes for the
 * stylesheet.
 */
import type { CSSProperties } from 'react';
import { translateRich } from '@/core/language/translator';
import { captionText, colorOr, formatDuration } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { designSizeOf } from '@/core/model/widgets/designBox';
import { useTicker } from '@/core/time/useTicker';
import { catalogFontStack, useFontLoad } from '@/overlay/art';
import { FitBox } from '@/overlay/fitting/FitBox';
import { FittedName } from '@/overlay/text/FittedName';
import { FittedText } from '@/overlay/text/FittedText';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { isRoundOn, seatedViewer, type ThroneState } from '../rules';
import { throneThemes } from '../themes';
import { Seat } from './Seat';
import { ThroneLines } from './ThroneLines';
import { useCrownPass } from './useCrownPass';
import { useThroneKingDemo } from './useThroneKingDemo';
import './throne.css';

/** The throne on the stream: who sits on it, and what it takes to overtake. */
export default function ThroneKingView({ widget, games, preview }: WidgetViewProps) {
  const { settings } = widget;
  const theme = throneThemes(settings);
  useFontLoad(theme.font);
  const live = games.arena?.throneKing ?? null;
  // The demo is asked for in previews alone, and a live state that arrives switches it off. On the
  // stream itself a missing throne therefore draws nothing.
  const demo = useThroneKingDemo(preview && !live);
  const throne = live ?? demo;
  // It takes null as well, so it can stand above the early return: React needs the same hooks in
  // the same order on each render.
  const pass = useCrownPass(throne);
  if (!throne) return null;

  // Null here means an empty seat: the plate then shows Vacant and the root gets data-empty. After
  // a round this follows the winner, so a king left in the state does not count.
  const seated = seatedViewer(throne);
  const title = captionText(settings.title, 'מלך הכס');
  // The cast is needed because CSSProperties knows no custom properties. The accent is the one
  // colour here that a setting can replace; the others come straight from the theme.
  const vars = {
    '--th-accent': colorOr(settings.accent, theme.accent),
    '--th-trim': theme.trim,
    '--th-crown': theme.crown,
    '--th-ink': theme.ink,
    '--th-back': theme.back,
    '--th-back2': theme.back2,
    '--th-velvet': theme.velvet,
    '--th-font': catalogFontStack(theme.font),
  } as CSSProperties;
  // An attribute set to undefined is left out and one set to '' is present, so the stylesheet can
  // select on presence. The banner is keyed by the handover number: a second change of king while
  // the first is still shown mounts a new banner, and whatever animates its entrance starts again.
  // A pass without a former king is worded as a throne taken, not as one king overtaking another.
  return (
    <FitBox size={designSizeOf(widget)}>
      <div
        className="th"
        data-theme={theme.id}
        data-phase={throne.phase}
        data-empty={seated ? undefined : ''}
        data-handover={pass ? '' : undefined}
        style={vars}
      >
        <div className="th-head">
          {title && (
            <div className="th-title" data-panel="own">
              <FittedText text={title} className="th-title-text" />
            </div>
          )}
          {isRoundOn(throne) && <RoundClock throne={throne} />}
        </div>
        <Seat seated={seated} pass={pass} />
        <div className="th-plate" data-panel="own" data-glow-part="card">
          {seated ? (
            <div className="th-who">
              <FittedName name={seated.name} className="th-name" />
              <b className="th-coins" dir="ltr">
                {formatNumber(seated.coins)}
              </b>
            </div>
          ) : (
            <Vacant phase={throne.phase} />
          )}
          <ThroneLines
            throne={throne}
            shows={{
              reign: settings.showReign !== false,
              challenger: settings.showChallenger !== false,
              hint: settings.showHint !== false,
            }}
          />
        </div>
        {pass?.to && (
          <div key={pass.key} className="th-banner" data-glow-part="card" data-own-color="">
            <small>{pass.from ? translate('מלך חדש!') : translate('הכס נתפס!')}</small>
            <strong dir="auto">
              {pass.from ? (
                translateRich(
                  '{0} עקף את {1}',
                  <NameInSentence name={pass.to.name} />,
                  <NameInSentence name={pass.from.name} />,
                )
              ) : (
                <NameInSentence name={pass.to.name} />
              )}
            </strong>
          </div>
        )}
      </div>
    </FitBox>
  );
}

/**
 * A component of its own, so that a tick renders the clock again and not the whole widget. It is
 * mounted only while a round is on; an endless throne has endsAt 0 and nothing to count down to.
 */
function RoundClock({ throne: { phase, endsAt } }: { throne: ThroneState }) {
  const now = useTicker(true, endsAt);
  return (
    <b
      className="th-clock"
      dir="ltr"
      data-snipe={phase === 'snipe' ? '' : undefined}
      data-panel="own"
      data-glow-part="card"
    >
      {formatDuration(endsAt - now)}
    </b>
  );
}

/**
 * Shown when seatedViewer gives null. An idle throne says that the round has not begun; a running
 * or snipe phase adds the invitation to the first gift.
 */
const Vacant = ({ phase }: Pick<ThroneState, 'phase'>) => (
  <div className="th-vacant">
    {phase === 'idle' ? (
      <strong>{translate('הסיבוב עוד לא התחיל')}</strong>
    ) : (
      <>
        <strong>{translate('הכס פנוי!')}</strong>
        {/* After a round gifts don't count, and nobody must give for nothing. */}
        {phase !== 'ended' && <span>{translate('המתנה הראשונה תופסת אותו')}</span>}
      </>
    )}
  </div>
);
