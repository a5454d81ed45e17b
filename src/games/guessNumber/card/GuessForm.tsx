/*
 * Lets the streamer set up a round and start it. The mode decides whether the gift or the chat
 * rules are drawn, and all the sections edit one shared form, so values typed for one mode stay
 * there after a switch to the other. On start the form is checked first, and then the leftovers of
 * the unused mode are replaced before the setup goes out.
 */
import { ChoiceField } from '@/core/forms/ChoiceField';
import { DurationChips } from '@/core/games/DurationChips';
import { giftImageByName } from '@/core/games/giftByName';
import { PointsOffNotice } from '@/core/games/PointsOffNotice';
import { StartRound } from '@/core/games/StartRound';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { Field } from '@/core/kit/controls/Field';
import { confirm } from '@/core/kit/windows/confirm';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { translate } from '@/core/model/text/translate';
import { useGifts } from '@/overlay/gifts';
import { type GuessSetup, guessDefaults } from '../rules';
import { ChatRules } from './ChatRules';
import { GiftRules } from './GiftRules';
import { guessFault } from './guessFault';
import { MoreRules } from './MoreRules';

interface GuessFormProps {
  stored: GuessSetup | undefined;
  isRunning: boolean;
  /** Viewers have points. */
  hasPoints: boolean;
  game: GameOpRunner;
}

const guessTimeOptions = [0, 60, 120, 300, 600];

/** The rules of the next round. */
export function GuessForm({ stored = guessDefaults, isRunning, hasPoints, game }: GuessFormProps) {
  const form = useRoundForm('guessNumber', stored);
  const { value, edit } = form;
  const { gifts } = useGifts();
  const isGift = value.mode === 'gift';

  // Gives StartRound the body of the start operation. With faulty rules it shows a notice instead
  // and returns null, so no setup comes out of it. The notice is not awaited, because its answer
  // changes nothing.
  const send = () => {
    const fault = guessFault(value);
    if (fault) {
      void confirm({ ...fault, confirmLabel: translate('הבנתי'), notice: true });
      return null;
    }
    return { setup: sent(value, gifts) };
  };

  return (
    <>
      <ChoiceField
        label={translate('איך מנחשים')}
        options={[
          ['chat', translate('מספר בצ׳אט')],
          ['gift', translate('כמות מתנות')],
        ]}
        value={value.mode}
        onChange={mode => edit({ mode })}
      />
      {isGift ? <GiftRules form={form} gifts={gifts} /> : <ChatRules form={form} />}
      <Field label={translate('הגבלת זמן')} hint={isGift ? translate('כשהזמן נגמר, המוביל זוכה') : undefined}>
        <DurationChips
          value={value.seconds}
          options={guessTimeOptions}
          none={translate('בלי הגבלה')}
          onChange={seconds => edit({ seconds })}
        />
      </Field>
      <MoreRules form={form} />
      {!hasPoints && value.reward > 0 && <PointsOffNotice />}
      <StartRound
        game={game}
        form={form}
        send={send}
        ends={
          isRunning && {
            title: translate('להתחיל סיבוב חדש?'),
            body: translate('הסיבוב הנוכחי ייגמר בלי זוכה.'),
          }
        }
        done={translate('הסיבוב התחיל')}
      >
        {translate('התחל סיבוב')}
      </StartRound>
    </>
  );
}

/** What the other way of playing has left behind in the form is out of sight, and must not hold up the round. */
function sent(setup: GuessSetup, gifts: readonly CatalogueGift[]): GuessSetup {
  // The gift plays no part in a chat round, so a picture from an earlier choice is dropped.
  if (setup.mode === 'chat') return { ...setup, giftImage: '' };
  // guessFault passes every gift setup, so the hidden range is tested here as if for chat. The
  // probe has target 0 because only the range matters. A leftover 50 to 10 is replaced by the
  // default range, while 1 to 500 is kept.
  const { min, max } = guessFault({ ...setup, mode: 'chat', target: 0 }) ? guessDefaults : setup;
  // The picture is looked up by the gift's name only now, so it belongs to the gift chosen last.
  return { ...setup, min, max, target: 0, giftImage: giftImageByName(gifts, setup.gift) };
}
