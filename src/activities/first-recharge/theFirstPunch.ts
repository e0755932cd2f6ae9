import { Arrange, Component, type Label, type Node, type Prefab, random, type Spine } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Latest } from '../../core/common/Latest';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Patience } from '../../core/common/Patience';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { GoodsText } from '../../core/tables/rows';
import { readList, tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { showGoods } from '../../ui/information/show-goods';
import { celebrate } from '../../ui/rewards/celebrate';
import { claimAll } from '../claim-all';
import { Activity, type CurActItem, EntryState } from '../records';

declare module '../../core/panels' {
  interface Panels {
    theFirstPunch: theFirstPunch;
  }
}

/** The monster of the gift. */
const MONSTER = 10004;

/** What a player gets for his first recharge, whatever it is. */
export class theFirstPunch extends Component {
  /** Holds the goods. */
  bg!: Node;
  clickBtn1!: Node;
  clickBtn2!: Node;
  /** Says that the gift was claimed. */
  clickBtn3!: Node;
  dragon!: Spine;
  monsterName!: Label;
  Item!: Prefab;

  private firstPunchArray: readonly CurActItem[] = [];
  private readonly animationArray = ['walk', 'underattack', 'win', 'attack'];
  private readonly lists = new Latest();
  private readonly claims = new OneAtATime();
  private patience = new Patience();

  override onLoad(): void {
    this.every(1, this.loadWhenDue);
  }

  initData(): void {
    this.node.active = true;
    const name = CommonData.set_lg_func(tables.MonsterData[MONSTER]?.NameId ?? 0);
    this.monsterName.text = phrase('theFirstPunch.df') + name;
    KovData._set_loader_monsterSpine(this.dragon, MONSTER, 'walk', true);
    this.firstPunchArray = [];
    this.patience = new Patience();
    this.loadWhenDue();
  }

  go_to_shop(): void {
    AudioMng.running.playButton();
    CommonData.goToShop('coupons');
  }

  get_shouchong_Award(): void {
    AudioMng.running.playButton();
    this.claims.run(async () => {
      const goods = await claimAll(
        this.firstPunchArray.filter(({ State }) => State === EntryState.claimable),
      );
      celebrate(this, goods);
      if (!this.exists) return;
      if (goods.length > 0) {
        this.hideMenuButton();
        // The town shows what the player has got, and which buttons have news.
        Scut.send({ ActionId: 2001 });
      }
      await this.load();
    });
  }

  playMonsterAnimation(): void {
    const { animationArray } = this;
    const animation = animationArray[Math.floor(random() * animationArray.length)] ?? 'walk';
    KovData._set_loader_monsterSpine(this.dragon, MONSTER, animation, true);
  }

  close_btn(): void {
    AudioMng.running.playButton();
    this.node.active = false;
  }

  /** At once, and again after growing pauses until the server has told how the gift stands. */
  private loadWhenDue(): void {
    if (this.firstPunchArray.length > 0) return;
    if (this.patience.isOver(0)) this.load();
  }

  private load(): Promise<unknown> {
    const isLatest = this.lists.begin();
    return Scut.send({ ActionId: 2065, Id: Activity.firstRecharge }, ({ Item }) => {
      if (!this.exists || !isLatest()) return;
      this.show(Item.find(({ Id }) => Id === Activity.firstRecharge)?.CurActItem ?? []);
    });
  }

  private show(entries: readonly CurActItem[]): void {
    const [first] = entries;
    if (!first) return;
    this.firstPunchArray = entries;
    this.clickBtn1.active = first.State === EntryState.notMet;
    this.clickBtn2.active = first.State === EntryState.claimable;
    this.clickBtn3.active = first.State === EntryState.claimed;
    const goods = readList<GoodsText>(tables.actKData[first.Id]?.value3);
    showGoods(this, this.bg, this.Item, goods, true);
    this.bg.need(Arrange).arrange();
  }

  /** The gift comes once, and with it the first button at the right goes. */
  private async hideMenuButton(): Promise<void> {
    const menu = await dymaicLoader.instance.load('prefabs/UI_scene', this);
    const [button] = menu?.find('rightLayout')?.children ?? [];
    if (!button) return;
    button.at('sp').active = false;
    button.active = false;
  }
}
