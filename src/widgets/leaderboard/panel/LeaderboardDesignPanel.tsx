/*
 * Puts together the design settings of a leaderboard: a gallery of current designs, a choice of
 * earlier ones, and the sections that fit the board. What is ranked decides on the points,
 * rotation or likes part, and a current design brings the row, effect, colour and size sections.
 * Picking from the gallery also empties the colours and effects chosen before.
 */
import { Field } from '@/core/kit/controls/Field';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import { settingsSetter } from '@/overlay/editing/settingsReset';
import { ThemeGallery } from '@/overlay/editing/ThemeGallery';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { leaderboardMetric } from '../rules';
import {
  leaderboardDesign,
  leaderboardDesignId,
  leaderboardDesigns,
  leaderboardFxKeys,
  legacyLeaderboardDesigns,
  rankColorKeys,
} from '../themes';
import { ColorOptions } from './ColorOptions';
import { EffectOptions } from './EffectOptions';
import { EngagementOptions } from './EngagementOptions';
import { RotationOptions } from './RotationOptions';
import { RowOptions } from './RowOptions';
import { SizeOptions } from './SizeOptions';

/** They belong to the design before: a new one comes with its own. */
const resetKeys = ['accentColor', ...rankColorKeys, ...Object.values(leaderboardFxKeys)];
/**
 * Written together with the picked design, and laid over the settings of the gallery's tiles too,
 * so that a preview shows the design without the colours and effects chosen for another one.
 */
const emptied = Object.fromEntries(resetKeys.map(key => [key, '']));

/** How a leaderboard looks, what its rows show and what they make of a change. */
export function LeaderboardDesignPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  const { seg } = settingFields(widget, setSetting, stringOr);
  const id = leaderboardDesignId(settings);
  // Undefined when the id belongs to no current design. Then the gallery marks nothing as chosen
  // and the four sections that build on a design are left out.
  const design = leaderboardDesign(id);
  const metric = leaderboardMetric(settings);
  const label = translate('עיצוב');
  return (
    <>
      <Field label={label} hint={design?.description}>
        <ThemeGallery
          themes={leaderboardDesigns()}
          value={design ? id : ''}
          onPick={picked => settingsSetter(panel)({ design: picked, ...emptied })}
          widget={widget}
          settingKey="design"
          tileSettings={picked => ({ ...settings, ...emptied, design: picked, animateEntries: false })}
          label={label}
        />
      </Field>
      {seg('design', translate('עיצובים קודמים:'), { options: legacyLeaderboardDesigns() })}
      {metric === 'engagers' && <EngagementOptions {...panel} />}
      {metric === 'combined' && <RotationOptions {...panel} />}
      {metric === 'likes' && (
        <p className="small muted">
          {translate('רוצים שבראש יהיה מי שמלייק עכשיו?')}{' '}
          <a href="#/top">{translate('הפחתה אוטומטית במסך טופ ←')}</a>
        </p>
      )}
      {design && (
        <>
          <RowOptions {...panel} design={design} />
          <EffectOptions {...panel} design={design} />
          <ColorOptions {...panel} design={design} />
          <SizeOptions {...panel} />
        </>
      )}
    </>
  );
}
