/// <reference types="vite/client" />

interface ImportMetaEnv {
  /** The id of the build that this page came with. The development server gives none: it reloads by itself. */
  readonly TAVRO_BUILD_ID?: string;
}
