import { alert } from './alert';
import { chat } from './chat';
import { keys } from './keys';
import { media } from './media';
import { obsScene } from './obsScene';
import { points } from './points';
import { sound } from './sound';
import { timer } from './timer';
import { tts } from './tts';
import { webhook } from './webhook';
import { wheel } from './wheel';

/** In the order in which the editor offers them. */
export const stepKinds = {
  media,
  sound,
  alert,
  tts,
  chat,
  keys,
  obs_scene: obsScene,
  webhook,
  wheel,
  timer,
  points,
};

export type ActionType = keyof typeof stepKinds;
export const actionKinds = Object.keys(stepKinds) as [ActionType, ...ActionType[]];
