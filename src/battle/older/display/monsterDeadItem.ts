import { Component, type DragonBones, type Sprite } from '#engine';
import { tables } from '../../../core/tables/tables';
import { showPicture } from '../../../ui/cells/refill';

/** Marks one of a side who has fallen. */
export class monsterDeadItem extends Component {
  sp!: Sprite;
  dragon!: DragonBones;
  board!: Sprite;
  /** By how precious the monster is. */
  frames: string[] = [];

  initData(monster: number, isAttack: boolean): void {
    const row = tables.MonsterData[monster];
    this.sp.node.scaleX = isAttack ? 1 : -1;
    this.sp.grey = true;
    showPicture(this.sp, row && `head/monster_head${row.boneid}`);
    this.board.image = this.frames[row?.pro ?? 0] ?? '';
    this.dragon.play('guaiwusiwangbiaoxian');
  }
}
