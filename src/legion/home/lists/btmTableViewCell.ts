import type { Label, Node, RichText, Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { showHead } from '../../../ui/cells/refill';
import { isOnline, lastSeen } from '../../../ui/information/player-texts';
import type { GPItem } from '../../records';
import type { memberLayer } from './memberLayer';
import { RankedRow } from './RankedRow';
import { roleName } from './roles';

const AWAY = '#bec1c2';

/** A member in the list. Who is not in the game shows in grey. */
export class btmTableViewCell extends RankedRow<GPItem> {
  bg!: Sprite;
  /** Of the first three, and of all others. */
  bgFrames: readonly string[] = [];
  header!: Sprite;
  headerBound!: Sprite;
  nameLabel!: Label;
  ceLabel!: Label;
  posLabel!: Label;
  lvLabel!: Label;
  /** When he was last seen. */
  stateLabel!: RichText;
  /** Shows on the one who was tapped. */
  selectNode!: Node;
  sceneNode!: memberLayer;

  override initData(member: GPItem): void {
    this.bg.image = this.bgFrames[this.itemID] ?? this.bgFrames.at(-1)!;
    showHead(this.header, member);
    this.nameLabel.text = member.Name;
    this.ceLabel.text = CommonData.toThousands(member.CE);
    this.lvLabel.text = member.Level;
    this.posLabel.text = roleName(member.Role);
    this.stateLabel.text = lastSeen(member.EndAccessTime, '#61f2ff');
    this.showPresence(isOnline(member.EndAccessTime));
  }

  onClick(): void {
    AudioMng.running.playButton();
    this.sceneNode.onClickItem(this);
  }

  setSelect(on: boolean): void {
    this.selectNode.active = on;
  }

  private showPresence(isHere: boolean): void {
    for (const sprite of [this.bg, this.header, this.headerBound]) sprite.grey = !isHere;
    this.nameLabel.color = isHere ? '#ffc13d' : AWAY;
    for (const label of [this.ceLabel, this.posLabel, this.lvLabel]) label.color = isHere ? '#c2f2fb' : AWAY;
  }
}
