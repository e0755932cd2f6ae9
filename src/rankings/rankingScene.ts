import {
  Clips,
  Component,
  type Label,
  type Node,
  type Prefab,
  type Spine,
  scenes,
  type Toggle,
} from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { Latest } from '../core/common/Latest';
import { OneAtATime } from '../core/common/OneAtATime';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import type { RivalRecord } from '../core/records';
import { toast } from '../core/toast';
import { askForFriendship } from '../social/friends/ask-for-friendship';
import { phrase } from '../texts/phrases';
import type { infScrollView } from '../ui/lists/infScrollView';
import { headBarTemplate1 } from '../ui/UIControls/headBarTemplate1';
import { levelText, pages } from './pages';
import { rankingItem } from './rankingItem';
import type { RankingEntry } from './records';

declare module '../core/panels' {
  interface Panels {
    rankingScene: rankingScene;
  }
}

/**
 * The leaderboards, as a scene of their own and as a panel of the town. They begin whenever they are shown, with the
 * page that was chosen with `setScenePage`.
 */
export class rankingScene extends Component {
  /** What the way back hides. */
  rootNode!: Node;
  /** One for each page. */
  toggleBtnList: readonly Toggle[] = [];
  scrollView!: infScrollView<RankingEntry>;
  /** The player's own place, and what shows without one. */
  me!: rankingItem;
  unranked!: Node;
  /** Who is selected, with his figure. */
  leftRank!: Node;
  playBones!: Spine;
  leftName!: Label;
  leftLevel!: Label;
  leftFight!: Label;
  /** Holds the top bar: one of their own, which comes with them, so that there is always a way back. */
  loadNodeInPrefab!: Node;
  headBar!: Prefab;

  /** The one that shows; 0 until the first reply. */
  private page = 0;
  private entries: readonly RankingEntry[] = [];
  private selected: RankingEntry | undefined;
  private own: RankingEntry | undefined;
  private readonly visits = new Latest();
  private readonly cards = new OneAtATime();

  override onLoad(): void {
    AudioMng.running.playBigOpen();
    this.loadNodeInPrefab.add(this.headBar.create());
    this.scrollView.setItemUpdateFunc((row, _index, entry) => {
      const item = row.need(rankingItem);
      item.select = () => this.initLeftInfo(entry);
      item.updataItem(entry, this.page, entry === this.selected);
    });
  }

  override onEnable(): void {
    this.rootNode.need(Clips).play('rankingSceneAnimation');
    this.showHeadBar();
    this.show(0, [], undefined);
    const page = pages[CommonData._scene_page - 1] ? CommonData._scene_page : 1;
    this.markTab(page);
    this.visit(page);
  }

  override onDisable(): void {
    this.visits.forget();
  }

  onToggleBtn(_tab: Toggle, page: string): void {
    AudioMng.running.playButton();
    this.visit(Number(page));
  }

  initLeftInfo(entry: RankingEntry): void {
    if (entry === this.selected) return;
    this.selected = entry;
    this.leftRank.active = true;
    KovData._set_player_model(entry, this.playBones);
    this.leftName.text = entry.NickName;
    this.leftLevel.text = levelText(entry);
    this.leftFight.text = entry.CE;
    this.scrollView.reload_data(this.entries);
  }

  open_userInfomationBox(): void {
    const { selected } = this;
    if (!selected) return;
    AudioMng.running.playopen();
    const request = { ActionId: 2076, Id: userOf(selected) } as const;
    this.cards.run(() =>
      Scut.sendFrom(this, request, ({ Items: [player] }) => player && this.introduce(player)),
    );
  }

  /** Page and list change together. After a refusal the player stays where he is. */
  private async visit(page: number): Promise<void> {
    const isLatest = this.visits.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2075, Id: page });
    if (!isLatest()) return;
    const { entries, own } = pages[page - 1]!;
    const ranked = ErrorCode === 0 ? Data[entries] : undefined;
    if (ranked) this.show(page, ranked, Data[own]?.[0]);
    this.markTab(this.page);
  }

  private show(page: number, entries: readonly RankingEntry[], own: RankingEntry | undefined): void {
    this.page = page;
    this.entries = entries;
    this.own = own;
    this.selected = undefined;
    this.leftRank.active = false;
    this.scrollView.initItems(entries);
    this.scrollView.scrollView.scrollToTop();
    if (entries[0]) this.initLeftInfo(entries[0]);
    this.me.node.active = own !== undefined;
    this.unranked.active = page > 0 && !own;
    if (own) this.me.updataItem(own, page);
  }

  /** With 0 none is on, so that a tap on any of them asks again. */
  private markTab(page: number): void {
    for (const [index, tab] of this.toggleBtnList.entries()) tab.on = index === page - 1;
  }

  /** Shows who somebody is, and lets the player make friends. */
  private introduce(player: RivalRecord): void {
    const isSelf = this.own !== undefined && userOf(this.own) === player.UserId;
    KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', null, player);
    KovData.panelLoadFunc(this, 'prefabs/userInfomationBox', 'set_click_btn', () => {
      if (isSelf) toast(this, phrase('RankingScene.ts2'));
      else askForFriendship(this, player.UserId);
    });
  }

  private showHeadBar(): void {
    const bar = this.loadNodeInPrefab.children[0]!.need(headBarTemplate1);
    bar.initData(CommonData.getPlayerInfo() ?? undefined);
    // Out of their own scene it leads back by itself.
    if (scenes.running.name !== 'RankingScene') bar._setClickFunc(() => this.close());
  }

  private close(): void {
    AudioMng.running.playCancel();
    this.rootNode.active = false;
  }
}

function userOf({ Userid, UserId }: RankingEntry): number {
  return Userid || UserId || 0;
}
