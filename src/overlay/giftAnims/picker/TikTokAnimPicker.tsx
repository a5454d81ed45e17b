/*
 * Shows a dialog that loads the animations on the computer, filters them into a grid of tiles and
 * plays the selected one beside it. A click on a tile changes only the selection held here; the
 * parent hears of it when the button in the footer is pressed. The filters narrow the grid but
 * leave selection and preview alone.
 */
import { useEffect, useState } from 'react';
import { ChoiceField } from '@/core/forms/ChoiceField';
import { Button } from '@/core/kit/controls/Button';
import { EmptyState } from '@/core/kit/EmptyState';
import { Dialog } from '@/core/kit/windows/Dialog';
import { translate } from '@/core/model/text/translate';
import { AlphaVideo } from '../AlphaVideo';
import { loadTiktokAnims, type TikTokAnims } from '../tiktokAnims';
import { type AnimKind, type AnimShow, pickableAnims } from './rules';
import { StudioAnimTile } from './StudioAnimTile';
import './TikTokAnimPicker.css';

interface TikTokAnimPickerProps {
  /** The gift that gets an animation, as people know it. */
  gift: string;
  /** The animation that it has now. */
  value: string | null;
  /** Those that no gift uses yet; without them all are shown. */
  free?: ReadonlySet<string>;
  /**
   * Gets the id from the footer's button. The dialog doesn't call `onClose` after it, so closing
   * is up to the parent.
   */
  onPick: (id: string) => void;
  onClose: () => void;
}

/** Lets the streamer choose one of the gift animations that are on the computer. */
export function TikTokAnimPicker({ gift, value, free, onPick, onClose }: TikTokAnimPickerProps) {
  // Null while loading, which shows a different message from a map that came back empty.
  const [anims, setAnims] = useState<TikTokAnims | null>(null);
  const [kind, setKind] = useState<AnimKind>('full');
  // Counts only when `free` is given; otherwise `pickableAnims` ignores it and the field to change
  // it isn't shown.
  const [show, setShow] = useState<AnimShow>('free');
  // Starts at the gift's present animation, so that it is previewed at once. A `value` that
  // changes while the dialog is open isn't taken over.
  const [selected, setSelected] = useState(value);
  useEffect(() => {
    let wanted = true;
    // Asked anew: there may be more since the page was opened.
    void loadTiktokAnims(true).then(loaded => {
      // The dialog may have been closed before the list arrived.
      if (wanted) setAnims(loaded);
    });
    return () => {
      wanted = false;
    };
  }, []);

  // Also where a filter hides its tile.
  const chosen = selected === null ? undefined : anims?.get(selected);
  // `chosen` is undefined while loading, with nothing selected, and for an id that isn't among the
  // loaded ones. In each case the button stays disabled.
  return (
    <Dialog
      size="wide"
      title={translate('אנימציה של TikTok ל-{0}', gift)}
      onClose={onClose}
      footer={
        <Button variant="primary" disabled={!chosen} onClick={() => chosen && onPick(chosen.id)}>
          {translate('בחר את האנימציה הזו')}
        </Button>
      }
    >
      {!anims ? (
        <p className="muted">{translate('טוען את האנימציות…')}</p>
      ) : anims.size === 0 ? (
        <EmptyState icon="video" title={translate('לא נמצאו אנימציות של TikTok')}>
          {translate(
            'האנימציות נשמרות במחשב על ידי TikTok LIVE Studio אחרי שמתנות מוצגות בשידור. אחרי שידור עם מתנות גדולות הן יופיעו כאן.',
          )}
        </EmptyState>
      ) : (
        <div className="tap">
          <div className="tap-preview">
            {chosen ? (
              <AlphaVideo key={chosen.id} anim={chosen} loop className="tap-video" />
            ) : (
              <p className="muted">{translate('בחר אנימציה מהרשימה כדי לראות אותה כאן.')}</p>
            )}
          </div>
          <div className="stack">
            <ChoiceField<AnimKind>
              label={translate('סוג')}
              options={[
                ['full', translate('מסך מלא')],
                ['banner', translate('באנרים')],
              ]}
              value={kind}
              onChange={setKind}
            />
            {free && (
              <ChoiceField<AnimShow>
                label={translate('הצג')}
                options={[
                  ['free', translate('לא משויכות')],
                  ['all', translate('הכל')],
                ]}
                value={show}
                onChange={setShow}
              />
            )}
            <p className="small muted">
              {translate(
                'החדשות ביותר למעלה. האנימציות שמורות אצלך במחשב מ-LIVE Studio ולא נשלחות לשום מקום.',
              )}
            </p>
            <div className="tap-grid">
              {pickableAnims(anims, { kind, show, free, current: value }).map(anim => (
                <StudioAnimTile
                  key={anim.id}
                  anim={anim}
                  selected={anim.id === selected}
                  onPick={() => setSelected(anim.id)}
                />
              ))}
            </div>
          </div>
        </div>
      )}
    </Dialog>
  );
}
