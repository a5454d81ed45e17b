/*
 * Shows the result of a round as a banner that comes and goes with a transition. The content is
 * remembered in a ref while `show` is on, and `useTransition` decides how long the banner stays
 * mounted after it turns off. What is drawn comes from the ref and not from the current props, so
 * the caller may clear its content at the same moment as it hides the banner.
 */
import { type ReactNode, useRef } from 'react';
import type { WordLang } from '@/core/model/games/words/letters';
import type { WordUser } from '@/core/model/games/words/wordStates';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { lookTransition } from '@/overlay/transitions/rules';
import { useTransition } from '@/overlay/transitions/useTransition';

interface WordBannerProps {
  show: boolean;
  tone: 'win' | 'lose' | 'info';
  label: string;
  word?: string;
  who?: WordUser;
  sub?: string;
  settings: WidgetSettings;
  lang: WordLang;
}

/**
 * Used for whichever side the widget's settings give no valid transition for.
 */
const transition = { in: 'dropBounce', out: 'fadeScaleOut' } as const;

/** A round's result. While it leaves it goes on showing what it said last. */
export function WordBanner({ show, settings, lang, ...content }: WordBannerProps) {
  const last = useRef(content);
  // It has to be stored during the render, before it is read below, so that new content shows at
  // once. `lang` is not kept, so it follows the current props even during the exit.
  if (show) last.current = content;
  // The choice is a new object on every render. That restarts nothing, because the hook compares
  // its names and speed. It must stay above the early return, as hooks have to run in the same
  // order each time.
  const { mounted, props } = useTransition(show, lookTransition(settings, transition));
  if (!mounted) return null;
  const { tone, label, word, who, sub } = last.current;
  return (
    <div className="wd-banner-place">
      <div className="wd-banner" data-tone={tone} data-glow-part="frame" aria-live="polite" {...props}>
        <small>{label}</small>
        {word && (
          <strong className="wd-banner-word" dir={lang === 'he' ? 'rtl' : 'ltr'}>
            {word}
          </strong>
        )}
        {who && (
          <span className="wd-banner-who">
            <Face user={who} size={20} glow={false} colorByName />
            <NameLine name={who.name} />
          </span>
        )}
        {sub && <Line>{sub}</Line>}
      </div>
    </div>
  );
}

const Line = ({ children }: { children: ReactNode }) => <span className="wd-banner-sub">{children}</span>;
