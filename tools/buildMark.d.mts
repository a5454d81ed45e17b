import type { Plugin } from 'vite';

export const buildFolder: string;
export function markOfSources(): string;
export function isBuilt(): boolean;
export function buildMark(): Plugin;
