/*
 * Types the plugin factory of the JavaScript module for TypeScript callers.
 */
import type { Plugin } from 'vite';

export function deckTexts(): Plugin;
