import { Component, type Label, type Node, type Spine, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { skillItemForNewPet } from '../monsters/skillItemForNewPet';
import { showOnCard } from './card-figure';
import { showPicture } from './refill';
import { lightStars } from './stars';

type Shown = Pick<PetRecord, 'MonsterId' | 'Star' | 'Level' | 'CE' | 'Skill1Id' | 'Skill2Id' | 'Skill3Id'>;

/** How much larger a monster is here than on the cards of lists. */
const LARGER = 0.13;

/** The card of one monster with its skills. */
export class monsterCard extends Component {
  bone!: Spine;
  monsterBgSp!: Sprite;
  monsterPosSp!: Sprite;
  monsterFlyTypeSp!: Sprite;
  monsterNameLabel!: Label;
  monsterFightLabel!: Label;
  starContent!: Node;
  levelLabel!: Label;
  /** Holds the icons of the three skills. */
  skillContent!: Node;

  /** The height at which the skeleton stands in the layout. */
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
    this.floor ??= this.bone.node.y;
    showOnCard(this.bone, pet.MonsterId, this.floor, LARGER);
    this.showSkills([pet.Skill1Id, pet.Skill2Id, pet.Skill3Id]);
  }

  private showSkills(ids: number[]): void {
    for (const [index, id] of ids.entries()) {
      const icon = this.skillContent.children[index]!;
      icon.active = id !== 0;
      if (id) icon.need(skillItemForNewPet).setIdAndLevel(id);
    }
  }
}
