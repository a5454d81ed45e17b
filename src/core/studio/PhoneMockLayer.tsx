/*
 * Draws a still imitation of a phone's stream screen, with host, viewers, comments and bar, from
 * fixed samples. Only the orientation changes what is drawn, while the current language sets the
 * words and the direction. It is hidden from screen readers, as nothing in it is real.
 */
import { currentLanguage, translate, translatedOnce } from '../model/text/translate';
import type { Orientation } from '../model/widgets/widget';
import './PhoneMockLayer.css';

/**
 * Pairs of a name and what it says. The name is also the React key of its row, so no two may be
 * the same, in translation either.
 */
const mockComments = translatedOnce(() => [
  [translate('נועה'), translate('הצטרפה')],
  [translate('איתי'), translate('וואו איזה שידור')],
  [translate('דנה'), translate('שלחה ורד')],
  [translate('עומר'), translate('מכאן מתל אביב')],
]);

/**
 * Each sign is its own key, so a sign may stand only once in a list; the same one in both lists
 * does no harm.
 */
const sideButtons = ['🎁', '↗', '♥', '⋯'];
const barIcons = ['🌹', '🎁', '↗'];

/** An imitation of what the TikTok app draws over a stream, so that nothing important is put beneath it. */
export function PhoneMockLayer({ orientation }: { orientation: Orientation }) {
  // The chips and the side buttons are drawn in portrait only; `data-o` hands the orientation to
  // the stylesheet for the rest.
  const portrait = orientation === 'portrait';
  return (
    <div className="mock" data-o={orientation} dir={currentLanguage().dir} aria-hidden="true">
      <div className="mock-host mock-pill">
        <i className="mock-face" />
        <span>
          <b>{translate('השם שלך')}</b>
          <small>{translate('12.4K לייקים')}</small>
        </span>
        <i className="mock-follow">+</i>
      </div>
      <div className="mock-viewers">
        <i className="mock-face" />
        <i className="mock-face" />
        <i className="mock-face" />
        <span className="mock-pill">1,284</span>
        <span>✕</span>
      </div>
      {portrait && (
        <>
          <div className="mock-chips">
            <span className="mock-pill">{translate('דירוג שעתי')}</span>
            <span className="mock-pill">{translate('גלה עוד')}</span>
          </div>
          <div className="mock-side">
            {sideButtons.map(sign => (
              <i key={sign}>{sign}</i>
            ))}
          </div>
        </>
      )}
      <div className="mock-comments">
        {mockComments().map(([name, text]) => (
          <p key={name}>
            <i className="mock-face" />
            <span>
              <b>{name}</b> {text}
            </span>
          </p>
        ))}
      </div>
      <div className="mock-bar">
        <span className="mock-pill">{translate('הוסף תגובה…')}</span>
        {barIcons.map(sign => (
          <i key={sign}>{sign}</i>
        ))}
      </div>
    </div>
  );
}
