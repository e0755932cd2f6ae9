/** The scene layer as the game sees it. Only what stands here is for use outside of `src/engine/`. */

export { copy } from './layout/copy';
export {
  at,
  type Call,
  type Children,
  call,
  type NodeAttributes,
  prefab,
  type Reaction,
} from './layout/element';
export { hasPrefab, loadPrefab, type Progress } from './layout/layouts';
export { Prefab } from './layout/prefab';
export { react } from './layout/react';
export { log } from './log';
export { type Clip, clip } from './motion/clip';
export type { Ease } from './motion/ease';
export { animate, stopMotions } from './motion/motion';
export {
  action,
  along,
  by,
  forever,
  type Motion,
  parallel,
  repeat,
  sequence,
  to,
  wait,
} from './motion/moves';
export { bring } from './platform/bring';
export { foreground } from './platform/foreground';
export { http } from './platform/http';
export { insist } from './platform/insist';
export { platform } from './platform/platform';
export { onScriptError } from './platform/script-errors';
export type { AssetUpdater, SharePlugin, UpdateEvent, UserPlugin } from './platform/shell';
export { secrets, store } from './platform/store';
export { Picture } from './resources/picture';
export { resources, type SoundClip } from './resources/resources';
export { screen } from './screen';
export type { Moment } from './skeleton/skeleton-drawing';
export { loadSkeleton } from './skeleton/skeletons';
export { sound } from './sound/sound';
export { harmless } from './text/markup';
export { refreshPhrases, setPhrases, type TextKey, type TextKeys } from './text/phrases';
export { isSameTile, type Tile } from './tiles/hexes';
export { clock, random } from './time/clock';
export { desk } from './touch/desk';
export { nodesUnder } from './touch/hits';
export { bringNews, DOUBLE_TAP, isSecondTap, REACTION } from './touch/taps';
export { type Touch, touchKinds } from './touch/touch';
export { type Class, Component } from './tree/component';
export { contains, insidePolygon, type Point, type Rect } from './tree/geometry';
export { isSceneEnding } from './tree/life';
export { Node } from './tree/node';
export { NodeField } from './tree/node-field';
export { type SceneName, type Scenes, scenes } from './tree/scenes';
export { Align } from './widgets/Align';
export { Arrange } from './widgets/Arrange';
export { Button } from './widgets/Button';
export { Clips } from './widgets/Clips';
export { DragonBones } from './widgets/DragonBones';
export { EditBox } from './widgets/EditBox';
export { HitArea } from './widgets/HitArea';
export { Label } from './widgets/Label';
export { Mask } from './widgets/Mask';
export { NodePool } from './widgets/NodePool';
export { PageView } from './widgets/PageView';
export { ProgressBar } from './widgets/ProgressBar';
export { RichText } from './widgets/RichText';
export { ScrollView } from './widgets/ScrollView';
export { type Brush, Sketch } from './widgets/Sketch';
export { Slider } from './widgets/Slider';
export { Spine } from './widgets/Spine';
export { Sprite } from './widgets/Sprite';
export { TileMap } from './widgets/TileMap';
export { Tilt } from './widgets/Tilt';
export { Toggle } from './widgets/Toggle';
export { ToggleGroup } from './widgets/ToggleGroup';
export { Video, type VideoMoment } from './widgets/Video';
export { WebView } from './widgets/WebView';
