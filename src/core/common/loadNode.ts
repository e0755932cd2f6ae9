import { Component, hasPrefab, type Node, type Prefab } from '#engine';
import type { PanelName } from '../panels';
import { dymaicLoader } from './dymaicLoader';

/** A scene's own panels, made when first asked for. Stands on the node "Canvas/loadNode". */
export class loadNode extends Component {
  allPrefab: Prefab[] = [];

  /** The panel of that name, on top of everything. Its own methods show it. Null where it is still to be built. */
  _set_load_node_func(name: PanelName): Node | null {
    const { node } = this;
    const panel = node.find(name) ?? this.create(name);
    if (!panel) return null;
    node.index = Number.POSITIVE_INFINITY;
    panel.index = Number.POSITIVE_INFINITY;
    return panel;
  }

  private create(name: PanelName): Node | null {
    const prefab = this.allPrefab.find((one) => one.name === name);
    if (!prefab) {
      if (hasPrefab(name)) throw new Error(`the scene does not offer the panel "${name}"`);
      dymaicLoader.instance.sayToCome(name, this);
      return null;
    }
    const panel = prefab.create();
    this.node.add(panel);
    return panel;
  }
}
