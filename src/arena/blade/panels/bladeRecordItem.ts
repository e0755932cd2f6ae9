import { Component, Label, type Node, type Prefab } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { showUser } from '../../../ui/cells/show-item';
import type { BladeRecordRow } from '../records';

const WON = 1;

/** A battle that the player has won or lost, and how it has moved him. */
export class bladeRecordItem extends Component {
  winSp!: Label;
  head!: Node;
  headItem!: Prefab;
  nameLabel!: Label;
  CELabel!: Label;
  /** Each has a "label" for how many places. */
  upNode!: Node;
  downNode!: Node;
  /** Says that the place has stayed the same. */
  pinNode!: Node;

  initData({ Result, Rank, Name, CE, HeadId, HeadPic, Level }: BladeRecordRow): void {
    const isWon = Result === WON;
    this.winSp.text = phrase(isWon ? ['胜', '勝', 'Won'] : ['败', '敗', 'Lost']);
    this.winSp.color = isWon ? '#ffc200' : '#ffffff';
    this.winSp.outlineColor = isWon ? '#c6713b' : '#8f8f8f';
    showUser(this.head, this.headItem, { HeadId, HeadPic, Level }).scale = 0.9;
    this.nameLabel.text = Name;
    this.CELabel.text = CommonData.toThousands(CE);
    this.upNode.active = isWon && Rank !== 0;
    this.downNode.active = !isWon && Rank !== 0;
    this.pinNode.active = Rank === 0;
    for (const node of [this.upNode, this.downNode]) node.at('label').need(Label).text = Math.abs(Rank);
  }
}
