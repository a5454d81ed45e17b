/*
 * Edits the list of gifts that add or take points for a team. It holds no state of its own: each
 * field hands onChange a whole new list, which the owner of the form stores and passes back as
 * config. The gifts to choose from come from useGifts, and the bounds of the points from the
 * schema that describes the stored data.
 */
import { GiftChooser } from '@/core/games/GiftChooser';
import { rangeOf } from '@/core/games/rangeOf';
import { TeamSelect } from '@/core/games/TeamSelect';
import { Button } from '@/core/kit/controls/Button';
import { IconButton } from '@/core/kit/controls/IconButton';
import { NumberField } from '@/core/kit/controls/NumberField';
import type { TeamGiftPoints, TeamsConfig } from '@/core/model/data/appData';
import { teams as teamsSchema } from '@/core/model/schemas/games';
import { translate } from '@/core/model/text/translate';
import { useGifts } from '@/overlay/gifts';
import './card.css';

interface GiftPointsProps {
  /**
   * A rule names its team by its index in teams, so the two must come from the same draft.
   */
  config: Pick<TeamsConfig, 'teams' | 'giftPoints'>;
  onChange: (rules: TeamGiftPoints[]) => void;
}

/**
 * At this many rules the button for adding one goes away; rules can still be changed and removed.
 */
const mostRules = 20;

/** Gifts that help or harm a team, whoever sends them. */
export function GiftPoints({ config: { teams, giftPoints }, onChange }: GiftPointsProps) {
  const { gifts } = useGifts();
  return (
    <>
      <h4>{translate('נקודות לכל מתנה')}</h4>
      <p className="dim small">
        {translate(
          'מתנה ברשימה מוסיפה (או, במספר שלילי, מורידה) נקודות לקבוצה שלה, לא משנה מי שלח. היא מופיעה גם בשידור ליד הקבוצה.',
        )}
      </p>
      {giftPoints.map((rule, index) => {
        // Copies the list with one rule replaced, so the old list stays as it was. The rule's
        // other fields are kept.
        const change = (fields: Partial<TeamGiftPoints>) =>
          onChange(giftPoints.with(index, { ...rule, ...fields }));
        // Rules have no id, so the index is the key, and the rows after a removed one take over
        // the places before them.
        return (
          <div key={index} className="row">
            <TeamSelect
              className="gift-points-team"
              teams={teams}
              value={rule.team}
              onChange={team => change({ team })}
            />
            <GiftChooser
              value={rule.gift}
              onChange={gift => change({ gift })}
              gifts={gifts}
              label={translate('מתנה')}
            />
            <NumberField
              value={rule.points}
              {...rangeOf(teamsSchema.shape.giftPoints.element, 'points')}
              unit={translate('נק׳')}
              label={translate('נקודות')}
              onChange={points => change({ points })}
            />
            <IconButton
              size="sm"
              icon="x"
              label={translate('הסר')}
              onClick={() => onChange(giftPoints.toSpliced(index, 1))}
            />
          </div>
        );
      })}
      {giftPoints.length < mostRules && (
        <div>
          <Button
            size="sm"
            icon="plus"
            onClick={() => onChange([...giftPoints, { team: 0, gift: '', points: 10 }])}
          >
            {translate('הוסף מתנה')}
          </Button>
        </div>
      )}
    </>
  );
}
