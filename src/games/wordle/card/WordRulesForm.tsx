/*
 * Edits the rules of one word game. The stored rules are laid over the game's defaults and go into
 * a draft; fields change only the draft, and the save button sends it as the "config" operation.
 * Fields such as language, difficulty, command and cooldown show for each game, while others
 * depend on the kind. ruleFields builds the number and toggle fields from the game's schema, once
 * for the rules and once more for the hintGift object inside them.
 */
import { useMemo } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { SelectField } from '@/core/forms/SelectField';
import { TextField } from '@/core/forms/TextField';
import { useDraft } from '@/core/forms/useDraft';
import { GameCardFoot } from '@/core/games/GameCardFoot';
import { ruleFields } from '@/core/games/ruleFields';
import { useGameOp } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import {
  type CommonWordRules,
  difficultyNames,
  type HangmanRules,
  type OddOneOutRules,
  type ScrambleRules,
  type WordChainRules,
  type WordleRules,
  wordCategories,
  wordCategoryNames,
  wordDifficulties,
  wordGameDefaults,
} from '@/core/model/games/words/wordRules';
import { wordRulesSchemas } from '@/core/model/games/words/wordRulesSchema';
import type { WordGameState } from '@/core/model/games/words/wordStates';
import { translate } from '@/core/model/text/translate';
import { wordErrorText } from './wordErrorText';
import type { WordGameEntry } from './wordGameTable';

/** All that a word game may have; each game's form shows its own. */
type Rules = CommonWordRules &
  Partial<
    Omit<WordleRules & WordChainRules, 'custom'> &
      Pick<HangmanRules, 'lives'> &
      Pick<ScrambleRules, 'seconds' | 'hints' | 'category'> &
      Pick<OddOneOutRules, 'show'>
  >;

/**
 * The state may be undefined, for a game that has none yet; the form then starts from the
 * defaults.
 */
interface WordRulesFormProps {
  game: WordGameEntry;
  state: WordGameState | undefined;
}

