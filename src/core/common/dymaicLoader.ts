import {
  Align,
  Component,
  hasPrefab,
  loadPrefab,
  log,
  Node,
  NodeField,
  type Prefab,
  resources,
  type SoundClip,
  scenes,
} from '#engine';
import { phrase } from '../../texts/phrases';
import type { lowPromptBox } from '../../ui/boxes/lowPromptBox';
import { logged, Unneeded } from '../KovData/promises';

/** Who asks for something to be loaded: a component or a node. */
export interface Owner {
  readonly exists: boolean;
}

/** Panels above and below the others, in their drawing order. All others share "loadNode", the newest on top. */
const BOTTOM = ['playerInfomationForMain', 'headBarNoBorder', 'headBarTemplate1', 'mainUI_Scene', 'UI_scene'];
const TOP = [
  'rewardedBox',
  'monsterShow',
  'monsterSkillInfo',
  'itemMultiUse',
  'lowPromptBox',
  'PromptBox',
  'aniFightCap',
  'VIPExpLayer',
  'tipsDialog',
  'loading',
];

/** These tell what the player has received, also when he has closed what has brought it. */
const RESULTS = [
  'rewardedBox',
  'monsterShow',
  'levelUpItem',
  'vipLevelUpItem',
  'upBoxNode',
  'skillUpBox',
  'totemUpBoxNode',
  'aniFightCap',
  'lowPromptBox',
];

/** The name of a panel and of its component: the last part of its path. */
export function panelName(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** By which panels are sorted. Their nodes can have other names, by which the tutorial finds them. */
const panelNames = new NodeField<string>();

export function tellsResult(panel: Node): boolean {
  return RESULTS.includes(panelNames.get(panel) ?? '');
}

/** Keeps one live panel for each prefab path in the running scene, and gives it its place in the scene's layers. */
export class dymaicLoader {
  static readonly instance = new dymaicLoader();

  private readonly prefabs = new Map<string, Prefab>();
  private readonly panels = new Map<string, Node>();

  constructor() {
    // Each of the old ones would hold the whole scene that it has ended with.
    scenes.onChange(() => this.panels.clear());
  }

  /**
   * The panel of a prefab, in its layer; null, with the reason in the log, when it could not be loaded or there is no such
   * prefab yet. The player is told.
   */
  async load(path: string, owner: Owner): Promise<Node | null> {
    if (!hasPrefab(path)) {
      this.sayToCome(path, owner);
      return null;
    }
    const name = panelName(path);
    const asker = BOTTOM.includes(name) || RESULTS.includes(name) ? owner : untilClosed(owner);
    const panel = await this.place(path, asker);
    if (!panel && asker.exists) this.say('AutoTrans.D4016019', owner);
    return panel;
  }

  /** Tells the player that the scene or the panel that he wants is still being built. */
  sayToCome(what: string, owner: Owner): void {
    log.info(`${what} is still to come`);
    this.say(['正在建设中，敬请期待！', '正在建設中，敬請期待！', 'Still being built. Coming soon!'], owner);
  }

  async say(text: Parameters<typeof phrase>[0], owner: Owner): Promise<void> {
    const toast = await this.place('prefabs/lowPromptBox', owner);
    toast?.need<lowPromptBox>('lowPromptBox').set_label_content(phrase(text));
  }

  private place(path: string, owner: Owner): Promise<Node | null> {
    const placing = this.asyncLoadNode(path, owner).then((panel) => {
      this.attachToParent(panel, panelName(path));
      return panel;
    });
    return logged(placing).catch(() => null);
  }

  /** The one live panel of a prefab. It ends with its scene; the next scene gets a new one. */
  async asyncLoadNode(path: string, owner: Owner): Promise<Node> {
    const prefab = await this.asyncLoadPrefabEx(path, owner);
    const known = this.panels.get(path);
    if (known?.exists) return known;
    const panel = prefab.create();
    this.panels.set(path, panel);
    return panel;
  }

  /** Whoever has ended by the time that a prefab first comes gets none: its panel would open in the next scene. */
  async asyncLoadPrefabEx(path: string, owner: Owner): Promise<Prefab> {
    const known = this.prefabs.get(path);
    if (known) return known;
    const prefab = await loadPrefab(path).catch((error: unknown) => {
      throw new Error(`预制体读取错误 path:${path}`, { cause: error });
    });
    if (!owner.exists) throw new Unneeded('异步主调不可用');
    this.prefabs.set(path, prefab);
    return prefab;
  }

  async asyncLoadMusic(path: string): Promise<SoundClip> {
    return resources.loadSound(path).catch((error: unknown) => {
      throw new Error(`音乐读取错误 path:${path}`, { cause: error });
    });
  }

  attachToParent(panel: Node, name: string): void {
    const canvas = scenes.running.at('Canvas');
    const order = TOP.includes(name) ? TOP : BOTTOM.includes(name) ? BOTTOM : null;
    const ownLayer = order && canvas.find(order === TOP ? 'loadNodeT' : 'loadNodeB');
    if (ownLayer && order === TOP) ownLayer.index = Number.POSITIVE_INFINITY;
    const layer = ownLayer ?? this.layer(canvas, order === TOP ? 'loadNodeT' : 'loadNode');
    if (panel.parent !== layer) layer.add(panel);
    panelNames.set(panel, name);
    if (order && ownLayer) sortByName(layer, order);
    else panel.index = Number.POSITIVE_INFINITY;
  }

  /** A new layer that covers the whole canvas, on top of all that it holds. */
  createParentNode(name: string): Node {
    const layer = new Node(name);
    scenes.running.at('Canvas').add(layer);
    layer.attach(Align, { left: 0, right: 0, top: 0, bottom: 0 });
    return layer;
  }

  private layer(canvas: Node, name: string): Node {
    return canvas.find(name) ?? this.createParentNode(name);
  }
}

/**
 * Whoever closes a popup while what he wants from it is on its way has turned to something else: it is as if the popup had
 * ended.
 */
export function untilClosed(owner: Owner): Owner {
  const node = owner instanceof Component ? owner.node : owner instanceof Node ? owner : null;
  if (!node) return owner;
  let wasShown = false;
  // Some close in the same breath.
  queueMicrotask(() => {
    wasShown = node.shown;
  });
  return {
    get exists() {
      return owner.exists && (node.shown || !wasShown);
    },
  };
}

/** Those without a place in the order stay below all others. */
function sortByName(layer: Node, order: readonly string[]): void {
  const place = (panel: Node): number => order.indexOf(panelNames.get(panel) ?? '');
  const sorted = [...layer.children].sort((one, other) => place(one) - place(other));
  for (const [index, panel] of sorted.entries()) panel.index = index;
}
