import { Component } from '#engine';
import type { PetRecord } from '../../../core/records';
import { readSkillId } from '../../../core/tables/read-skill';
import { isSkill, ownSkills } from '../own-skills';
import type { jnmsLayer } from './jnmsLayer';
import type { SkillBoard } from './SkillBoard';
import type { skillLevupLayer } from './skillLevupLayer';

/** The skills of a monster. */
export class rightBoardSkill extends Component {
  boards: SkillBoard[] = [];
  skillLevupLayer!: skillLevupLayer;
  skillDetailLayer!: jnmsLayer;

  private _data!: PetRecord;
  private _dataList: readonly PetRecord[] = [];

  override onLoad(): void {
    for (const board of this.boards) {
      board.setCallBack((skillId) => this.onClickSkill(skillId));
      board.setDetailCallBack((skillId) => this.onClickDetail(skillId));
    }
  }

  initData(pet: PetRecord, all: readonly PetRecord[]): void {
    this._data = pet;
    this._dataList = all;
    for (const [slot, id] of ownSkills(pet).entries()) {
      const board = this.boards[slot]!;
      board.node.active = isSkill(id);
      if (isSkill(id)) board.initData(id);
    }
    if (this.skillLevupLayer.node.active) this.skillLevupLayer.renew(pet, all);
  }

  private onClickSkill(skillId: number): void {
    this.skillLevupLayer.node.active = true;
    this.skillLevupLayer.initData(this._data, skillId, this._dataList);
  }

  private onClickDetail(skillId: number): void {
    const { base, level } = readSkillId(skillId);
    this.skillDetailLayer.initData(base, level);
  }
}
