/*
 * Lets the streamer choose whether sounds play through the application or inside the overlay link.
 * The choice is saved at once; the card keeps no copy of it.
 */
import { Card } from '@/core/kit/Card';
import { Segmented } from '@/core/kit/controls/Segmented';
import type { AppData } from '@/core/model/data/appData';
import { translate } from '@/core/model/text/translate';
import { saveAudioOutput } from './saveSetting';

/**
 * The selected option and the explanation below both follow output, so they change when the new
 * value comes back through the prop, not on the click itself.
 */
export function AudioOutputCard({ output }: { output: AppData['audioOutput'] }) {
  return (
    <Card title={translate('איפה הצלילים וההקראה מתנגנים')}>
      <Segmented
        label={translate('איפה הצלילים מתנגנים')}
        value={output}
        options={[
          ['app', translate('במחשב, דרך האפליקציה')],
          ['overlay', translate('בתוך הלינק של השידור')],
        ]}
        onChange={choice => void saveAudioOutput(choice)}
      />
      <p className="muted small">
        {output === 'app'
          ? translate('הקול יוצא מהרמקולים של המחשב. LIVE Studio קולט אותו אם הוא מוגדר לשדר את קול המערכת.')
          : translate(
              'הקול מתנגן בתוך מקור ה-Link, כך ש-LIVE Studio או OBS שולטים בעוצמה שלו כמו בכל מקור אחר.',
            )}
      </p>
    </Card>
  );
}
