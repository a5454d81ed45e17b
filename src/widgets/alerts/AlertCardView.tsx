/*
 * Carries an alert card from its arrival to its removal. Mounting plays the sound of its kind;
 * once leaving is set, the exit transition runs and a timer then reports the card through onGone,
 * so that its owner can drop it. A sample, known by a shownAt of 0, makes no sound and has no
 * celebration. The theme's colour is worked out once here and shared by card and celebration.
 */
import { type CSSProperties, useEffect, useEffectEvent } from 'react';
import { mixColors } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { colorVars } from '@/overlay/art/colorVars';
import { playSoundFile } from '@/overlay/stage/stageAudio';
import { lookTransition, transitionMs } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import { AlertCardBody } from './AlertCardBody';
import { AlertCelebration } from './AlertCelebration';
import { AlertDecoration } from './AlertDecoration';
import { isBigGift } from './rules';
import { alertKindSettings, alertLayout } from './settings';
import { alertCaption, alertColor, alertTheme, shownTier } from './themes';
import type { DrawnCard } from './useAlertCards';

interface AlertCardViewProps extends DrawnCard {
  settings: WidgetSettings;
  preview: boolean;
  /** Called once the card has left. */
  onGone: (id: number) => void;
}

/**
 * Added to the length of the exit, so the card is not taken away before its last frame: an exit of
 * 500 ms is reported after 580.
 */
const afterExitMs = 80;

/** A card as it comes, stays and goes, in its theme. */
export function AlertCardView({ card, depth, leaving, settings, preview, onGone }: AlertCardViewProps) {
  const { id, kind } = card;
  const theme = alertTheme(settings);
  const isSample = card.shownAt === 0;
  const choice = lookTransition(settings, theme);
  // The card counts as present until leaving is set, which turns the transition from its way in to
  // its way out.
  const { props: transition } = useTransition(!leaving, choice);

  // As an effect event it reads the current settings without being a dependency, so choosing
  // another sound does not play it on cards already up.
  const greet = useEffectEvent(() => {
    const { sound, volume } = alertKindSettings(settings, kind);
    if (sound && !isSample && !preview) playSoundFile({ url: sound, volume });
  });
  // Runs on mounting only: a card drawn again with a higher count stays silent.
  useEffect(() => greet(), []);

  const exitMs = transitionMs(choice.out, choice.speed) + afterExitMs;
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => onGone(id), exitMs);
    // Clears the timer if the card is unmounted or stays after all. A new onGone function also
    // restarts the wait from the beginning, so the owner should pass a stable one.
    return () => clearTimeout(timer);
  }, [leaving, id, exitMs, onGone]);

  const color = alertColor(card, theme.id);
  const colors = {
    ...colorVars(color),
    '--al-light': mixColors(color, '#ffffff', 0.35),
    '--al-deep': mixColors(color, '#000000', 0.55),
  };
  return (
    <>
      <div
        {...(isSample ? {} : transition)}
        className="al-card"
        data-kind={kind}
        data-tier={shownTier(card, theme.id)}
        data-big={isBigGift(card) ? '' : undefined}
        data-sample={isSample ? '' : undefined}
        style={{ ...transition.style, ...colors } as CSSProperties}
      >
        <AlertDecoration theme={theme.id} word={alertCaption(card, theme.id)} />
        <AlertCardBody card={card} settings={settings} />
      </div>
      {!isSample && (
        <AlertCelebration
          card={card}
          color={color}
          inFront={depth === 0 || alertLayout(settings).layout === 'list'}
        />
      )}
    </>
  );
}
