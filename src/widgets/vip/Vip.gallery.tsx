/*
 * Shows VIP entrances in the gallery by sending the widget a vip message, as a live one would
 * arrive. Entrance builds the caption from message and name, and the exported scenes vary names,
 * media, sizes and settings around it.
 */
import { newVip } from '@/core/model/data/newRecords';
import type { VipPlay } from '@/core/model/events/events';
import { vipCaption } from '@/core/model/viewers/vipTexts';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { faceOf, hardPeople } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';

/** As a file of the media library would be: a picture by its ending. */
const picture = `${faceOf(190)}#.png`;

interface EntranceProps {
  name?: string;
  message?: string;
  /**
   * Spread last into the message, so it overrides the picture and the caption.
   */
  play?: Partial<VipPlay>;
  settings?: WidgetSettings;
  size?: readonly [number, number];
}

function Entrance({ name = 'Maximilian', message, play, settings, size }: EntranceProps) {
  // Only a message left out is replaced by that of a new VIP; a blank one is kept, and VipPlayView
  // then draws no caption.
  const text = vipCaption({ message: message ?? newVip().message }, name);
  return (
    <Scene
      kind="vip"
      {...{ settings, size }}
      messages={[{ t: 'vip', play: { id: name, media: picture, text, ...play } }]}
    />
  );
}

/**
 * The hard names come once with a picture and once with no file; whoever has no name goes by the
 * id.
 */
export const Entrances = () => (
  <>
    {[picture, ''].map(media => (
      <Row key={media}>
        {hardPeople.map(({ id, name }) => (
          <Entrance key={id} name={name || id} play={{ media }} />
        ))}
      </Row>
    ))}
    <Row>
      <Entrance message={'{שם} כאן! '.repeat(12)} />
      <Entrance message={'{שם} כאן! '.repeat(12)} play={{ media: '' }} />
      <Entrance size={[90, 60]} />
      <Entrance size={[60, 160]} play={{ media: '' }} />
      <Entrance settings={{ showText: false }} />
      <Entrance message=" " />
    </Row>
  </>
);

export const Chosen = () => (
  <Row>
    {Object.entries(choices).map(([name, settings]) => (
      <Entrance key={name} settings={settings} />
    ))}
  </Row>
);

/**
 * Nobody enters here, so preview makes VipZone draw its placeholder.
 */
export const Empty = () => (
  <Row>
    <Scene kind="vip" preview />
    <Scene kind="vip" preview size={[90, 60]} />
    <Scene kind="vip" preview dir="ltr" />
  </Row>
);
