/**
 * The records of the live state that several games share. Each game adds its own from its folder:
 *
 *     declare module '@/core/model/games/gameGroups' {
 *       interface PlayState { bingo?: BingoState | null }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: games fill it
export interface PlayState {}

// biome-ignore lint/suspicious/noEmptyInterface: games fill it
export interface WordGames {}

export interface ArenaGames {
  config?: ArenaConfig;
}

/** Rules that belong to a game with a section in the streamer's data, but are kept by the game itself. */
// biome-ignore lint/suspicious/noEmptyInterface: games fill it
export interface ArenaConfig {}
