import { Component, type Label, type Node, type RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { FriendCandidate } from '../../../core/records';
import { lastSeen } from '../../../ui/information/player-texts';
import type { PersonCard } from '../PersonCard';
import type { friendAddLayer } from './friendAddLayer';

/** Somebody who may become a friend. */
export class friendAddItem extends Component {
  person!: PersonCard;
  labellv!: Label;
  labelCE!: Label;
  labelOl!: RichText;
  /** Accept and refuse. */
  btn1_1!: Node;
  btn1_2!: Node;
  btn2_1!: Node;
  /** In place of the button once he was asked. */
  BtnLabel!: Node;
  layer!: friendAddLayer;

  private candidate!: FriendCandidate;

  initData(candidate: FriendCandidate, hasAsked: boolean): void {
    this.candidate = candidate;
    this.person.initData(candidate);
    this.labellv.text = `LV.${candidate.Level}`;
    this.labelCE.text = CommonData.toThousands(candidate.RivalCE);
    this.labelOl.text = lastSeen(candidate.EndAccessTime);
    this.btn1_1.active = this.btn1_2.active = hasAsked;
    this.btn2_1.active = !hasAsked && !candidate.IsApply;
    this.BtnLabel.active = !hasAsked && candidate.IsApply;
  }

  onClickPass(): void {
    this.layer.answer([this.candidate], true);
  }

  onClickMiss(): void {
    this.layer.answer([this.candidate], false);
  }

  onClickAdd(): void {
    this.layer.add([this.candidate]);
  }
}
