/*
 * Draws the tiles from which a goal's design is picked. The metric decides which groups
 * designGroups returns, and each group becomes a labelled radio group of tiles. A pick writes the
 * id to the 'design' setting, and the tile whose id equals that setting is checked. Groups marked
 * small get simple pictures from drawBasic, while the others render the real goal in the widget's
 * own colour through DesignSample.
 */
import { useCallback, useId } from 'react';
import { Field } from '@/core/kit/controls/Field';
import type { GoalDesignId } from '@/core/model/goals/goalDesigns';
import { stringOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { ThemeTile } from '@/overlay/editing/ThemeTile';
import { HeartMeter } from '@/overlay/meters/heart/HeartMeter';
import { heartThemes } from '@/overlay/meters/heart/heartThemes';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { GoalDesign } from '../GoalDesign';
import { defaultGoalColor, goalColor } from '../goalGlow';
import { GoalShape } from '../shapes/GoalShape';
import { isShapeDesign } from '../shapes/shapeRecord';
import { designGroups } from './designLabels';
import { MeterPicture } from './MeterPicture';
import './DesignChoice.css';

interface DesignChoiceProps extends Pick<SettingsPanelProps, 'widget' | 'setSetting'> {
  metric: string;
}

/**
 * The three numbers have to agree, as nothing derives one from another here: 6,600 of 10,000 is 66
 * percent.
 */
const sample = { pct: 66, value: 6600, target: 10_000 };

/** The designs side by side, each drawn two thirds full. */
export function DesignChoice({ widget, setSetting, metric }: DesignChoiceProps) {
  // One id for the tiles of all groups, because together they answer a single question: a pick in
  // one group replaces a pick in another.
  const group = useId();
  const chosen = stringOr(widget.settings.design, 'bar');
  const color = goalColor(widget.settings);
  const pick = useCallback((id: string) => setSetting('design', id), [setSetting]);
  // The cast narrows the plain string of DesignGroup again. It holds because only groups that
  // aren't small use this, and their ids come from the lists in goalDesigns.
  const drawDesign = useCallback(
    (id: string) => <DesignSample design={id as GoalDesignId} color={color} />,
    [color],
  );
  return designGroups(metric).map(({ title, designs, small }) => (
    <Field key={title} label={title}>
      <div className="goal-tiles" data-small={small ? '' : undefined} role="radiogroup" aria-label={title}>
        {designs.map(design => (
          <ThemeTile
            key={design.id}
            group={group}
            theme={design}
            checked={design.id === chosen}
            onPick={pick}
            draw={small ? drawBasic : drawDesign}
          />
        ))}
      </div>
    </Field>
  ));
}

const DesignSample = ({ design, color }: { design: GoalDesignId; color: string }) => (
  <GoalDesign
    design={design}
    title=""
    showTitle={false}
    showNumbers={false}
    shown={sample.value}
    counted={sample.value}
    scene=""
    from={0}
    target={sample.target}
    pct={sample.pct}
    done={false}
    countdown={false}
    format={formatNumber}
    font="Rubik"
    color={color}
    glowColor={color}
    glow={0.6}
    levelUp={false}
  />
);

/**
 * Stands outside the component, so it needs no useCallback, and it uses the default colour instead
 * of the goal's. Whatever is neither 'heartme' nor a shape falls through to MeterPicture.
 */
function drawBasic(id: string) {
  if (id === 'heartme')
    return <HeartMeter pct={sample.pct} value={sample.value} theme={heartThemes[0]} pill="" react={false} />;
  if (isShapeDesign(id)) return <GoalShape kind={id} pct={sample.pct} color={defaultGoalColor} label="" />;
  return <MeterPicture design={id} />;
}
