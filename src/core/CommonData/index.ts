import { state } from './state';

/**
 * The state of the run and all helpers around it, as one object. Each topic has a file here that exports its
 * functions; inside this folder, import those and `state` directly.
 */
export const CommonData = Object.assign(state, {});
