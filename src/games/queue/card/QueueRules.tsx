/*
 * Edits the queue's rules as a draft, apart from the stored setup, until they are saved. The text
 * fields and the gift picker change the draft through edit, and the number fields and toggles are
 * built on the same form together with the schema. Saving completes the draft and sends it whole.
 */
import { GiftPicker } from '@/core/forms/GiftPicker';
import { TextField } from '@/core/forms/TextField';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { giftImageByName } from '@/core/games/giftByName';
import { MoreOptions } from '@/core/games/MoreOptions';
import { ruleFields } from '@/core/games/ruleFields';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { useRoundForm } from '@/core/games/useRoundForm';
import { Button } from '@/core/kit/controls/Button';
import { keepPrefixes } from '@/core/kit/keepPrefixes';
import { shownCommand } from '@/core/model/chat/shownCommand';
import { translate } from '@/core/model/text/translate';
import { useGifts } from '@/overlay/gifts';
import { placeCommands, type QueueSetup, queueDefaults } from '../rules';
import { queueSetupSchema } from '../setupSchema';

/**
 * Taken by position, so the order in placeCommands matters. The Hebrew one must also stand word
 * for word in the hint below, or the replacement there finds nothing and leaves the text as it
 * was.
 */
const [hebrewPlace, englishPlace] = placeCommands;

interface QueueRulesProps {
  stored: QueueSetup;
  game: GameOpRunner;
}

/** Who may join, with which words, and what leads to the front. */
export function QueueRules({ stored, game }: QueueRulesProps) {
  const form = useRoundForm('queue', stored);
  const { value, edit } = form;
  const { whole, toggle } = ruleFields(form, queueSetupSchema);
  const { gifts } = useGifts();

  // The form is told that its values were taken only after the host agreed, so a refused save
  // leaves the edits in place to be tried again.
  const save = async () => {
    // A command of nothing but spaces trims to an empty text and falls back to the default. The
    // picture is looked up from the gift's name at this moment, so it can't stay behind from a
    // gift chosen earlier.
    const setup: QueueSetup = {
      ...value,
      join: value.join.trim() || queueDefaults.join,
      leave: value.leave.trim() || queueDefaults.leave,
      skipGiftImage: giftImageByName(gifts, value.skipGift),
    };
    if (await game.run('save', { setup }, translate('חוקי התור נשמרו'))) form.taken();
  };

  // The replacement is passed as a function, since in a plain string a dollar sign could be read
  // as a pattern. Saving is possible only when the draft has changed and no operation is running.
  return (
    <>
      <div className="fields">
        <TextField
          label={translate('פקודת כניסה')}
          maxLength={30}
          value={value.join}
          onChange={join => edit({ join })}
        />
        <TextField
          label={translate('פקודת יציאה')}
          maxLength={30}
          value={value.leave}
          onChange={leave => edit({ leave })}
        />
      </div>
      <p className="small dim">
        {keepPrefixes(
          translate('צופה שכותב שוב את פקודת הכניסה (או !מקום) רואה בשידור באיזה מקום הוא.').replace(
            hebrewPlace,
            () => shownCommand(hebrewPlace, hebrewPlace, englishPlace),
          ),
        )}
      </p>
      {whole('max', translate('כמה אנשים בתור לכל היותר'), {
        hint: translate('0 = בלי הגבלה'),
        name: translate('גודל התור'),
      })}
      <MoreOptions title={translate('דילוג עם מתנה')}>
        <p className="small dim">{translate('מי ששולח את המתנה עובר לראש התור (אחרי מי שדילג לפניו).')}</p>
        <GiftPicker
          id="queue-skip"
          value={value.skipGift}
          gifts={gifts}
          onChange={skipGift => edit({ skipGift })}
        />
        {whole('skipCoins', translate('או כל מתנה ששווה לפחות'), {
          hint: translate('0 = רק המתנה שנבחרה'),
          name: translate('מטבעות לדילוג'),
          unit: translate('מטבעות¦unit'),
        })}
      </MoreOptions>
      {toggle('followersOnly', translate('רק עוקבים נכנסים'))}
      <GameCardFoot>
        <Button variant="primary" disabled={!form.dirty || game.busy} onClick={() => void save()}>
          {translate('שמור')}
        </Button>
      </GameCardFoot>
    </>
  );
}
