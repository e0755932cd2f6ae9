import type { Component, Label, Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import type { PetRecord, TotemRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { lightStars } from '../../../ui/cells/stars';
import type { chooseRect } from '../../../ui/monsters/chooseRect';
import type { levupLayer } from '../../../ui/monsters/levupLayer';
import { getMMaxLv } from '../../../ui/monsters/monster-growth';
import type { lockButton } from '../../detail/lockButton';
import { showProgress } from '../show-progress';
import type { rightBoardTotem } from '../totem-board/rightBoardTotem';
import { MonsterHeader } from './MonsterHeader';
import type { rightBoardSkill } from './rightBoardSkill';
import type { rightBoardStarUp } from './rightBoardStarUp';
import type { rightRect } from './rightRect';
import type { sxLayer } from './sxLayer';

/** What a tab shows over the attributes. */
type Board = Component & { initData(pet: PetRecord, all: readonly PetRecord[]): void };

/** The older screen about a monster of the player. Whoever opens it tells it what the servers answer. */
export class DetailScene extends MonsterHeader {
  starNode!: Node;
  lvLabel!: Label;
  lvLimitLabel!: Label;
  lockBtn!: lockButton;
  chooseRect!: chooseRect;
  sxLayer!: sxLayer;
  levupLayer!: levupLayer;
  rightRect!: rightRect;
  rightBoardTotem!: rightBoardTotem;
  rightBoradSkill!: rightBoardSkill;
  rightBoardStarUp!: rightBoardStarUp;

  curPet: PetRecord | null = null;
  private _allList: readonly PetRecord[] = [];
  /** By tab; the first one has none. */
  private boardList: (Board | null)[] = [];

  override onLoad(): void {
    this.boardList = [null, this.rightBoardTotem, this.rightBoradSkill, this.rightBoardStarUp];
    this.rightRect.setCallBack((tab) => this.onClickType(tab));
    this.sxLayer.setCallBack((choice) => this.chooseRect.setSxData(choice));
  }

  /** Shows a monster; with a list also all the others beside it. */
  setData(pet: PetRecord, all?: readonly PetRecord[]): void {
    this._allList = all ?? this._allList;
    this.setInfo(pet);
    for (const board of this.boardList) if (board?.node.active) board.initData(pet, this._allList);
    if (all) this.chooseRect.setAllMonster(all, this);
  }

  /** Monsters have changed. */
  reflashDataFromLevelUp(all: readonly PetRecord[]): void {
    const { curPet: last, levupLayer: feeding } = this;
    // The one shown may have been eaten, while the player already looked at it.
    const pet = all.find(({ Id }) => Id === last?.Id) ?? all[0];
    if (!last || !pet) return;
    const gained = pet.Id === last.Id ? pet.CE - last.CE : 0;
    if (gained > 0) KovData.panelLoadFunc(this, 'prefabs/aniFightCap', 'playAnimation', 0, gained);
    this.setData(pet, all);
    if (!feeding.node.active) return;
    if (pet.Id === last.Id) feeding.initData(pet, all);
    else feeding.onClose();
  }

  reflashTotemList(totems: readonly TotemRecord[]): void {
    this.rightBoardTotem.initTotemAllList(totems);
  }

  onClickLvUp(): void {
    if (!this.curPet) return;
    this.levupLayer.node.active = true;
    this.levupLayer.initData(this.curPet, this._allList);
  }

  onClickSaiXuan(): void {
    this.sxLayer.node.active = true;
  }

  private onClickType(tab: number): void {
    for (const [index, board] of this.boardList.entries()) {
      if (!board) continue;
      board.node.active = index === tab;
      if (index === tab && this.curPet) board.initData(this.curPet, this._allList);
    }
    if (tab >= this.boardList.length) toast(this, '功能开发中，敬请期待');
  }

  private setInfo(pet: PetRecord): void {
    const row = tables.MonsterData[pet.MonsterId];
    if (!row) return;
    this.curPet = pet;
    this.showMonster(row, pet.CE, pet.AttackHeighType);
    const { MAttack, FAttack, Hp, FDef, MDef, AddValueList } = pet;
    const [hp = 0, fattack = 0, fdef = 0, mattack = 0, mdef = 0] = AddValueList;
    this.showStats(FAttack > 0, [
      withBonus(MAttack + FAttack, mattack + fattack),
      withBonus(Hp, hp),
      withBonus(FDef, fdef),
      withBonus(MDef, mdef),
    ]);
    this.lvLabel.text = `Lv.${pet.Level}`;
    this.lvLimitLabel.text = `${pet.Level}/${getMMaxLv()}`;
    showProgress(this.processBar, this.barLabel, pet.CurExp, tables.MonsterUpgradeData[pet.Level]?.exp ?? 0);
    lightStars(this.starNode, pet.Star);
    this.lockBtn.initData(pet);
  }
}

function withBonus(value: number, bonus: number): string {
  if (bonus <= 0) return String(value);
  return CommonData.replaceStr('{0}<color=green>+{1}</color>', value, Number(bonus.toFixed(2)));
}
