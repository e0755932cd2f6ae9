import { Component, type Node, type RichText } from '#engine';
import { phrase } from '../../texts/phrases';
import { judged, levelText } from './wording';

/** The level that the main city must have. Where it has not, a button leads there. */
export class buildingLimitItem extends Component {
  nameLabel!: RichText;
  yesNode!: Node;
  noNode!: Node;
  gotoNode!: Node;

  initData(level: number, isMet: boolean): void {
    this.nameLabel.text = `${phrase('Home_tribal_scene.zc')} ${levelText(judged(level, isMet))}`;
    this.yesNode.active = isMet;
    this.noNode.active = !isMet;
    this.gotoNode.active = !isMet;
  }
}
