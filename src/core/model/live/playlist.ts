export interface PlaylistSong {
  /** Unique within its list: a song may stand there twice. */
  id: string;
  videoId: string;
  title: string;
  seconds: number;
}

/** Songs of YouTube that play while no viewer has asked for any. */
export interface Playlist {
  id: string;
  name: string;
  songs: PlaylistSong[];
}
