/*
 * Lists the skills that can rise as copies of a template and keeps one marked. `initData` rebuilds
 * the list and marks a skill silently, while a click marks it and then tells the owner.
 */
import { Component, copy, type Node } from '#engine';
import type { PetRecord } from '../../../core/records';
import { canRise, ownSkills } from '../own-skills';
import { toggleItem } from './toggleItem';

/** The skills of a monster that can still rise, one of them chosen. */
export class SkillToggleList extends Component {
  prefabItem!: Node;

  private items: toggleItem[] = [];
  private callback: (skillId: number) => void = () => {};

  initData(pet: PetRecord, selected: number): void {
    // The old rows go first, because the new ones are added to the same node.
    this.node.destroyChildren();
    this.items = ownSkills(pet)
      .filter(canRise)
      .map((id) => this.createItem(id));
    this.select(selected);
  }

  /** Hears which skill the player has chosen. */
  setCallBack(react: (skillId: number) => void): void {
    this.callback = react;
  }

  private onClickItem(skillId: number): void {
    this.select(skillId);
    this.callback(skillId);
  }

  private select(skillId: number): void {
    // Goes through all rows, so the former choice loses its mark. An id that is not in the list
    // leaves none marked.
    for (const item of this.items) item.setSelect(item._skillId === skillId);
  }

  private createItem(id: number): toggleItem {
    const node = copy(this.prefabItem);
    node.active = true;
    this.node.add(node);
    const item = node.need(toggleItem);
    item.initData(id);
    item.setCallBack((skillId) => this.onClickItem(skillId));
    return item;
  }
}
