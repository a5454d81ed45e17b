/*
 * Holds which rule the editor has open and, once on mount, lets a hand-over from another page
 * replace it. The state starts from the stored draft; the mount effect then takes the handed rule
 * or media and asks before unsaved changes to a different rule are dropped.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { confirmLeaving } from '@/core/forms/confirmLeaving';
import type { OpenEntry } from '@/core/forms/useEntryDraft';
import { toast } from '@/core/kit/windows/toast';
import { takeMediaHandoff, takeOpenAutomation } from '@/core/links/automationsHandover';
import type { AutomationRule } from '@/core/model/automations/automations';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import { cutText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { readStoredDraft } from './editor/storedDraft';
import { longestRuleName, titleInText } from './ruleList';

type OpenRule = OpenEntry<AutomationRule>;

/** The rule in the editor: at first one with unsaved changes from before, or what another page has handed over. */
export function useOpenRule(
  rules: readonly AutomationRule[],
): [OpenRule | null, (opened: OpenRule | null) => void] {
  // Passed uncalled, so the stored draft is read on the first render only.
  const [opened, open] = useState(readStoredDraft);

  // An effect event sees the current rules and opened without being a dependency, which lets the
  // effect below run just once.
  const arrive = useEffectEvent(async () => {
    const handed = takeHandedOver(rules);
    // A handed rule that is already open as a draft is left alone, since opening the stored one
    // would lose its unsaved changes.
    const isOpen = opened && opened.entry.id === handed?.rule.id;
    if (handed && !isOpen) {
      // Null when nothing is open, and then no question is asked.
      const title = opened && titleInText({ ...opened.entry, ...opened.unsaved });
      if (title === null || (await confirmLeaving(translate('השינויים ב"{0}" יימחקו.', title)))) {
        open({ entry: handed.rule });
        if (handed.note) toast.info(handed.note);
        return;
      }
    }
    // Reached without a hand-over, when the handed rule is the open one, or when the user declined
    // to leave the draft.
    if (opened) toast.info(translate('השינויים שלא נשמרו באקשן חזרו לעורך'));
  });
  useEffect(() => void arrive(), []);

  return [opened, open];
}

/**
 * A stored rule wins, and the media hand-over is then not taken. Otherwise media becomes a new
 * rule with one media action; it is only opened here, not saved.
 */
function takeHandedOver(rules: readonly AutomationRule[]): { rule: AutomationRule; note?: string } | null {
  const id = takeOpenAutomation();
  const stored = rules.find(rule => rule.id === id);
  if (stored) return { rule: stored };
  const media = takeMediaHandoff();
  if (!media) return null;
  const rule: AutomationRule = {
    ...newAutomation(),
    name: cutText(media.name, longestRuleName),
    actions: [{ ...defaultActionOf('media'), url: media.url, duration: 0 }],
  };
  return { rule, note: translate('אקשן חדש עם ההתראה שבחרת. בחר מה מפעיל אותו ושמור') };
}
