import { Component, type Node, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import { judged } from './judged';

/** The level that the main city must have. Where it has not, a button leads there. */
export class buildingLimitItem extends Component {
  nameLabel!: RichText;
  yesNode!: Node;
  noNode!: Node;
  gotoNode!: Node;

  initData(level: number, isMet: boolean): void {
    const condition = phrase(['主城 {0}级', '主城 {0}級', 'Main city Lv.{0}']);
    this.nameLabel.text = CommonData.replaceStr(condition, judged(level, isMet));
    this.yesNode.active = isMet;
    this.noNode.active = !isMet;
    this.gotoNode.active = !isMet;
  }
}
