/** The scene layer as the game sees it. Only what stands here is for use outside of `src/engine/`. */

export { copy } from './layout/copy';
export { at, type Call, call, prefab, type Reaction } from './layout/element';
export { loadPrefab, type Progress } from './layout/layouts';
export { Prefab } from './layout/prefab';
export { react } from './layout/react';
export { log } from './log';
export { foreground } from './platform/foreground';
export { Picture } from './resources/picture';
export { resources, type SoundClip } from './resources/resources';
export { screen } from './screen';
export { harmless } from './text/markup';
export { refreshPhrases, setPhrases, type TextKey, type TextKeys } from './text/phrases';
export { clock, random } from './time/clock';
export type { Touch, TouchKind } from './touch/touch';
export { type Class, Component } from './tree/component';
export { contains, insidePolygon, type Point, type Rect } from './tree/geometry';
export { isSceneEnding } from './tree/life';
export { Node } from './tree/node';
export { NodeField } from './tree/node-field';
export { scenes } from './tree/scenes';
export { HitArea } from './widgets/HitArea';
export { Label } from './widgets/Label';
export { RichText } from './widgets/RichText';
