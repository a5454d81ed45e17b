/*
 * Settings that choose what the widget shows: one challenge, several in turn or all in a row. The
 * mode picks the rest, with a list of challenges for 'single' and a note on which ones are
 * included for the others. A button below leads to the page where challenges are managed, unless
 * that page is already open.
 */
import { Button } from '@/core/kit/controls/Button';
import type { ChallengeViewMode } from '@/core/model/challenges/giftChallenges';
import { translate } from '@/core/model/text/translate';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

/** Where challenges are made. There, too, the designs of their links are edited. */
const challengesPage = '#/giftchallenges';

/** Which challenges a widget shows. A link of its own shows what its address says. */
export function ShownChallenges({
  widget,
  data,
  setSetting,
  mode,
}: SettingsPanelProps & { mode: ChallengeViewMode }) {
  const { seg, select } = settingFields(widget, setSetting);
  // Told by the prefix of the widget's id. Such a widget gets neither the mode nor the challenge
  // field, as its address decides both.
  const isLink = widget.id.startsWith('link-gc-');
  // Empty while no challenges have come; the select then offers just the automatic choice, and the
  // button speaks of making a first one.
  const items = data.giftChallenges?.items ?? [];
  return (
    <>
      {!isLink &&
        seg('mode', translate('מה מוצג'), {
          options: [
            ['single', translate('אתגר אחד')],
            ['rotator', translate('מתחלפים')],
            ['bar', translate('כולם בשורה')],
          ],
        })}
      {!isLink &&
        mode === 'single' &&
        select('challengeId', translate('איזה אתגר'), {
          hint: translate('אוטומטי: האתגר הפעיל הראשון ברשימה'),
          options: [
            ['', translate('אוטומטי')],
            ...items.map(
              ({ id, name, gift }) => [id, name.trim() || gift || translate('כל המתנות')] as const,
            ),
          ],
        })}
      {mode !== 'single' && (
        <p className="small muted">
          {translate('מוצגים האתגרים הפעילים שמסומן אצלם "בשורה", לפי הסדר במסך האתגרים.')}
        </p>
      )}
      {location.hash !== challengesPage && (
        <div className="row">
          <Button
            icon="gift"
            onClick={() => {
              // Changes only the hash, so the page moves on without being loaded again.
              location.hash = challengesPage;
            }}
          >
            {items.length > 0
              ? translate('ניהול האתגרים ({0})', items.length)
              : translate('יצירת אתגר ראשון')}
          </Button>
        </div>
      )}
    </>
  );
}
