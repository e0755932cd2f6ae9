import type { Label, Node, Prefab, ProgressBar, RichText, Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { phrase } from '../../../texts/phrases';
import { showItem } from '../../../ui/cells/show-item';
import type { UserItem } from '../../../ui/cells/UserItem';
import { tellAbout } from '../../../ui/information/tell-about';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { WishRecord } from './records';
import type { supplicationList } from './supplicationList';

/** What the player can do about a wish: give, nothing because he has none, nothing more, nothing for his own. */
const State = { give: 0, lacks: 1, given: 2, own: 3 } as const;

/** What somebody wishes for. */
export class supplicationItem extends BoxRow<WishRecord> {
  headerSp!: UserItem;
  nameLabel!: Label;
  /** The player has given such fragments lately. */
  weekLabel!: Node;
  /** Holds the fragments. */
  popNode!: Node;
  getgood!: Prefab;
  richText!: RichText;
  progressBar!: ProgressBar;
  progressLabel!: Label;
  /** One for each state. */
  showBtnOrLabel: Node[] = [];
  /** For others' wishes, and for the player's own. */
  bgSpriteFrame: string[] = [];
  bg!: Sprite;
  list!: supplicationList;

  override initData({ Id, Name, HeadId, HeadPic, WishItem: [wish] }: WishRecord): void {
    if (!wish) return;
    const { DebrisId, OwnerNum, IsGive, IsHave, CurGive, CurNum, NeedNum } = wish;
    const isOwn = Id === CommonData.getPlayerInfo()?.UserId;
    const state = isOwn ? State.own : !IsHave ? State.lacks : CurGive ? State.given : State.give;
    this.headerSp.initData({ HeadId, HeadPic });
    this.nameLabel.text = Name;
    this.richText.text = `${phrase('GoodFirends.ts8')}${OwnerNum}</c>`;
    this.weekLabel.active = IsGive;
    this.bg.image = this.bgSpriteFrame[isOwn ? 1 : 0] ?? '';
    showItem(this.popNode, this.getgood, { Id: DebrisId }).set_finish_fun((id) => tellAbout(this, id));
    for (const [index, node] of this.showBtnOrLabel.entries()) node.active = index === state;
    this.progressLabel.text = `${CurNum}/${NeedNum}`;
    this.progressBar.progress = NeedNum > 0 ? CurNum / NeedNum : 0;
  }

  sendFriendSuiP(): void {
    this.list.give(this.data);
  }
}
