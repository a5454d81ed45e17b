/*
 * Edits the theme stored in the profile's document, which is what the inspector offers while no
 * widget is selected. The card style can be stepped through or picked from previews, and the
 * accent colour comes from the shared colour chooser. Both end in one helper that merges the
 * change into the current theme and commits it. The previews use the current accent, so a new
 * colour shows up in all of them. The list of keyboard shortcuts closes the panel.
 */
import { useId } from 'react';
import { Icon } from '@/core/kit/drawings/Icon';
import { lookStyleIds, type ProfileTheme } from '@/core/model/data/appData';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { lookStyleInfo } from '@/core/model/widgets/lookStyles';
import { InspectorSection } from '@/overlay/editing/InspectorSection';
import { PickOne } from '@/overlay/editing/look/PickOne';
import { Stepper } from '@/overlay/editing/Stepper';
import type { Commit } from '../contract';
import { AccentChoice } from './AccentChoice';
import { LookSwatch } from './LookSwatch';
import { ShortcutList } from './ShortcutList';

interface OverlayLookPanelProps {
  theme: ProfileTheme;
  profileName: string;
  /** Widgets in the profile. */
  count: number;
  commit: Commit;
}

/** The look that all widgets of the profile share. */
export function OverlayLookPanel({ theme, profileName, count, commit }: OverlayLookPanelProps) {
  const { style, accent } = theme;
  // Ties the style previews into one radio group; the colour chooser below makes an id of its own.
  const group = useId();
  const styles = lookStyleInfo();
  // Used twice, as the section's heading and as the spoken name of the radio group.
  const title = translate('סגנון הכרטיסים');
  // Takes just the part that changes and merges it into the theme of the document being committed.
  // Passing a style alone keeps the accent, and the reverse. The step name goes on to commit: a
  // continuous colour change sends "theme:accent", while a swatch or a style sends none.
  const change = (look: Partial<ProfileTheme>, step?: string) =>
    commit(doc => ({ ...doc, theme: { ...doc.theme, ...look } }), step);
  return (
    <>
      <header className="insp-head">
        <p className="insp-kind">
          <Icon name="sparkle" size={18} />
          <span>{translate('כלום לא נבחר')}</span>
        </p>
        <h2>{translate('המראה של האוברליי')}</h2>
        <p className="small muted">
          {translate(
            'חל על כל {0} הרכיבים בפרופיל "{1}". בחר רכיב בקנבס או ברשימה כדי לערוך אותו.',
            count,
            isolateText(profileName),
          )}
        </p>
      </header>

      <InspectorSection title={title}>
        <Stepper
          options={lookStyleIds}
          value={style}
          onPick={picked => change({ style: picked })}
          previous={translate('הסגנון הקודם')}
          next={translate('הסגנון הבא')}
        >
          <b>{styles[style].name}</b>
          <small>{styles[style].hint}</small>
        </Stepper>
        <div className="insp-styles" role="radiogroup" aria-label={title}>
          {lookStyleIds.map(id => (
            <PickOne
              key={id}
              group={group}
              className="insp-style"
              checked={id === style}
              onPick={() => change({ style: id })}
              tip={styles[id].hint}
            >
              <LookSwatch style={id} accent={accent} />
              <span>{styles[id].name}</span>
            </PickOne>
          ))}
        </div>
      </InspectorSection>

      <InspectorSection title={translate('צבע הדגש')}>
        <AccentChoice
          label={translate('צבע הדגש')}
          value={accent}
          onChange={(picked, continuous) =>
            change({ accent: picked }, continuous ? 'theme:accent' : undefined)
          }
        />
        <p className="small muted">
          {translate('פסי התקדמות, תגיות, זוהר וכפתורים ברכיבים יקבלו את הצבע הזה.')}
        </p>
      </InspectorSection>

      <InspectorSection title={translate('קיצורי מקלדת')}>
        <ShortcutList />
      </InspectorSection>
    </>
  );
}
