/*
 * Asks the host to run one rule and turns the answer into a single toast, exposing the rule's id
 * while the answer is awaited. The first matching case decides the toast: host out of reach,
 * refusal, a message from the host, then plain success.
 */
import { useCallback, useState } from 'react';
import { api } from '@/core/host/api';
import { toast } from '@/core/kit/windows/toast';
import type { AutomationRule } from '@/core/model/automations/automations';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';
import { ruleScreens } from './list/ruleFacts';

/** Runs a stored rule at once; also tells which one is on its way. */
export function useRuleTest(): [testingId: string | undefined, test: (rule: AutomationRule) => void] {
  const [testingId, setTestingId] = useState<string>();
  // Uses only its argument and the state setter, so the empty dependency list is enough and the
  // callback stays the same between renders.
  const test = useCallback(async (rule: AutomationRule) => {
    setTestingId(rule.id);
    const { ok, message, away } = await api.testAutomation(rule.id);
    setTestingId(undefined);
    // Empty text when the rule names no screens, which selects the general success toast.
    const screens = withCommas(ruleScreens(rule));
    if (away) toast.error(translate('הבדיקה לא נשלחה. ודא שהאפליקציה פועלת ונסה שוב.'));
    else if (!ok) toast.error(message ?? translate('הפעולה נכשלה. נסה שוב.'));
    else if (message) toast.info(message);
    else if (screens) toast(translate('האקשן רץ עכשיו. בדוק את מסך {0} בשידור', screens));
    else toast(translate('האקשן רץ עכשיו. בדוק את השידור'));
  }, []);
  return [testingId, test];
}
