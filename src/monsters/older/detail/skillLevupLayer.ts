import type { Label, RichText, Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { PetRecord } from '../../../core/records';
import { readSkillId } from '../../../core/tables/read-skill';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import { showPicture } from '../../../ui/cells/refill';
import { whyBusy } from '../../../ui/monsters/busy-monster';
import { canLearnFrom, canRise, ownSkills } from '../own-skills';
import type { MaterialSlots } from './MaterialSlots';
import type { SkillToggleList } from './SkillToggleList';

/** Here a skill rises at the cost of monsters of the same kind. */
export class skillLevupLayer extends LayerCommon {
  leftRectNode!: SkillToggleList;
  /** The skill now, and at its next level. */
  icons: Sprite[] = [];
  names: Label[] = [];
  levels: Label[] = [];
  descriptions: RichText[] = [];
  /** What it does at any level. */
  desAll!: RichText;
  needDes!: Label;
  needMonsterList!: MaterialSlots;

  private readonly requests = new OneAtATime();
  private _curPet!: PetRecord;
  private _dataList: readonly PetRecord[] = [];
  private _curSkill = 0;

  override onLoad(): void {
    super.onLoad();
    this.leftRectNode.setCallBack((skillId) => this.setRightData(skillId));
  }

  initData(pet: PetRecord, skillId: number, all: readonly PetRecord[]): void {
    this._curPet = pet;
    this._dataList = all;
    this.leftRectNode.initData(pet, skillId);
    this.setRightData(skillId);
  }

  /** Shows the same skill after monsters have changed. */
  renew(pet: PetRecord, all: readonly PetRecord[]): void {
    const skillId = ownSkills(pet)[ownSkills(this._curPet).indexOf(this._curSkill)];
    if (pet.Id === this._curPet.Id && skillId && canRise(skillId)) this.initData(pet, skillId, all);
    else this.onClose();
  }

  /** Takes as many as it needs, and none that are busy. */
  onClickAutoAdd(): void {
    const free = this.getPetList().filter((pet) => !whyBusy(pet));
    this.needMonsterList.onChooseLayerBack(free.slice(0, this.cost));
  }

  onOK(): void {
    // It closes at once, and may be open again before the answer is there.
    if (this.requests.isBusy) return;
    const { chosen } = this.needMonsterList;
    if (chosen.length < this.cost) {
      toast(this, phrase('AutoTrans.3dcd9f8'));
      return;
    }
    const { _curPet: pet } = this;
    const Ids = JSON.stringify(chosen.map(({ Id }) => Id));
    const SkillId = ownSkills(pet).indexOf(this._curSkill) + 1;
    this.requests.run(() => Scut.send({ ActionId: 2003, PetId: pet.Id, Ids, SkillId }));
    this.onClose();
  }

  private get cost(): number {
    return tables.monsterNewSkillData[this._curSkill]?.CostMonster ?? 0;
  }

  private setRightData(skillId: number): void {
    this._curSkill = skillId;
    const { skill, icon } = readSkillId(skillId);
    for (const [index, id] of [skillId, skillId + 1].entries()) {
      const row = tables.monsterNewSkillData[id];
      showPicture(this.icons[index]!, icon);
      this.names[index]!.text = row ? CommonData.set_lg_func(row.NameId) : '';
      this.levels[index]!.text = `Lv.${id % 10}`;
      this.descriptions[index]!.text = row ? CommonData.set_lg_func(row.SkillDesId) : '';
    }
    this.desAll.text = skill ? CommonData.set_lg_func(skill.SkillDesId) : '';
    this.needDes.text = CommonData.replaceStr(phrase('PetScene.jnupms'), this.cost);
    const [title, count, candidates] = [phrase('PetScene.jnup'), this.cost, this.getPetList()];
    this.needMonsterList.initNeedList({ title, count, candidates });
  }

  private getPetList(): PetRecord[] {
    const { _curPet: learner } = this;
    return this._dataList
      .filter((pet) => pet.Id !== learner.Id && !pet.IsLock && canLearnFrom(learner, pet))
      .sort(
        (one, other) => one.MonsterId - other.MonsterId || one.Star - other.Star || one.Level - other.Level,
      );
  }
}
