import { Component, type Label, type Node, type Prefab, type RichText, type TextKey } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Patience } from '../../core/common/Patience';
import type { GoodsEntry } from '../../core/records';
import { readList, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { showGift } from '../goods';
import { type ContestReply, GiftState } from '../records';
import type { welfareLayer } from '../welfareLayer';
import { type Bracket, openServerItem } from './openServerItem';

/** The leaderboards, by their types from 1 on: one a day. */
const boards: readonly TextKey[] = [
  ['冒险榜', '冒險榜', 'Adventure'],
  ['总战力榜', '總戰力榜', 'Total power'],
  ['主城战力榜', '主城戰力榜', 'Main city power'],
  ['研究中心战力榜', '研究中心戰力榜', 'Research power'],
  ['鲜花榜', '鮮花榜', 'Flowers'],
];

const LAST_RANK = 20;

/** The contest of a new server: every day another leaderboard. */
export class openServerLayer extends Component {
  sceneLayer!: welfareLayer;
  label1!: Label;
  rankLabel!: Label;
  /** Who is first; hidden while nobody is. */
  first!: Node;
  head!: Node;
  nickname!: Label;
  LevelLabel!: Label;
  goodsItem!: Node;
  scrollView!: infScrollView<Bracket>;
  richText!: RichText;
  goodsItem2!: Node;
  btn!: Node;
  ylqLabel!: Node;
  time!: Label;
  newItems!: Prefab;

  private contest: ContestReply | null = null;
  private readonly patience = new Patience();

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, _index, bracket) => row.need(openServerItem).initData(bracket));
    this.every(1, this.count);
  }

  initData(contest: ContestReply): void {
    this.contest = contest;
    const { Rank, State, Rank1 } = contest;
    this.rankLabel.text = Rank > LAST_RANK ? phrase(['未上榜', '未上榜', 'Not ranked']) : Rank;
    this.btn.active = State === GiftState.claimable;
    this.ylqLabel.active = State === GiftState.claimed;
    this.showFirst(Rank1);
    this.showPrizes(contest);
    this.showTime();
    this.sceneLayer.updataSelectLayerRed(State === GiftState.claimable);
  }

  onClickBtn(): void {
    if (this.contest) this.sceneLayer.claim(1, this.contest.Id);
  }

  private showFirst(player: ContestReply['Rank1']): void {
    this.first.active = Boolean(player);
    if (!player) return;
    const { NickName, Level, HeadId, HeadPic } = player;
    this.head.destroyChildren();
    this.head.add(this.newItems.template.need(CharacterFactoryItem).createUserHeard({ HeadId, HeadPic }, 2));
    this.LevelLabel.text = `Lv.${Level}`;
    this.nickname.text = NickName;
  }

  private showPrizes({ Id, State }: ContestReply): void {
    const row = tables.rankActData[Id];
    this.scrollView.initItems(
      row
        ? [
            { goods: readList<GoodsEntry>(row.rank25), rank: '2-5' },
            { goods: readList<GoodsEntry>(row.rank610), rank: '6-10' },
            { goods: readList<GoodsEntry>(row.rank1120), rank: '11-20' },
          ]
        : [],
    );
    if (!row) return;
    showGift(this.goodsItem, this.newItems, readList(row.rank1));
    showGift(this.goodsItem2, this.newItems, readList(row.goods), State === GiftState.claimed);
    this.richText.text = CommonData.replaceStr(CommonData.set_lg_func(row.desid), row.value);
    const none: TextKey = ['无', '無', 'none'];
    this.label1.text = CommonData.replaceStr(
      phrase(['今日榜单:{0}\r\n明日榜单:{1}', '今日榜單:{0}\r\n明日榜單:{1}', 'Today: {0}\r\nTomorrow: {1}']),
      ...[row.type, row.type + 1].map((type) => phrase(boards[type - 1] ?? none)),
    );
  }

  private count(): void {
    this.showTime();
    const end = this.contest?.EndTimeStamp;
    // The next day has another leaderboard.
    if (end && this.patience.isOver(end + 1)) this.sceneLayer.refresh(1, false);
  }

  private showTime(): void {
    const end = this.contest?.EndTimeStamp;
    if (end) this.time.text = CommonData.getNewTime1(end);
  }
}
