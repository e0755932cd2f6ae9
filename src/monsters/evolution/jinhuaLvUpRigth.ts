import { Component, type Label, type ProgressBar, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { DnaNode } from '../../core/records';
import { phrase } from '../../texts/phrases';
import type { DnaRow } from '../tables';
import type { DnaGain } from './DnaGain';
import { levelWith, valuesOf } from './dna';

/** The names of the monsters' roles, by `MonsterRow.pos`. */
const roles = ['PetScene.fy', 'PetScene.sc', 'PetScene.fz'] as const;

/** Tells about a big node, and what the food would make of it. */
export class jinhuaLvUpRigth extends Component {
  gain!: DnaGain;
  skillProgerss!: ProgressBar;
  expLabel!: Label;
  /** Whom the node eats. */
  infoLabel!: RichText;

  updataLayer(node: DnaNode, row: DnaRow, role: number): void {
    const { rest, need } = levelWith(row, node.EvolveExp);
    const { isLast } = valuesOf(row, node.EvolveLv);
    this.gain.initData(node);
    this.skillProgerss.progress = isLast ? 1 : rest / need;
    this.expLabel.text = isLast ? phrase('AutoTrans.3002019') : `${rest}/${need}`;
    const text = phrase([
      '只能选择<color=#00ff00>{0}</color>的怪兽进行吞噬',
      '只能選擇<color=#00ff00>{0}</color>的怪獸進行吞噬',
      'Only monsters of this role can be devoured: <color=#00ff00>{0}</color>',
    ]);
    this.infoLabel.text = CommonData.replaceStr(text, phrase(roles[role] ?? 'PetScene.qbu'));
  }
}
