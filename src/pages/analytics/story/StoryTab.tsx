/*
 * Lays out the settings of the thank-you picture beside its preview. One settings object and its
 * edit function, both from useStorySettings, feed the controls, and the handlers written here pass
 * back just the field that changed. On every render storyInput joins the settings with the live
 * state and the latest stream, and the preview gets the result, so an edit reaches controls and
 * preview from one state.
 */
import { TextField } from '@/core/forms/TextField';
import { Card } from '@/core/kit/Card';
import { SwitchRow } from '@/core/kit/controls/SwitchRow';
import type { LiveState } from '@/core/model/live/live';
import { translate } from '@/core/model/text/translate';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { BackgroundChoice } from './BackgroundChoice';
import { PhotoField } from './PhotoField';
import { RankingChoice } from './RankingChoice';
import { StoryPreview } from './StoryPreview';
import './story.css';
import { storyInput, storySource } from './storyInput';
import { longestStoryMessage, longestStoryName, useStorySettings } from './storySettings';
import { ToneButtons } from './ToneButtons';

interface StoryTabProps {
  /**
   * Besides the picture, this feeds the placeholder of the name field: the streamer's name from
   * the stats, else the username of the connection, else a fixed text. The choice uses || and not
   * ??, so an empty name falls through to the next one too.
   */
  live: LiveState;
  /** The newest stream that is kept; what the picture tells of while nothing is on air. */
  latest: StreamSession | null;
}

/** The picture with which the streamer thanks the supporters after a stream. */
export function StoryTab({ live, latest }: StoryTabProps) {
  // The handlers below call edit with a single field, as in edit({ likes }), and count on it to
  // leave the other fields as they are. A field that is itself an object has to be passed whole.
  const [settings, edit] = useStorySettings();
  return (
    <div className="story">
      <Card icon="sparkle" title={translate('הגדרות הודעת התודה')}>
        <BackgroundChoice settings={settings} edit={edit} />
        <TextField
          label={translate('השם למעלה')}
          hint={translate('ריק: השם מ-TikTok')}
          maxLength={longestStoryName}
          placeholder={live.stats.streamer?.name || live.conn.username || translate('השם שלך')}
          value={settings.name}
          onChange={name => edit({ name })}
        />
        <PhotoField photo={settings.photo} onChange={photo => edit({ photo })} />
        <TextField
          label={translate('הודעת התודה')}
          maxLength={longestStoryMessage}
          value={settings.message}
          onChange={message => edit({ message })}
        />
        <RankingChoice
          title={translate('הצג את התומכים המובילים')}
          label={translate('כמה תומכים')}
          value={settings.gifters}
          onChange={gifters => edit({ gifters })}
        />
        <RankingChoice
          title={translate('הצג את טופ הלייקים')}
          label={translate('כמה בלייקים')}
          value={settings.likers}
          onChange={likers => edit({ likers })}
        />
        <RankingChoice
          title={translate('הצג את המשתפים המובילים')}
          label={translate('כמה משתפים')}
          value={settings.sharers}
          onChange={sharers => edit({ sharers })}
        />
        <SwitchRow
          title={translate('הצג את מספר הצופים')}
          description={translate('השיא של השידור')}
          checked={settings.viewers}
          onChange={viewers => edit({ viewers })}
        />
        <SwitchRow
          title={translate('הצג כמה לייקים הגענו')}
          description={translate('כל הלייקים של השידור')}
          checked={settings.likes}
          onChange={likes => edit({ likes })}
        />
        <p className="dim small">{storySource(live, latest)}</p>
      </Card>
      <div className="story-side">
        <StoryPreview input={storyInput(settings, live, latest)} />
        <ToneButtons settings={settings} edit={edit} />
      </div>
    </div>
  );
}
