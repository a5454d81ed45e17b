/** Gift animations, for the other domains. */
export interface GiftAnimService {
  /** Tells where the animation with this id can be had. */
  locate(id: string, addresses: readonly string[]): void;
}
