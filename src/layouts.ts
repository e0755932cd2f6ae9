import type { LayoutFile } from './engine/layout/layouts';

/** All layouts, each loaded when it is first needed. What players get is made of larger files: see `whole-folders.ts`. */
export const layouts = import.meta.glob<LayoutFile>('./**/*.{scene,prefab}.tsx');
