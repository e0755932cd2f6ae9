import { Component, copy, type Node } from '#engine';
import type { PetRecord } from '../../../core/records';
import type { MonsterChooseLayer } from '../../../ui/monsters/MonsterChooseLayer';
import { ChooseMonsterSkillItem } from './ChooseMonsterSkillItem';

/** What a monster costs that is to become stronger. */
interface Need {
  title: string;
  count: number;
  candidates: readonly PetRecord[];
}

/** The monsters that the player gives away to make another one stronger. */
export class MaterialSlots extends Component {
  /** What the places are copies of. */
  prefabItem!: Node;
  monsterChooseLayer!: MonsterChooseLayer;

  chosen: readonly PetRecord[] = [];
  private need: Need = { title: '', count: 0, candidates: [] };
  private slots: ChooseMonsterSkillItem[] = [];

  /** Begins anew, without a choice. */
  initNeedList(need: Need): void {
    this.need = need;
    // What it offers may be gone.
    this.monsterChooseLayer.node.active = false;
    this.node.destroyChildren();
    this.slots = Array.from({ length: need.count }, () => this.createSlot());
    this.onChooseLayerBack([]);
  }

  onChooseLayerBack(chosen: readonly PetRecord[]): void {
    this.chosen = chosen;
    for (const [index, slot] of this.slots.entries()) slot.initData(chosen[index]);
  }

  private onClickAddMonster(): void {
    const { monsterChooseLayer: popup, need } = this;
    popup.node.active = true;
    popup.setTitle(need.title);
    popup.setCallBack((chosen) => this.onChooseLayerBack(chosen));
    popup.initData(need.candidates, this.chosen, need.count);
  }

  private createSlot(): ChooseMonsterSkillItem {
    const node = copy(this.prefabItem);
    node.active = true;
    this.node.add(node);
    const slot = node.need(ChooseMonsterSkillItem);
    slot.setCallBack(() => this.onClickAddMonster());
    return slot;
  }
}
