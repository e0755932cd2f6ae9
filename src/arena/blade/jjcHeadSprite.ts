import { type Button, Component, type Label, type Node, type Prefab, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { phrase } from '../../texts/phrases';
import { showUser } from '../../ui/cells/show-item';
import type { BladeRival } from './records';
import { placeText } from './UserSculpture';

/** For so many seconds a rival cannot be chosen again. */
const LOCK = 3;

/** A rival near the player's place: whoever stands behind is swept, whoever stands ahead is challenged. */
export class jjcHeadSprite extends Component {
  nameLabel!: Label;
  CENum!: Label;
  HeadNode!: Node;
  /** The factory of the cells. */
  Item!: Prefab;
  rangNum!: RichText;
  btnName!: Label;
  beat!: Button;

  private rival!: BladeRival;
  private react: ((rival: BladeRival) => void) | null = null;

  /** A player without a place has everybody ahead of him. */
  initData(rival: BladeRival, ownRank = 0): void {
    this.rival = rival;
    showUser(this.HeadNode, this.Item, rival, 2).set_finish_fun(() => this.onClickInfo());
    this.nameLabel.text = rival.Name;
    this.CENum.text = CommonData.toThousands(rival.CE);
    this.rangNum.text = placeText(rival.Rank);
    this.btnName.text = isBehind(rival, ownRank)
      ? phrase(['扫荡', '掃蕩', 'Sweep'])
      : phrase(['挑战', '挑戰', 'Fight']);
  }

  getData(): BladeRival {
    return this.rival;
  }

  /** What the button does. */
  setCallBack(react: (rival: BladeRival) => void): void {
    this.react = react;
  }

  onClickBack(): void {
    if (!this.react) return;
    this.beat.interactable = false;
    this.after(LOCK, this.unlock);
    this.react(this.rival);
  }

  onClickInfo(): void {
    // The cards may be made anew meanwhile.
    Scut.sendFrom(this.node.parent!, { ActionId: 2076, Id: this.rival.UserId, Type: 1 });
  }

  private unlock(): void {
    this.beat.interactable = true;
  }
}

export function isBehind({ Rank }: BladeRival, ownRank: number): boolean {
  return ownRank >= 1 && ownRank < Rank;
}
