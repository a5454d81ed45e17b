import { type CSSProperties, useEffect, useEffectEvent } from 'react';
import { formatCompact, mixColors } from '@/core/model/format';
import { translate } from '@/core/model/translate';
import type { WidgetSettings } from '@/core/model/widget';
import { pageAudio } from '@/core/pageAudio';
import { colorVars } from '@/overlay/art/colorVars';
import { CoinIcon } from '@/overlay/moments/CoinIcon';
import { FilledText } from '@/overlay/moments/FilledText';
import { GiftPicture } from '@/overlay/moments/GiftPicture';
import { shortName, type TextPart } from '@/overlay/moments/textParts';
import { Confetti } from '@/overlay/queues/Confetti';
import { FaceImage } from '@/overlay/queues/FaceImage';
import { lookTransition, transitionMs } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';
import { AlertDecoration } from './AlertDecoration';
import { AlertSparks } from './AlertSparks';
import { AlertTimeBar } from './AlertTimeBar';
import { type AlertLook, alertCaption, alertColor, alertCyberCodes, shownTier } from './looks';
import { type AlertCard, splitTemplate } from './rules';
import { alertKindSettings } from './settings';

interface AlertCardViewProps {
  card: AlertCard;
  leaving: boolean;
  look: AlertLook;
  settings: WidgetSettings;
  avatars: boolean;
  preview: boolean;
  /** Called once the card has left. */
  onGone: (id: number) => void;
}

const afterExitMs = 80;

/** The size of the letters, in the card's units: smaller for a longer sentence, and then it takes a second line. */
function lineSize(parts: TextPart[]): number {
  const length = parts.reduce((sum, { text }) => sum + text.length, 0);
  return length > 60 ? 7.5 : Math.max(10.3, Math.min(13, 310 / length));
}

export function AlertCardView({
  card,
  leaving,
  look,
  settings,
  avatars,
  preview,
  onGone,
}: AlertCardViewProps) {
  const { id, kind, user, gift, count, coins } = card;
  const isSample = card.shownAt === 0;
  const { template, sound, volume } = alertKindSettings(settings, kind);
  const choice = lookTransition(settings, look);
  const { props: transition } = useTransition(!leaving, choice);

  const greet = useEffectEvent(() => {
    if (sound && !isSample && !preview) pageAudio.playSound({ url: sound, volume });
  });
  useEffect(() => greet(), []);

  const exitMs = transitionMs(choice.out, choice.speed) + afterExitMs;
  useEffect(() => {
    if (!leaving) return;
    const timer = setTimeout(() => onGone(id), exitMs);
    return () => clearTimeout(timer);
  }, [leaving, id, exitMs, onGone]);

  const tier = shownTier(card, look.id);
  const color = alertColor(card, look.id);
  const caption = look.id === 'comic' ? '' : alertCaption(card, look.id);
  const isGreat = kind === 'gift' && !isSample && ['epic', 'legend', 'mythic'].includes(card.tier);
  const isBig = kind === 'gift' && ['legend', 'mythic'].includes(card.tier);
  const parts = splitTemplate(template, { name: shortName(user.name), gift, count, coins });
  return (
    <>
      <div
        {...(isSample ? {} : transition)}
        className="al-card"
        data-kind={kind}
        data-tier={tier}
        data-big={isBig ? '' : undefined}
        data-sample={isSample ? '' : undefined}
        style={
          {
            ...transition.style,
            '--al-size': lineSize(parts),
            ...colorVars(color),
            '--al-deep': mixColors(color, '#000000', 0.45),
          } as CSSProperties
        }
      >
        <AlertDecoration look={look.id} word={alertCaption(card, look.id)} />
        <div className="al-body" data-glow-part="card" data-panel="own">
          {look.id === 'hologram' && <i className="al-scan" />}
          {look.id === 'cyber' && (
            <span className="al-code">
              <bdi dir="ltr">EVT/{alertCyberCodes[kind]}</bdi>
            </span>
          )}
          <div className="al-pictures">
            {avatars && <FaceImage user={user} className="al-face" />}
            {avatars && look.id === 'hologram' && <i className="al-tint" />}
            <GiftPicture image={card.image} className="al-gift" />
          </div>
          <div className="al-words">
            {caption && <span className="al-caption">{caption}</span>}
            {look.id === 'glass' && <span className="al-sender">{translate('TAVRO · עכשיו')}</span>}
            <FilledText parts={parts} className="al-line" />
          </div>
          {kind === 'gift' && coins > 0 && (
            <span
              key={`coins ${card.folds}`}
              className="al-coins"
              dir="ltr"
              data-folded={card.folds ? '' : undefined}
            >
              <CoinIcon />
              {formatCompact(coins)}
            </span>
          )}
          {(look.id === 'cyber' || look.id === 'glass') && (
            <AlertTimeBar key={`until ${card.until}`} card={card} />
          )}
          {isBig && !isSample && <i className="al-sweep" />}
        </div>
      </div>
      {isGreat && <AlertSparks key={card.folds} count={card.tier === 'mythic' ? 14 : 10} color={color} />}
      {isGreat && card.tier === 'mythic' && (
        <Confetti count={26} colors={[color, '#ffffff', '#ffd35c']} seed={id} spread={0.9} />
      )}
    </>
  );
}
