/*
 * Tells in words what the entrance will do: when it starts, what appears where, and how often.
 * whenText and whatText build the first two sentences from the draft, with general words for
 * whatever isn't filled in yet. The entrance is only read here, so the text follows each change in
 * the form.
 */
import type { ReactNode } from 'react';
import { Icon } from '@/core/kit/drawings/Icon';
import type { IconName } from '@/core/kit/drawings/iconNames';
import { Notice } from '@/core/kit/Notice';
import { translateRich } from '@/core/language/translator';
import { FileName } from '@/core/media/FileName';
import type { Profile, VipEntry } from '@/core/model/data/appData';
import type { MediaFile } from '@/core/model/media/media';
import { translate } from '@/core/model/text/translate';
import { vipPlaceStatus } from '@/core/model/viewers/vipRules';
import {
  placeLongLabel,
  textDirection,
  type VipTrigger,
  vipFrequencyInfo,
  vipHandleLabel,
  vipTriggerInfo,
} from '@/core/model/viewers/vipTexts';

interface VipSummaryProps {
  vip: VipEntry;
  file: MediaFile | undefined;
  /** The clip isn't there any more: the entrance shows its text alone. */
  gone: boolean;
  profile: Profile | undefined;
}

/** What will happen, in three lines. */
export function VipSummary({ vip, file, gone, profile }: VipSummaryProps) {
  // A status other than 'ok' for this screen adds a short warning to the second line. For a
  // missing clip whatText gets a copy of the entrance with an empty media, which leads it on to
  // the text alone.
  const { trigger, frequency, screen, enabled } = vip;
  return (
    <div className="vip-summary">
      <h3>{translate('מה יקרה')}</h3>
      <ul>
        <Line icon={vipTriggerInfo()[trigger].icon}>{whenText(vip)}</Line>
        <Line icon={screen === 0 ? 'star' : 'monitor'}>
          {whatText(gone ? { ...vip, media: '' } : vip, file)}
          {vipPlaceStatus(profile, screen) !== 'ok' && (
            <>
              {' '}
              <span className="vip-warning">{translate('(לא בפרופיל)')}</span>
            </>
          )}
        </Line>
        <Line icon="clock">
          {frequency === 'always'
            ? translate('בכל פעם, עם 20 שניות הפסקה לפחות')
            : vipFrequencyInfo()[frequency].name}
        </Line>
      </ul>
      {!enabled && <Notice>{translate('הכניסה כבויה ולא תופעל בשידור עד שתדליק אותה ברשימה.')}</Notice>}
    </div>
  );
}

const Line = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <li>
    <Icon name={icon} size={16} />
    <span>{children}</span>
  </li>
);

/**
 * 'command' is excluded because its sentence needs the phrase and is built in whenText. The Record
 * type makes a new trigger without a text here a type error. It is a function so that the texts
 * are translated when they are drawn.
 */
const whenTexts = (): Readonly<Record<Exclude<VipTrigger, 'command'>, string>> => ({
  first_activity: translate('— בפעם הראשונה שהוא פעיל בשידור'),
  join: translate('— כשהוא נכנס לשידור'),
  gift: translate('— כשהוא שולח מתנה'),
});

function whenText(vip: VipEntry): ReactNode {
  const handle = vipHandleLabel(vip);
  // Returning here also narrows the trigger, so whenTexts can be indexed without 'command'. With
  // 'gift' and no handle the line is made of הצופה and the text for gifts.
  if (vip.trigger !== 'command') {
    return (
      <>
        {handle ? <bdi className="ltr">{handle}</bdi> : translate('הצופה')} {whenTexts()[vip.trigger]}
      </>
    );
  }
  // A phrase of spaces alone counts as none and gets the general words.
  const phrase = vip.command.trim();
  // Each bdi keeps the direction of a name or phrase from disturbing the sentence around it.
  return translateRich(
    'כש-{0} כותב {1}',
    <bdi className="ltr">{handle || '@…'}</bdi>,
    phrase ? <bdi dir={textDirection(phrase)}>{phrase}</bdi> : translate('את המשפט שלו'),
  );
}

/**
 * The first thing found decides: a library file by its name, then a clip without a record, then
 * the text, then a note that nothing is chosen. As file is looked at first, a clip that is gone
 * has to come with file undefined.
 */
function whatText({ media, message, screen }: VipEntry, file: MediaFile | undefined): ReactNode {
  const place = placeLongLabel(screen);
  if (file)
    return translateRich(
      'מתנגן {0} ב{1}',
      <bdi>
        <FileName name={file.name} />
      </bdi>,
      place,
    );
  if (media) return translate('מתנגן הקליפ ב{0}', place);
  return message.trim()
    ? translate('מופיע הטקסט ב{0}', place)
    : translate('עדיין לא נבחר מה יופיע ב{0}', place);
}
