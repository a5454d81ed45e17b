/*
 * Shows the music player in the gallery with made-up songs, one row for each theme. Two states
 * feed the scenes, one playing with a queue and one paused without, so a change in styling can be
 * judged on both side by side.
 */
import type { MusicState } from '@/core/model/live/live';
import { faceOf } from '@/gallery/people';
import { choices, Row, Scene } from '@/gallery/Scene';

const themes = ['ambient', 'classic', 'waves'];

/**
 * An empty `cover` leaves the field out altogether, so the song counts as one without a picture.
 */
const song = (uid: string, title: string, byName: string, cover = '') => ({
  uid,
  videoId: '',
  title,
  seconds: 200,
  by: byName,
  byName,
  ...(cover && { cover }),
});

/**
 * The texts are meant to strain the layout: a long title, a long unbroken name, emoji, Hebrew and
 * Arabic beside Latin, and a song that nobody is named for.
 */
const playing: MusicState = {
  current: song('1', 'Bohemian Rhapsody (Official Video Remastered)', 'המלך 2024 Official', faceOf(20)),
  queue: [
    song('2', 'שיר קצר', '👑✨🦄'),
    song('3', 'أغنية طويلة جدا عن الليل', 'Xx_DarkWolfGamingOfficialChannel_xX'),
    song('4', 'Levitating', ''),
  ],
  paused: false,
  volume: 60,
};
const paused: MusicState = { ...playing, current: song('5', 'תתארו לכם', ''), queue: [], paused: true };

/** Every look in the place of a new widget, in a narrow one, from left to right, at a pause and on every panel. */
export const Looks = () =>
  themes.map(theme => (
    <Row key={theme}>
      <Scene kind="musicPlayer" settings={{ theme }} music={playing} px={1.5} />
      <Scene kind="musicPlayer" settings={{ theme, showQueue: false }} music={playing} px={1.5} dir="ltr" />
      <Scene kind="musicPlayer" settings={{ theme }} music={paused} px={1.5} />
      <Scene kind="musicPlayer" settings={{ theme }} music={playing} size={[120, 90]} px={1.5} />
      {Object.entries(choices).map(([name, settings]) => (
        <Scene key={name} kind="musicPlayer" settings={{ theme, ...settings }} music={playing} px={1.2} />
      ))}
    </Row>
  ));