/** What the next round goes by. */
export function WordRulesForm({ game: { kind }, state }: WordRulesFormProps) {
  // Memoized so that the draft is given the same object until the kind or the stored config
  // changes, and not a new one on each render.
  const stored = useMemo(() => {
    // The order matters: the stored config comes second and wins, and the defaults fill in what it
    // lacks. With no config, spreading undefined adds nothing. Both custom and hasCustom are taken
    // out here, so the draft never holds them and saving this form does not send them.
    const { custom, hasCustom, ...rules } = {
      ...wordGameDefaults[kind],
      ...state?.config,
    } as Rules & { custom?: string; hasCustom?: boolean };
    return rules as Rules;
  }, [kind, state?.config]);
  const { ask } = useGameOp(kind, wordErrorText);
  // The kind is part of the key, so unsaved changes to one word game are not mixed up with those
  // of another.
  const draft = useDraft(stored, rules => ask('config', rules), { keepAs: `words ${kind}` });
  const { value: rules, edit, dirty, busy } = draft;

  // The schema goes with the kind, so a field drawn below must exist in the schema of that kind;
  // the kind checks around the fields see to that.
  const schema = wordRulesSchemas[kind];
  const { whole, toggle } = ruleFields(draft, schema);
  const { hintGift } = rules;
  // The draft is edited by its top-level fields, so a change inside hintGift has to hand over the
  // whole object. Setting gift to "Rose" keeps on and minCoins as they are; without the spread
  // they would be lost.
  const editHint = (fields: Partial<typeof hintGift>) => edit({ hintGift: { ...hintGift, ...fields } });
  // A small draft made of just a value and an edit function lets the same field builder work on
  // the nested object, with the nested part of the schema.
  const ofHint = ruleFields({ value: hintGift, edit: editHint }, schema.shape.hintGift);
  const language = translate('שפת המשחק');
  const difficulty = translate('רמת קושי');

  // Values that only some games have are optional in Rules, so their fields need a fallback: an
  // empty or missing category shows as "any", and a missing show as "both". Clock times move in
  // steps of 5 seconds, and for scramble 0 means no clock. The gift's name and its least number of
  // coins appear only while the gift hint is on; hiding them does not clear them. Save and discard
  // both go by dirty, so neither is offered for an unchanged draft.
  return (
    <>
      <ChoiceField
        label={language}
        hint={translate('המילים והטקסט על הלוח. החלפה מתחילה סיבוב חדש.')}
        options={[
          ['he', 'עברית'],
          ['en', 'English'],
        ]}
        value={rules.lang}
        onChange={lang => edit({ lang })}
      />
      <ChoiceField
        label={difficulty}
        options={wordDifficulties.map(level => [level, difficultyNames()[level]] as const)}
        value={rules.difficulty}
        onChange={level => edit({ difficulty: level })}
      />

      {kind === 'wordle' && (
        <>
          {whole('rows', translate('מספר ניסיונות'))}
          {toggle(
            'strict',
            translate('רק מילים מהרשימה'),
            translate('מומלץ: כך טרולים לא "שורפים" שורות עם שטויות'),
          )}
        </>
      )}
      {kind === 'hangman' && (
        <>
          {whole('lives', translate('חיים¦lives'))}
          {whole('hints', translate('רמזים בסיבוב'))}
        </>
      )}
      {kind === 'scramble' && whole('seconds', translate('זמן לסיבוב (שניות, 0 = בלי שעון)'), { step: 5 })}
      {(kind === 'hangman' || kind === 'scramble') && (
        <SelectField
          label={translate('נושא המילים')}
          value={rules.category || 'any'}
          onChange={category => edit({ category: category as Rules['category'] })}
        >
          <option value="any">{translate('כל הנושאים')}</option>
          {wordCategories.map(category => (
            <option key={category} value={category}>
              {wordCategoryNames()[category]}
            </option>
          ))}
        </SelectField>
      )}
      {kind === 'wordChain' && (
        <>
          {whole('minLen', translate('אורך מילה מינימלי'))}
          {toggle(
            'rescue',
            translate('אות חדשה כשנתקעים'),
            translate('כשאין יותר מילים לאות, השרשרת ממשיכה מאות אחרת במקום להיגמר'),
          )}
        </>
      )}
      {kind === 'oddOneOut' && (
        <>
          {whole('seconds', translate('זמן הצבעה (שניות)'), { step: 5 })}
          <ChoiceField
            label={translate('מה מופיע על הכרטיסים')}
            options={[
              ['both', translate('תמונה ושם')],
              ['icons', translate('רק תמונה')],
              ['labels', translate('רק שם')],
            ]}
            value={rules.show ?? 'both'}
            onChange={show => edit({ show })}
          />
        </>
      )}

      <TextField
        label={translate('פקודה')}
        hint={translate('מה הצופים כותבים לפני הניחוש. היא תמיד מוסרת מההודעה, גם כשהיא לא חובה.')}
        dir="ltr"
        maxLength={20}
        value={rules.command}
        onChange={command => edit({ command })}
      />
      {toggle(
        'requirePrefix',
        translate('רק הודעות עם הפקודה'),
        kind === 'hangman'
          ? translate('מומלץ באיש תלוי: אחרת כל אות בודדת בצ׳אט היא ניחוש')
          : translate('כבוי: כל הודעה שהיא מילה מתאימה נספרת, ושאר הצ׳אט לא מפריע'),
      )}
      {toggle('followersOnly', translate('רק עוקבים'))}
      {whole(
        'cooldown',
        kind === 'oddOneOut'
          ? translate('המתנה בין הודעות (שניות)')
          : translate('המתנה בין ניחושים של אותו צופה (שניות)'),
        {
          hint: translate('מתחילה רק אחרי שהניחוש שלו נקלט, כך שצופה אחד לא יכול לשחק לבד'),
        },
      )}
      {whole('autoNext', translate('סיבוב הבא מתחיל לבד אחרי (שניות, 0 = ידני)'))}
      {ofHint.toggle(
        'on',
        translate('מתנה קונה רמז'),
        translate('הרמז אף פעם לא פותר לבד: אות אחת, אות ראשונה ואחרונה, או פסילת תמונה'),
      )}
      {hintGift.on && (
        <>
          <TextField
            label={translate('שם המתנה (ריק = כל מתנה)')}
            placeholder="Rose"
            maxLength={40}
            value={hintGift.gift}
            onChange={gift => editHint({ gift })}
          />
          {ofHint.whole('minCoins', translate('מינימום מטבעות'))}
        </>
      )}
      <GameCardFoot>
        <Button
          variant="primary"
          busy={busy}
          disabled={!dirty}
          onClick={() =>
            void draft.save({
              success: translate('החוקים נשמרו. הם יחולו מהסיבוב הבא.'),
              // The reason is shown as it comes, with no wording added here; useGameOp was given
              // wordErrorText for that.
              failure: reason => reason!,
            })
          }
        >
          {translate('שמור חוקים')}
        </Button>
        {dirty && (
          <Button variant="ghost" onClick={draft.discard}>
            {translate('בטל שינויים')}
          </Button>
        )}
      </GameCardFoot>
    </>
  );
}
