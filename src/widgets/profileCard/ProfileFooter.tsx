/*
 * Shows one line at a time at the bottom of the card: the call to follow, the code or today's
 * gain. The list of lines is built anew in every render from the settings and the profile, and
 * useInTurn says whose turn it is. The chosen slide is also the key, so a change of line puts in
 * new elements.
 */
import { stringOr, unitSize } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { firstStrongDirection, isolateSignedWords } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { QrCode } from '@/overlay/qr/QrCode';
import { useFittedText } from '@/overlay/text/useFittedText';
import { useInTurn } from '@/overlay/time/useInTurn';
import { type Profile, profileAddress } from './profile';
import { profileCardSettings } from './settings';

interface ProfileFooterProps {
  profile: Profile;
  look: string;
  settings: WidgetSettings;
}

type Slide = 'cta' | 'qr' | 'gain';

/** What the card says below, one after another. */
export function ProfileFooter({ profile, look, settings }: ProfileFooterProps) {
  const address = profileAddress(profile);
  const { cta, qr, rotate } = readSettings(profileCardSettings, settings);
  // The order of these pushes is the order in which the lines take turns.
  const slides: Slide[] = [];
  if (cta) slides.push('cta');
  // Without a handle there is no address to put in the code, so the slide is left out even when it
  // is switched on.
  if (qr && address && look !== 'banner') slides.push('qr');
  if (profile.follows > 0) slides.push('gain');
  // The setting is in seconds: 8 becomes 8000 ms. The hook stands before the return below, so it
  // runs for an empty list too.
  const turn = useInTurn(slides.length, 1000 * rotate);
  const slide = slides[turn];
  // An empty list has no slide at any turn, and the footer draws nothing.
  if (!slide) return null;
  return (
    <div key={slide} className="pf-slide" data-slide={slide}>
      {slide === 'qr' && (
        <QrCode value={address} size={unitSize(look === 'holo' ? 46 : 38)} className="pf-qr" />
      )}
      <Words key={slide}>{wordsOf(slide, profile, settings)}</Words>
    </div>
  );
}

function wordsOf(slide: Slide, { follows }: Profile, { ctaText }: WidgetSettings) {
  if (slide === 'qr') return translate('סרקו לעקוב');
  if (slide === 'cta') {
    // Trimmed first, so that a text of spaces counts as none.
    const written = stringOr(ctaText, '').trim();
    return written
      ? isolateSignedWords(written, firstStrongDirection(written))
      : translate('עקבו כדי לא לפספס ❤');
  }
  // Just the gain is left here. It is above 0, so 1 is the one count that takes the singular.
  return (
    <>
      <bdi className="pf-gain">+{formatNumber(follows)}</bdi>{' '}
      {translate(follows === 1 ? 'עוקב חדש היום' : 'עוקבים חדשים היום')}
    </>
  );
}

function Words({ children }: { children: React.ReactNode }) {
  const place = useFittedText<HTMLDivElement>();
  return (
    <div ref={place} className="pf-words">
      <span dir="auto">{children}</span>
    </div>
  );
}
