/*
 * Types for buildMark.mjs, so that TypeScript can check its callers.
 */
import type { Plugin } from 'vite';

export const buildFolder: string;
export function markOfSources(): string;
export function unbuilt(parts: readonly string[]): string[];
export function buildMark(): Plugin;
