import { Component, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import type { UserItem } from '../../ui/cells/UserItem';
import { nameWithLegion, vipTitle } from '../../ui/information/player-texts';
import type { StoredMessage } from './CharUtility';

/** Between a name and a time. */
const GAP = ' '.repeat(6);

/** The ground of the words is so much larger than they are. */
const EDGE_X = 36;
const EDGE_Y = 22;

/** What a player has said, with his head beside it. A tap on another one's head asks who that is. */
export class ChatBubble extends Component {
  head!: UserItem;
  nickName!: Label;
  vipLv!: Label;
  lvLabel!: Label;
  /** The ground of the words. */
  chatText!: Node;
  msg!: Label;

  private speaker = 0;

  initData(message: StoredMessage): void {
    const { UserId, SenderName: Name, AbbName, Level, VipLv, HeadId, HeadPic, SendTime, Msg } = message;
    this.speaker = UserId;
    this.head.initData({ HeadId, HeadPic });
    this.head.set_finish_fun(() => this.onClickCallBack());
    this.head.show_Item_Btn(!message.isSelf);
    const name = nameWithLegion({ AbbName, Name });
    const time = CommonData.getTimeDataToFormat(SendTime, 'MM/dd hh:mm:ss');
    this.nickName.text = message.isSelf ? time + GAP + name : name + GAP + time;
    this.vipLv.text = vipTitle(VipLv);
    this.lvLabel.text = `Lv${Level}`;
    this.msg.text = Msg;
    this.chatText.resize(this.msg.node.width + EDGE_X, this.msg.node.height + EDGE_Y);
  }

  onClickCallBack(): void {
    Scut.sendFrom(this, { ActionId: 2076, Id: this.speaker });
  }
}
