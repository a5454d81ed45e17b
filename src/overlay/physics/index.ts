export type { WorldBody } from './body';
export { type NewBody, PhysicsWorld, type WorldOptions } from './PhysicsWorld';
