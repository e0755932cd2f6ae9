/*
 * Fills the information box for one monster id and plays the sounds of opening and closing.
 * `initContent` does the work in one pass: it looks up the monster, shows its cell, texts and
 * heights, then the skills through `initSkill`, and last the ways to obtain it. Nothing is
 * remembered between calls, so another id can be shown by calling it again.
 */
import type { Label, Node, Prefab, RichText, Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { monsterItem, skillIdsOf } from '../../../core/tables/ids';
import { readSkillId } from '../../../core/tables/read-skill';
import { tables } from '../../../core/tables/tables';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { NewMItem } from '../../../ui/cells/NewMItem';
import { showPicture } from '../../../ui/cells/refill';
import { showItem } from '../../../ui/cells/show-item';
import type { barRect } from './barRect';

declare module '../../../core/panels' {
  interface Panels {
    monsterDeatilInfomationBox: monsterDeatilInfomationBox;
  }
}

/** Tells about a kind of monster. A touch beside the box closes it. */
export class monsterDeatilInfomationBox extends LayerCommon {
  /** Holds the cell. */
  header!: Node;
  /** The factory of the cells. */
  MEitem!: Prefab;
  nameLabel!: Label;
  contentLabel!: Label;
  flyBright!: barRect;
  attackBright!: barRect;
  skillIcons: Sprite[] = [];
  skillLabels: RichText[] = [];
  /** The names of the ways to obtain it, and all that belongs to them. */
  tjLayout: Label[] = [];
  gainInfoNode!: Node;

  override onEnable(): void {
    AudioMng.running.playopen();
  }

  initContent(monsterId: number, showGain = true): void {
    const row = tables.MonsterData[monsterId];
    // An unknown id closes the box before anything is filled, by way of `onClose`, so the cancel
    // sound is heard.
    if (!row) {
      this.onClose();
      return;
    }
    const cell = showItem(this.header, this.MEitem, { Id: monsterItem(monsterId, 0) }, true);
    cell.curNode.get<NewMItem>('NewMItem')?.hiddenInfo();
    this.nameLabel.text = CommonData.set_lg_func(row.NameId);
    this.contentLabel.text = CommonData.set_lg_func(row.DesId);
    // Mode 0 lights just the height at which it flies, mode 1 all heights up to its reach.
    this.flyBright.setState(0, row.flyheightype);
    this.attackBright.setState(1, row.attackheightype);
    const { Skill1Id, Skill2Id, Skill3Id } = skillIdsOf(row);
    for (const [slot, id] of [Skill1Id, Skill2Id, Skill3Id].entries()) this.initSkill(slot, id);
    // The item that goes with a monster has 800000 added to its id, so 10001 becomes 810001.
    // Without such an item the lookup runs with 0.
    const ways = CommonData.getWayLables(tables.PropsItemsData[800000 + monsterId]?.getWayId ?? 0);
    for (const [index, label] of this.tjLayout.entries()) {
      // With two ways, labels 0 and 1 show and the others are switched off; their text is cleared
      // too.
      label.node.active = index < ways.length;
      label.text = ways[index] ?? '';
    }
    // Hides the heading along with the names, whatever was filled in above.
    this.gainInfoNode.active = showGain;
  }

  override onClose(): void {
    AudioMng.running.playCancel();
    super.onClose();
  }

  private initSkill(slot: number, id: number): void {
    const label = this.skillLabels[slot]!;
    // An id of 0 means no skill. The parent is the whole row, so the icon goes with the label.
    label.node.parent!.active = id !== 0;
    showPicture(this.skillIcons[slot]!, readSkillId(id).icon);
    const row = tables.monsterNewSkillData[id];
    label.text = row ? CommonData.set_lg_func(row.SkillDesId) : '';
  }
}
