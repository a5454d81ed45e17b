/*
 * Draws the celebration that is under way, in one of two forms. A complete gallery gets a trophy
 * and fixed words; a single gift gets its art, its name and the viewer who holds it. The party
 * comes as its own prop beside the view, so here it is never null, and the view adds only the
 * settings, the counts and what the title needs.
 */
import { giftNameHe } from '@/core/model/gifts/giftNames';
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import { type GalleryParty, shortName } from '../rules';
import { GalleryBurst } from './GalleryBurst';
import { GalleryGiftArt } from './GalleryGiftArt';
import { GalleryTitle } from './GalleryHeadline';
import type { GalleryView } from './galleryView';

/** A gift has been lit or taken over, or the whole gallery is complete. */
export function GalleryPartyView({ view, party }: { view: GalleryView; party: GalleryParty }) {
  const { settings, lit, rows } = view;
  // This return also narrows the type: below it the party is known to have a row.
  if (party.kind === 'complete')
    return (
      <>
        <GalleryBurst />
        <span className="gg-trophy" data-noglow="">
          🏆
        </span>
        <span className="gg-party-words">
          <GalleryTitle view={view} text={translate('הגלריה הושלמה!')} />
          <TextLine className="gg-all-lit" text={translate('כל המתנות הודלקו השבוע')} />
        </span>
      </>
    );
  const { row } = party;
  // A row may have no sponsor. Then the gift and its name are shown without the holder's face and
  // words.
  const { sponsor } = row;
  // TypeScript carries this check over to party.from below, which works only while party is never
  // assigned anew. A takeover names the former holder and leaves the counter out; a newly lit gift
  // shows the counter if the setting allows it.
  const isTakeover = party.kind === 'takeover';
  return (
    <>
      <GalleryBurst />
      <span className="gg-show">
        <i className="gg-halo" />
        <GalleryGiftArt row={row} lit className="gg-gift gg-won" />
      </span>
      <span className="gg-party-words">
        <TextLine className="gg-name" text={giftNameHe(row.gift)} />
        {sponsor && (
          <span className="gg-holder" data-own-color="">
            <Face user={sponsor} className="gg-face" />
            <span className="gg-holder-words">
              <TextLine
                whole
                className="gg-did"
                text={
                  isTakeover
                    ? translate('לקח/ה את המתנה מ־{0}', isolateText(shortName(party.from.name)))
                    : translate('הדליק/ה')
                }
              />
              <NameLine name={shortName(sponsor.name, 16)} />
            </span>
          </span>
        )}
        {!isTakeover && settings.showCounter && (
          <span className="gg-counter" dir="ltr">
            <b>{formatNumber(lit)}</b> / {formatNumber(rows.length)}
          </span>
        )}
      </span>
    </>
  );
}
