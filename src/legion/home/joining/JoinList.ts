import type { EditBox, Label, Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { GroupItem, LegionList, LegionReply } from '../../records';
import { joinLayer } from '../lists/joinLayer';

/** The legions that a player can join. */
export class JoinList extends joinLayer<GroupItem> {
  applyCountLabel!: Label;
  textEdit!: EditBox;
  /** What shows over the full list, and over what a search has found. */
  btnList: Node[] = [];
  nothing!: Node;

  /** The full list, also while only a part of it shows. */
  private _dataList: readonly GroupItem[] = [];
  /** After a tap the same button takes back what that has done. */
  private readonly applying = new OneAtATime(DOUBLE_TAP);
  private showDetails: (legion: LegionReply) => void = () => {};
  /** The player waits for what a search finds, or looks at it. */
  private isSearching = false;

  /** It is no popup. */
  override onLoad(): void {}

  setDetailsFunc(show: (legion: LegionReply) => void): void {
    this.showDetails = show;
  }

  initData(reply: LegionList, isSearch: boolean, staysInPlace: boolean): void {
    if (isSearch && !this.isSearching) return;
    if (!isSearch) this._dataList = reply.GroupItem;
    this.showCount(reply);
    this.showMode(isSearch);
    this.setAllMonster(reply.GroupItem, staysInPlace);
  }

  /** The first legion of the reply is the one that the player has just applied to, or no longer wants to join. */
  reflashData2(reply: LegionList): void {
    const [changed] = reply.GroupItem;
    this.showCount(reply);
    if (changed) {
      const place = this._dataList.findIndex(({ GroupId }) => GroupId === changed.GroupId);
      // A search also finds legions that the list lacks.
      this._dataList = place < 0 ? [changed, ...this._dataList] : this._dataList.with(place, changed);
    }
    this.setAllMonster(this._dataList, true);
  }

  onClickSearch(): void {
    const GroupIdName = Scut.Utils.encodeUtf8(this.textEdit.text);
    if (GroupIdName === '') toast(this, phrase('associationScene.qsrbtmc'));
    else {
      this.isSearching = true;
      Scut.send({ ActionId: 2104, GroupIdName });
    }
  }

  onCanCleSearch(): void {
    this.isSearching = false;
    this.showMode(false);
    this.setAllMonster(this._dataList);
  }

  /** Joins a legion or applies there, as the server decides. */
  join(GroupId: number): void {
    this.applying.run(() => Scut.send({ ActionId: 2105, GroupId }));
  }

  withdraw(GroupId: number): void {
    this.applying.run(() => Scut.send({ ActionId: 2109, GroupId }));
  }

  onClickBtxq(GroupId: number): void {
    Scut.send({ ActionId: 2106, GroupId }, (legion) => {
      CommonData.setPlayerInfo(legion.Player);
      if (this.running) this.showDetails(legion);
    });
  }

  override setAllMonster(list: readonly GroupItem[], staysInPlace = false): void {
    super.setAllMonster(list, staysInPlace);
    this.nothing.active = list.length === 0;
  }

  private showCount({ ApplyNum, ApplyMax }: LegionList): void {
    const format = phrase(['最多可申请({0}/{1})', '最多可申請({0}/{1})', 'Applications ({0}/{1})']);
    this.applyCountLabel.text = CommonData.replaceStr(format, ApplyNum, ApplyMax);
  }

  private showMode(isSearch: boolean): void {
    const [whole, found] = this.btnList;
    whole!.active = !isSearch;
    found!.active = isSearch;
  }
}
