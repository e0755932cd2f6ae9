import { Component, type Node, type Prefab } from '#engine';

/** A scene's own panels, made when first asked for. Stands on the node "Canvas/loadNode". */
export class loadNode extends Component {
  allPrefab: Prefab[] = [];

  /** The panel of that name, on top of everything. Its own methods show it. */
  _set_load_node_func(name: string): Node {
    const { node } = this;
    node.index = Number.POSITIVE_INFINITY;
    const panel = node.find(name) ?? this.create(name);
    panel.index = Number.POSITIVE_INFINITY;
    return panel;
  }

  private create(name: string): Node {
    const prefab = this.allPrefab.find((one) => one.name === name);
    if (!prefab) throw new Error(`the scene has no panel "${name}"`);
    const panel = prefab.create();
    this.node.add(panel);
    return panel;
  }
}
