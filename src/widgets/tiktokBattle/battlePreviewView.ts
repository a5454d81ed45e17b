import { BattleTracker } from '@/core/model/battles/BattleTracker';
import { battleDemoScript, demoOwn } from '@/core/model/battles/battleDemoScript';
import type { BattleView } from '@/core/model/battles/battleView';
import { translatedOnce } from '@/core/model/text/translate';

/** A moment of the demo battle with a fog and a glove. */
export const previewAt = 33_000;

/** What editors show while there is no battle. */
export const battlePreviewView = translatedOnce((): BattleView => {
  const tracker = new BattleTracker(true);
  tracker.setOwn(demoOwn.roomId, demoOwn.anchorId);
  for (const event of battleDemoScript(0, 'withheld')) if (event.at <= previewAt) tracker.apply(event);
  return tracker.view(previewAt);
});
