/*
 * Gives the greeting as a function, so each call translates it anew.
 */
import { translate } from '@/core/model/text/translate';

export const sampleMessage = () => translate('שלום לכולם, איזה כיף שבאתם');
