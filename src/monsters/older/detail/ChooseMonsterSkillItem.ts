import { Component, type Node } from '#engine';
import type { PetRecord } from '../../../core/records';
import { MCItem } from '../../../ui/cells/MCItem';

/** A place for a monster that is given away. */
export class ChooseMonsterSkillItem extends Component {
  mcItem!: Node;

  private react: () => void = () => {};

  initData(pet: PetRecord | undefined): void {
    this.mcItem.active = pet !== undefined;
    if (!pet) return;
    const item = this.mcItem.need(MCItem);
    item.initSize(this.node.width - 2, this.node.height - 2);
    // A copy, without the marks that lists leave.
    item.initData({ ...pet, isSelect: false });
  }

  setCallBack(react: () => void): void {
    this.react = react;
  }

  onClick(): void {
    this.react();
  }
}
