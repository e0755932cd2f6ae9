import { Component, type Label, type Node, type ProgressBar, type Spine, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { showOnCard } from '../../ui/cells/card-figure';
import { showPicture } from '../../ui/cells/refill';
import { lightStars } from '../../ui/cells/stars';
import type { levupLayer } from '../../ui/monsters/levupLayer';
import type { PreviewRecord } from '../records';
import type { monsterSkillBtn } from '../skills/monsterSkillBtn';
import type { lockButton } from './lockButton';

/** How much larger a monster is here than on the cards of lists. */
const LARGER = 0.13;

/** The portrait of a monster: one of the player's, or one as it may be one day. */
export class monstetImg extends Component {
  bone!: Spine;
  BgImg!: Sprite;
  monsterName!: Label;
  /** Pictures of what it does in a team, and of how high it moves. */
  actType!: Sprite;
  monsterType!: Sprite;
  starList!: Node;
  battleLabel!: Label;
  /** The way to the next level, with the level on it. For fragments it tells how many there are. */
  progressBar!: ProgressBar;
  progressLabel!: Label;
  skills: monsterSkillBtn[] = [];

  // Only for the player's own monsters

  lockBtn: lockButton | null = null;
  /** The popup in which the monster eats others. */
  levup: levupLayer | null = null;

  // Only for others

  levelLabel: Label | null = null;
  /** Shows in place of the bar when the player has such a monster. */
  haveLabel: Node | null = null;

  private shown!: PetRecord | PreviewRecord;
  private all: readonly PetRecord[] = [];
  /** The height at which the skeleton stands in the layout. */
  private floor: number | null = null;

  initData(pet: PetRecord | PreviewRecord, all: readonly PetRecord[] = []): void {
    this.shown = pet;
    this.all = all;
    this.showMonster(pet);
    lightStars(this.starList, pet.Star);
    this.battleLabel.text = CommonData.toThousands(pet.CE);
    if (this.levelLabel) this.levelLabel.text = `Lv.${pet.Level}`;
    if ('chipCount' in pet) this.showFragments(pet);
    else this.showProgress(pet);
    for (const [slot, id] of [pet.Skill1Id, pet.Skill2Id, pet.Skill3Id].entries()) {
      const button = this.skills[slot]!;
      button.node.active = id !== 0;
      if (id !== 0) button.initData(id);
    }
  }

  /** Shows the same monster as it is now. */
  updateLayer(pet: PetRecord, all: readonly PetRecord[]): void {
    this.upCE(pet.CE);
    this.initData(pet, all);
    if (this.levup?.node.active) this.levup.initData(pet, all);
  }

  /** Tells how much stronger the monster has become, if it has. */
  upCE(power: number): void {
    const gained = power - this.shown.CE;
    if (gained <= 0) return;
    KovData.panelLoadFunc(this, 'prefabs/aniFightCap', 'playAnimation', 0, gained);
    this.shown.CE = power;
  }

  /** Hears which skill the player has tapped: its id and its place, from 0. */
  setFunc(onSkill: (skillId: number, slot: number) => void): void {
    for (const [slot, button] of this.skills.entries()) button.set_finish_fun((id) => onSkill(id, slot));
  }

  /** Lets the monster eat others to gain levels. */
  onBtnClick(): void {
    if (!this.levup || 'chipCount' in this.shown) return;
    this.levup.node.active = true;
    this.levup.initData(this.shown, this.all);
  }

  private showMonster({ MonsterId }: PetRecord | PreviewRecord): void {
    const row = tables.MonsterData[MonsterId];
    this.monsterName.text = row ? CommonData.set_lg_func(row.NameId) : '';
    showPicture(this.BgImg, row && `monsterFrame/MFBG_${row.pro}`);
    showPicture(this.actType, row && `monsterFrame/MFPOS_${row.pos}`);
    showPicture(this.monsterType, row && `monsterFrame/MFFH_${row.flyheightype}`);
    this.floor ??= this.bone.node.y;
    showOnCard(this.bone, MonsterId, this.floor, LARGER);
  }

  private showProgress(pet: PetRecord): void {
    const need = tables.MonsterUpgradeData[pet.Level]?.exp ?? 0;
    this.progressBar.progress = need > 0 ? pet.CurExp / need : 1;
    this.progressLabel.text = `Lv.${pet.Level}`;
    this.lockBtn?.initData(pet);
  }

  private showFragments({ chipCount, chipTotal, haveItem }: PreviewRecord): void {
    const areShown = chipCount !== -1 || chipTotal !== -1;
    this.progressBar.node.active = areShown;
    this.progressBar.progress = chipCount / chipTotal;
    this.progressLabel.text = `${chipCount}/${chipTotal}`;
    if (this.haveLabel) this.haveLabel.active = !areShown && haveItem > 0;
  }
}
