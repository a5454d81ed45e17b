/*
 * Picks the form that belongs to a step's type and hands it the same props, so whoever draws a
 * step needs no knowledge of the kinds.
 */
import type { ComponentType } from 'react';
import type { ActionType } from '@/core/model/automations/steps';
import { AlertStep } from './kinds/AlertStep';
import { ChatStep } from './kinds/ChatStep';
import { KeysStep } from './kinds/KeysStep';
import { MediaStep } from './kinds/MediaStep';
import { ObsSceneStep } from './kinds/ObsSceneStep';
import { PointsStep } from './kinds/PointsStep';
import { SoundStep } from './kinds/SoundStep';
import { TimerStep } from './kinds/TimerStep';
import { TtsStep } from './kinds/TtsStep';
import { WebhookStep } from './kinds/WebhookStep';
import { WheelStep } from './kinds/WheelStep';
import type { StepFormProps } from './stepContext';

/**
 * The Record over ActionType makes a new type fail the type check until it has a form here.
 */
const forms: Readonly<Record<ActionType, ComponentType<StepFormProps>>> = {
  media: MediaStep,
  sound: SoundStep,
  alert: AlertStep,
  tts: TtsStep,
  chat: ChatStep,
  keys: KeysStep,
  webhook: WebhookStep,
  obs_scene: ObsSceneStep,
  wheel: WheelStep,
  timer: TimerStep,
  points: PointsStep,
};

/** The fields of a step, by its kind. */
export function StepBody(props: StepFormProps) {
  // The capital letter matters: JSX would take a lower-case name for an HTML tag.
  const Form = forms[props.step.type];
  return <Form {...props} />;
}
