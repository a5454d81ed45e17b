/*
 * Lets the streamer pick a design for the follower count from two lists of tiles, plain ones and
 * live ones. Both lists get the same value and the same onPick, so together they act as one
 * choice, and a tile is checked when its id equals the value. Each tile is drawn by putting a
 * sample widget with that design on a small stage.
 */
import { useId } from 'react';
import { Field } from '@/core/kit/controls/Field';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { newWidget } from '@/core/model/widgets/newWidget';
import { sampleStage } from '@/overlay/editing/sampleLive';
import type { ThemeEntry } from '@/overlay/editing/ThemeGallery';
import { ThemeTile } from '@/overlay/editing/ThemeTile';
import { Stage } from '@/overlay/stage/Stage';
import type { FollowerBoardId, FollowerDesign, FollowerPlainDesign } from './settings';
import './FollowerDesignPicker.css';

/**
 * Narrows the id to the designs of one list, so a misspelt id does not compile. A design left out
 * of its list is not reported, though; it just has no tile.
 */
interface Design<Id extends string> extends ThemeEntry {
  id: Id;
}

/**
 * These have no description, and their list is drawn without described.
 */
const followerCountDesigns = translatedOnce((): Design<FollowerPlainDesign>[] => [
  { id: 'card', name: translate('כרטיס') },
  { id: 'pill', name: translate('פס דק') },
  { id: 'odometer', name: translate('מונה מתגלגל') },
  { id: 'milestone', name: translate('יעד הבא') },
]);

/**
 * Each entry carries a description, which its list asks the tiles to show.
 */
const liveFollowerDesigns = translatedOnce((): Design<FollowerBoardId>[] => [
  {
    id: 'neon',
    name: translate('שלט ניאון'),
    description: translate('צינורות ניאון שמהבהבים, הספרות נדלקות מחדש'),
  },
  {
    id: 'flip',
    name: translate('לוח מתהפך'),
    description: translate('ספרות על לוחיות שנופלות לעוקב הבא'),
  },
  {
    id: 'hud',
    name: translate('מסך חללי'),
    description: translate('טבעות מסתובבות סביב התמונה ומד ליעד הבא'),
  },
  {
    id: 'trophy',
    name: translate('מדליית דרגות'),
    description: translate('מדליה בתלת־ממד שעולה דרגה בכל מספר עגול'),
  },
]);

interface FollowerDesignPickerProps {
  value: FollowerDesign;
  /** The same function as long as it does the same: else all tiles are drawn anew. */
  onPick: (design: string) => void;
}

/**
 * Spreads its own props into both lists, so a pick in either goes to the same onPick.
 */
export function FollowerDesignPicker(picker: FollowerDesignPickerProps) {
  const label = translate('עיצוב');
  const liveLabel = translate('עיצובים חיים, מגיבים לכל עוקב');
  return (
    <>
      <Field label={label}>
        <Designs {...picker} label={label} designs={followerCountDesigns()} />
      </Field>
      <Field label={liveLabel}>
        <Designs {...picker} label={liveLabel} designs={liveFollowerDesigns()} described />
      </Field>
    </>
  );
}

interface DesignsProps extends FollowerDesignPickerProps {
  label: string;
  designs: readonly Design<FollowerDesign>[];
  described?: boolean;
}

function Designs({ value, onPick, label, designs, described }: DesignsProps) {
  // Each list gets a group id of its own. The two radio groups are therefore separate, and the one
  // without the chosen design has no tile checked.
  const group = useId();
  return (
    <div className="xf-designs" role="radiogroup" aria-label={label}>
      {designs.map(design => (
        <ThemeTile
          key={design.id}
          group={group}
          theme={design}
          checked={design.id === value}
          onPick={onPick}
          draw={draw}
          described={described}
        />
      ))}
    </div>
  );
}

/**
 * Kept outside the components, so its identity never changes and gives the tiles no reason to be
 * drawn again.
 */
function draw(design: string, isLive: boolean) {
  const widget = newWidget('totalFollowers');
  // Only the design differs from a new widget's settings, so tiles do not show what the streamer
  // has changed elsewhere.
  const settings = { ...widget.settings, design };
  return (
    <Stage
      {...sampleStage()}
      widgets={[{ ...widget, id: `fp-${design}`, settings }]}
      orientation="portrait"
      fill
      freeze={!isLive}
    />
  );
}
