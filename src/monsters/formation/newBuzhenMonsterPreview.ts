import type { Node } from '#engine';
import type { monsterCard } from '../../ui/cells/monsterCard';
import type { StatSheet } from '../records';
import { SpringBox } from '../SpringBox';
import { activeBonuses } from '../totems/set-bonus';
import type { skillInfoItem } from '../totems/skillInfoItem';
import type { newBuzhenMonsterPreviewAttrItem } from './newBuzhenMonsterPreviewAttrItem';

/** Tells about a monster that stands on the board: its card, its strength, its reach and what its totems add. */
export class newBuzhenMonsterPreview extends SpringBox {
  monCard!: monsterCard;
  attrList: newBuzhenMonsterPreviewAttrItem[] = [];
  /** The heights that it can attack, the ground first. */
  attkRangeList: Node[] = [];
  suitList: skillInfoItem[] = [];
  /** Shows when its totems add nothing. */
  noneSuitLabelNode!: Node;

  initData(sheet: StatSheet): void {
    this.open();
    this.monCard.initData(sheet);
    for (const line of this.attrList) line.initData(sheet);
    for (const [height, mark] of this.attkRangeList.entries()) mark.active = sheet.AttackHeighType >= height;
    const bonuses = activeBonuses(sheet.TotenList);
    for (const [index, icon] of this.suitList.entries()) {
      const bonus = bonuses[index];
      icon.node.active = Boolean(bonus);
      if (bonus) icon.initData(null, bonus);
    }
    this.noneSuitLabelNode.active = bonuses.length === 0;
  }
}
