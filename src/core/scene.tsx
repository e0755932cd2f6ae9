/** What every scene has, for its layout. */

import { Align, type Children, prefab } from '#engine';
import { AudioMng } from './AudioMng';
import { loadNode as LoadNode } from './common/loadNode';
import type { PanelName } from './panels';

/** Panels that every scene can show at once, without loading them first. */
const COMMON_PANELS: PanelName[] = ['lowPromptBox', 'PromptBox'];

interface CanvasAttributes {
  panels?: readonly PanelName[];
  coversBars?: boolean;
  /** What lies over the bars, while the rest of the scene lies below them. */
  above?: Children;
  children?: Children;
}

/**
 * The node "Canvas": it fills the screen, with its origin in the middle. Above its children lie the layers that
 * panels open in. `panels` names those that come with the scene: it takes them from its panel host, or
 * opens them as soon as it stands.
 * A scene without bars, or with one of its own, `coversBars`, so that none can lie over the popups in its layout.
 */
export function Canvas({ panels = [], coversBars = false, above, children }: CanvasAttributes) {
  const all = [...COMMON_PANELS, ...panels].map((name) => prefab(`prefabs/${name}`));
  return (
    <node name="Canvas" x={480} y={320} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      {!coversBars && children}
      <Layer name="loadNodeB" />
      {coversBars && children}
      {above}
      <Layer name="loadNode">
        <LoadNode allPrefab={all} />
      </Layer>
      <Layer name="loadNodeT" />
    </node>
  );
}

/** Fills the screen, with its origin in the middle. */
export function Layer({
  name,
  active = true,
  children,
}: {
  name: string;
  active?: boolean;
  children?: Children;
}) {
  return (
    <node name={name} active={active} width={960} height={640}>
      <Align left={0} right={0} top={0} bottom={0} />
      {children}
    </node>
  );
}

/** The node "Game", which stands beside the canvas: the scene's sounds, and often its own component. */
export function Game({ children }: { children?: Children }) {
  return (
    <node name="Game">
      <AudioMng />
      {children}
    </node>
  );
}
