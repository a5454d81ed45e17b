/*
 * A card with a choice of how many percent of each viewer's likes the ranking loses every 10
 * seconds. It keeps no state of its own: a choice is saved to the 'ranking' section, and the card
 * shows whatever arrives as stored.
 */
import { tellSaved } from '@/core/forms/tellSaved';
import { Card } from '@/core/kit/Card';
import { Segmented } from '@/core/kit/controls/Segmented';
import { choiceOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { saveSection } from '@/core/saving/sectionSaver';

/**
 * The percentages on offer; 0 means off and is shown as a word.
 */
const shares = [0, 5, 10, 20] as const;

/**
 * The message is chosen by the number itself: 5 names the percentage, while 0 counts as false and
 * says that the decay is off.
 */
async function saveDecay(likesDecay: number): Promise<void> {
  const done = likesDecay
    ? translate('כל 10 שניות יורדים {0}% מהלייקים של כל צופה בדירוג', likesDecay)
    : translate('ההפחתה האוטומטית כבויה');
  tellSaved(await saveSection('ranking', () => ({ likesDecay })), {
    done,
    failure: translate('השמירה נכשלה'),
  });
}

/** Lets viewers who like now overtake those who did an hour ago. */
export function LikesDecayCard({ stored }: { stored: number }) {
  // A stored number that is not on offer, such as 7, is shown as 0.
  return (
    <Card
      title={translate('הפחתה אוטומטית בדירוג הלייקים')}
      description={translate(
        'כל 10 שניות יורד אחוז מהלייקים של כל צופה, כך שבראש הדירוג נמצא מי שמלייק עכשיו.',
      )}
      actions={
        <Segmented<number>
          label={translate('הפחתה אוטומטית')}
          options={shares.map(share => [share, share ? `${share}%` : translate('כבוי')])}
          value={choiceOr<number>(stored, shares, 0)}
          onChange={share => void saveDecay(share)}
        />
      }
    />
  );
}
