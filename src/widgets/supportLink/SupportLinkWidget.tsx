/*
 * Shows viewers where they can support the streamer, in one of four designs. Settings are read
 * through the shared table, then Design turns them into texts and a mark for the drawing that it
 * picks. For 'pop', a hook tells when the link is due, and Pop keeps the drawing in the page until
 * its way out has played.
 */
import { type AnimationEvent, type CSSProperties, useState } from 'react';
import { captionText, colorOr, stringOr } from '@/core/model/text/format';
import { shortenText } from '@/core/model/text/textDirection';
import { readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { colorVars } from '@/overlay/art/colorVars';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import { supportMark } from './rules';
import { SupportCard } from './SupportCard';
import { SupportNeon } from './SupportNeon';
import { SupportPill } from './SupportPill';
import { supportLinkSettings } from './settings';
import { useShowCycle } from './useShowCycle';
import './supportLink.css';

/** What a new widget holds until the streamer fills it in. Viewers' money must go nowhere else. */
const exampleLink = 'paypal.me/username';

/** Where viewers can support the streamer. */
export default function SupportLinkWidget({ widget: { settings }, preview }: WidgetViewProps) {
  const { design, every, stay } = readSettings(supportLinkSettings, settings);
  const link = stringOr(settings.link, '');
  const comesAndGoes = design === 'pop' && !preview;
  // Runs before the early return, since React needs the same hooks in each render. Switched off,
  // as in a preview, it gives true, and the link stays in sight.
  const shown = useShowCycle(comesAndGoes, every, stay);
  if (!link || (link === exampleLink && !preview)) return null;
  const drawing = <Design design={design} settings={settings} link={link} />;
  return design === 'pop' ? <Pop shown={shown}>{drawing}</Pop> : drawing;
}

interface DesignProps {
  design: (typeof supportLinkSettings)['design']['usual'];
  settings: WidgetSettings;
  link: string;
}

function Design({ design, settings, link }: DesignProps) {
  const mark = supportMark(settings, link);
  // The link is passed on in full, as viewers have to be able to copy it; title and note go
  // through the shortening.
  const texts = {
    title: inOneLine(captionText(settings.title, 'תמכו בשידור')),
    link,
    note: inOneLine(stringOr(settings.note, '')),
    mark,
  };
  // 'card' and 'pop' share one drawing, but just 'card' names the service.
  return (
    <FitBox>
      <div
        className="su"
        data-theme={design}
        style={colorVars(colorOr(settings.color, '#ff3d2e')) as CSSProperties}
      >
        {design === 'pill' && <SupportPill {...texts} />}
        {design === 'neon' && <SupportNeon {...texts} />}
        {design === 'card' && <SupportCard {...texts} named />}
        {design === 'pop' && <SupportCard {...texts} />}
      </div>
    </FitBox>
  );
}

/** More of them would have to be too small to read. */
const mostLetters = 60;

const inOneLine = (text: string) => shortenText(text, mostLetters);

/** Slides in and out. Afterwards it is gone: a glow must not shine around an empty place. */
function Pop({ shown, children }: { shown: boolean; children: React.ReactNode }) {
  // A link first rendered during its pause starts out gone, so no way out is played for something
  // that nobody saw.
  const [gone, setGone] = useState(!shown);
  // Setting state while rendering makes React render again at once, before the page is painted.
  // Without the check of `gone` this would repeat without end.
  if (shown && gone) setGone(false);
  if (!shown && gone) return null;
  const onEnd = ({ animationName }: AnimationEvent) => {
    // The end of an animation bubbles up from the children, too, so the name is compared. It has
    // to match the keyframes of the way out, or the link would stay in the page.
    if (animationName === 'su-down') setGone(true);
  };
  return (
    <div className="su-pop" data-shown={shown ? '' : undefined} onAnimationEnd={onEnd}>
      {children}
    </div>
  );
}
