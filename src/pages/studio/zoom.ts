const least = 0.5;
const most = 2;
export const zoomStep = 0.25;

/** 1 shows the whole canvas. */
export const ZOOM_PRESETS = [0.5, 0.75, 1, 1.25, 1.5, 2] as const;

export const clampZoom = (zoom: number): number => holdZoom(Math.round(zoom * 100) / 100);

/** Within its limits, but not rounded: the small steps of a touchpad have to add up. */
export const holdZoom = (zoom: number): number => Math.min(most, Math.max(least, zoom));

export const canZoomOut = (zoom: number): boolean => zoom > least;
export const canZoomIn = (zoom: number): boolean => zoom < most;
