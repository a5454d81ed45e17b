/*
 * Draws the settings panel of the auction widget: theme, title and number of rows, then a button
 * that starts an auction and a link to the game's card. What is chosen above goes through
 * setSetting into this widget. The button goes another way: it asks the game itself, and nothing
 * of it is kept in the widget.
 */
import { useGameOp } from '@/core/games/useGameOp';
import { Button, buttonClass } from '@/core/kit/controls/Button';
import { GameCardLink } from '@/core/links/GameCardLink';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { mostRows, usualRows } from './settings';
import { auctionThemeList } from './themes';

/** Sets up how the auction looks on the stream. Its rules stand on the games page. */
export default function AuctionSettings({ widget, setSetting }: SettingsPanelProps) {
  // Bound to this widget and its setSetting, so a field below names just its key, its label and
  // its limits.
  const { text, slider } = settingFields(widget, setSetting, stringOr);
  // The start button is busy while the request is under way. A start during a running auction is
  // refused by the engine, so a press here cannot wipe out bids.
  const { busy, run } = useGameOp('auction');
  return (
    <>
      <ThemePicker widget={widget} themes={auctionThemeList()} setSetting={setSetting} />
      <SettingsSection open title={translate('מה מוצג')}>
        {text('title', translate('כותרת'), { fallback: translate('מכירה פומבית'), max: 40 })}
        {slider('rows', translate('כמה מציעים ברשימה'), { fallback: usualRows, min: 1, max: mostRows })}
        <p className="small dim">{translate('המכירה מופיעה בשידור רק כשהיא רצה או כשיש זוכה.')}</p>
      </SettingsSection>
      <ButtonRow>
        <Button size="sm" icon="play" busy={busy} onClick={() => void run('start')}>
          {translate('התחל מכירה')}
        </Button>
        <GameCardLink kind="auction" className={buttonClass('ghost', 'sm')}>
          {translate('משך, הגנת צליפה והארכה בתיקו ←')}
        </GameCardLink>
      </ButtonRow>
    </>
  );
}
