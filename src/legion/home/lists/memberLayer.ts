import type { Label, Node, Spine, Toggle } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import { type GPItem, Role } from '../../records';
import type { btBtnLayer } from './btBtnLayer';
import type { btmTableViewCell } from './btmTableViewCell';
import { joinLayer } from './joinLayer';

/** The orders that the tabs stand for. */
const ORDERS: readonly ((a: GPItem, b: GPItem) => number)[] = [
  (a, b) => b.CE - a.CE,
  (a, b) => placeOf(a) - placeOf(b),
  (a, b) => b.Level - a.Level,
];

function placeOf({ Role }: GPItem): number {
  return CommonData.getRoleIndex(Role) ?? Number.POSITIVE_INFINITY;
}

/** The members of the legion, in place of its main panel, with the leader beside them. */
export class memberLayer extends joinLayer<GPItem> {
  lvLabel!: Label;
  nameLabel!: Label;
  ceLabel!: Label;
  /** The leader's figure. */
  figure!: Spine;
  btBtnLayer!: btBtnLayer;
  noMemberNode!: Node;

  /** That of the player. */
  _role = 0;
  /** The leader. */
  btzData: GPItem | undefined;
  /** The chosen tab. */
  _sortIndex = 0;
  /** The row that was tapped. */
  private _curSelItem: btmTableViewCell | undefined;

  /** This is no popup: touches go where they went before. */
  override onLoad(): void {}

  override onDisable(): void {
    this.btBtnLayer.onClose();
  }

  /** `role` is the player's own. */
  initData(members: readonly GPItem[], role: number): void {
    this.btBtnLayer.follow(members, role);
    this._role = role;
    const leader = members.find((member) => member.Role === Role.leader);
    if (leader) this.showLeader(leader);
    const others = members.filter((member) => member.Role !== Role.leader);
    this.noMemberNode.active = others.length === 0;
    this.setAllMonster(others);
  }

  onClickToggle(_tab: Toggle, index: string): void {
    AudioMng.running.playButton();
    this._sortIndex = Number(index);
    this.setAllMonster(this.currentArray);
  }

  onClickItem(row: btmTableViewCell): void {
    row.setSelect(true);
    this._curSelItem = row;
    this.btBtnLayer.node.active = true;
    this.btBtnLayer.initData(row.data, this._role);
  }

  /** The leader was tapped. */
  onClickHuiZhang(): void {
    if (!this.btzData) return;
    AudioMng.running.playButton();
    this.btBtnLayer.node.active = true;
    this.btBtnLayer.initData2(this.btzData, this._role);
  }

  unSelectItem(): void {
    this._curSelItem?.setSelect(false);
    this._curSelItem = undefined;
  }

  protected override getAllList(members: readonly GPItem[]): readonly GPItem[] {
    return members.toSorted(ORDERS[this._sortIndex]);
  }

  private showLeader(leader: GPItem): void {
    this.btzData = leader;
    this.lvLabel.text = `Lv.${leader.Level}`;
    this.nameLabel.text = leader.Name;
    this.ceLabel.text = CommonData.toThousands(leader.CE);
    KovData._set_player_model(leader, this.figure);
    this.figure.node.y = leader.Sxe === 1 ? -150 : -160;
  }
}
