/*
 * Builds the throne's card for the games page. gameSection picks the throne and its rules out of
 * the arena, and ThroneSection spreads them over the card: the pill and the live column show the
 * state, the settings column edits the rules through a draft.
 */
import { Clock } from '@/core/games/Clock';
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { formatDuration } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { RulesColumn } from './card/RulesColumn';
import { ThroneColumn } from './card/ThroneColumn';
import { useThroneRules } from './card/useThroneRules';
import { isRoundOn, seatedViewer, type ThroneRules, type ThroneState, throneRulesDefaults } from './rules';

interface ThroneSectionProps {
  data: AppData;
  /** Both are missing until the host has told them. */
  throne: ThroneState | undefined;
  rules: ThroneRules | undefined;
}

/** The throne's card on the games page. */
export default gameSection(
  ({ arena }) => ({ throne: arena?.throneKing, rules: arena?.throneRules }),
  ThroneSection,
);

/**
 * Until the rules arrive the defaults stand in, so the draft and both columns have a full set to
 * work with.
 */
function ThroneSection({ data, throne, rules = throneRulesDefaults }: ThroneSectionProps) {
  const draft = useThroneRules(rules);
  // Rounds are offered only when the stored mode and the draft both say round. After a switch in
  // either direction that is not stored yet, the two differ and the live column offers none.
  return (
    <GameCard
      id="game-throne"
      icon="crown"
      title={translate('מלך הכס')}
      description={translate(
        'מי ששלח הכי הרבה יושב על הכס, עד שמישהו עוקף אותו. כל עקיפה מציגה בשידור העברת כתר.',
      )}
      state={<ThronePill throne={throne} />}
      link="throneKing"
      studio={<AddToStudioButton data={data} kind="throneKing" what={translate('הכס')} />}
      live={
        <ThroneColumn
          throne={throne}
          rules={rules}
          offersRounds={rules.mode === 'round' && draft.value.mode === 'round'}
        />
      }
      settings={<RulesColumn data={data} draft={draft} storedMode={rules.mode} />}
    />
  );
}

/**
 * The cases are tried from narrow to wide: a round that is on, then a round throne at rest, then
 * an endless throne or none at all.
 */
function ThronePill({ throne }: { throne: ThroneState | undefined }) {
  // The label changes every second, and aria-live off keeps screen readers from announcing each
  // change.
  if (throne && isRoundOn(throne))
    return (
      <StatusPill kind="live">
        <span aria-live="off">
          <Clock runs every={1000}>
            {now => translate('סבב רץ · {0}', formatDuration(throne.endsAt - now))}
          </Clock>
        </span>
      </StatusPill>
    );
  // A round that is on has returned already, so what is left here is a round that has ended or one
  // that is awaited.
  if (throne?.mode === 'round')
    return throne.phase === 'ended' ? (
      <StatusPill kind="ok">{translate('הסבב הסתיים')}</StatusPill>
    ) : (
      <StatusPill kind="idle">{translate('מחכה לסבב')}</StatusPill>
    );
  // An unknown throne reads as a free one.
  return throne && seatedViewer(throne) ? (
    <StatusPill kind="live">{translate('יש מלך')}</StatusPill>
  ) : (
    <StatusPill kind="idle">{translate('הכס פנוי')}</StatusPill>
  );
}
