import type { Label, Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { ask } from '../../../core/ask';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { headerSp } from '../../../ui/cells/headerSp';
import { type GPItem, Role } from '../../records';
import type { btMenuLayer } from '../main/btMenuLayer';
import { type MemberAction, memberActions } from './member-actions';
import type { memberLayer } from './memberLayer';
import { roleName } from './roles';

/** Who a member is, and what the player may do with him. */
export class btBtnLayer extends LayerCommon {
  header!: headerSp;
  nameLabel!: Label;
  posLabel!: Label;
  lvLabel!: Label;
  ceLabel!: Label;
  managerBtn!: Node;
  menuLayer!: btMenuLayer<MemberAction>;
  memberLayer!: memberLayer;

  private _data!: GPItem;
  private actions: readonly MemberAction[] = [];
  private readonly requests = new OneAtATime();

  /** For a row of the list. Ordinary members can only replace the leader, whom the list does not show. */
  initData(member: GPItem, role: number): void {
    this.initData2(member, role);
    if (role === Role.member) this.managerBtn.active = false;
  }

  /** For the leader. */
  initData2(member: GPItem, role: number): void {
    this._data = member;
    this.actions = memberActions(role, member.Role);
    this.header.initPhoto(member);
    this.nameLabel.text = member.Name;
    this.posLabel.text = roleName(member.Role);
    this.lvLabel.text = member.Level;
    this.ceLabel.text = CommonData.toThousands(member.CE);
    this.managerBtn.active = this.actions.length > 0;
  }

  /** The list has come anew. A late reply can have changed the rank that the menu is for, and a tap would go too far. */
  follow(members: readonly GPItem[], role: number): void {
    if (!this.node.active) return;
    const member = members.find(({ UserId }) => UserId === this._data.UserId);
    if (member?.Role !== this._data.Role || role !== this.memberLayer._role) this.onClose();
  }

  override onDisable(): void {
    this.menuLayer.onClose();
    this.memberLayer.unSelectItem();
  }

  onClickMenu(): void {
    AudioMng.running.playButton();
    this.menuLayer.node.active = true;
    this.menuLayer.initData(this.actions, this);
  }

  onClickMenuItem(action: MemberAction): void {
    const { UserId, Name } = this._data;
    if (action.question)
      ask(this, CommonData.replaceStr(action.question, Name), () => this.act(UserId, action));
    else this.act(UserId, action);
  }

  private act(member: number, { type }: MemberAction): void {
    this.requests.run(() => Scut.send({ ActionId: 2110, Id: member, Type: type }));
    this.onClose();
  }
}
