import { Component, type Label, type Node, Spine, type Sprite } from '#engine';
import { CommonData } from '../core/CommonData';
import { KovData } from '../core/KovData';
import type { PetRecord } from '../core/records';
import { readList, tables } from '../core/tables/tables';
import { showPicture } from './refill';
import { skillItemForNewPet } from './skillItemForNewPet';
import { lightStars } from './stars';

type Shown = Pick<PetRecord, 'MonsterId' | 'Star' | 'Level' | 'CE' | 'Skill1Id' | 'Skill2Id' | 'Skill3Id'>;

/** The card of one monster with its skills. */
export class monsterCard extends Component {
  /** Holds the skeleton; where it stands in the layout is the floor. */
  monsterDbNode!: Node;
  monsterBgSp!: Sprite;
  monsterPosSp!: Sprite;
  monsterFlyTypeSp!: Sprite;
  monsterNameLabel!: Label;
  monsterFightLabel!: Label;
  starContent!: Node;
  levelLabel!: Label;
  /** Holds the icons of the three skills. */
  skillContent!: Node;

  private floor: number | null = null;

  setStar(count: number): void {
    lightStars(this.starContent, count);
  }

  initData(pet: Shown): void {
    this.node.active = true;
    const row = tables.MonsterData[pet.MonsterId];
    this.monsterNameLabel.text = row ? CommonData.set_lg_func(row.NameId) : '';
    showPicture(this.monsterBgSp, row && `monsterFrame/MFBG_${row.pro}`);
    showPicture(this.monsterPosSp, row && `monsterFrame/MFPOS_${row.pos}`);
    showPicture(this.monsterFlyTypeSp, row && `monsterFrame/MFFH_${row.flyheightype}`);
    this.monsterFightLabel.text = pet.CE;
    this.levelLabel.text = `LV.${pet.Level}`;
    this.setStar(pet.Star);
    this.showSkeleton(pet.MonsterId);
    this.showSkills([pet.Skill1Id, pet.Skill2Id, pet.Skill3Id]);
  }

  private showSkeleton(id: number): void {
    const row = tables.MonsterData[id];
    const { monsterDbNode: node } = this;
    this.floor ??= node.y;
    const [x = 0, y = 0] = readList<number>(row?.cardPos);
    node.moveTo(x, this.floor + y);
    node.scale = (row?.cardScale ?? 1) + 0.13;
    KovData._set_loader_monsterSpine(node.need(Spine), id, 'wait', true);
  }

  private showSkills(ids: number[]): void {
    for (const [index, id] of ids.entries()) {
      const icon = this.skillContent.children[index]!;
      icon.active = id !== 0;
      if (id) icon.need(skillItemForNewPet).setIdAndLevel(id);
    }
  }
}
