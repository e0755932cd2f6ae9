import { Component, type Label, type Node, type Prefab, type ProgressBar } from '#engine';
import { newMonsterTouchItem, type ReadySkill } from './newMonsterTouchItem';

/** The own side's energy, and a button for each of its star skills. */
export class newControlNode extends Component {
  preItem!: Prefab;
  label!: Label;
  bar!: ProgressBar;
  layout!: Node;

  /** The tutorial looks at the first one. */
  _itemList: newMonsterTouchItem[] = [];

  setGuiHuoCount(energy: number, cap: number): void {
    this.label.text = `${energy}/${cap}`;
    this.bar.progress = energy / cap;
  }

  setData(skills: readonly ReadySkill[]): void {
    this.layout.destroyChildren();
    this._itemList = skills.map((skill) => {
      const node = this.preItem.create();
      const item = node.need(newMonsterTouchItem);
      item.setData(skill);
      this.layout.add(node);
      return item;
    });
  }
}
