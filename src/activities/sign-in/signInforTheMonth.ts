import {
  Arrange,
  type Button,
  Component,
  clock,
  isSceneEnding,
  type Label,
  type Node,
  type Prefab,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { lookAgain } from '../../core/common/look-again';
import { onNewDay } from '../../core/common/new-day';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Patience } from '../../core/common/Patience';
import { Scut } from '../../core/net/Scut';
import { tellAbout } from '../../ui/information/tell-about';
import { celebrate } from '../../ui/rewards/celebrate';
import { claimAll } from '../claim-all';
import { Activity, type ActListReply, EntryState } from '../records';
import { rowOf, type SignInDay, shownGoods } from './days';
import { monthItem } from './monthItem';

declare module '../../core/panels' {
  interface Panels {
    SignInforTheMonth: signInforTheMonth;
  }
}

/** The days of the month: each brings something to those who sign in. */
export class signInforTheMonth extends Component {
  /** The number of the month. */
  titleLabel!: Label;
  signInMonthItem!: Prefab;
  totalBg!: Node;
  qiandaoBtn!: Button;

  private monthArray: SignInDay[] = [];
  private readonly lists = new Latest();
  private readonly claims = new OneAtATime();
  private patience = new Patience();

  override onLoad(): void {
    this.every(1, this.loadWhenDue);
    const request = { ActionId: 2065, Id: Activity.signIn } as const;
    const known = () => this.monthArray;
    onNewDay(this, () => lookAgain(this, request, known, (reply) => this.show(reply)));
  }

  /** The town shows what the player has got. */
  override onDisable(): void {
    // The timers of a panel that is hidden rest.
    if (!isSceneEnding()) clock.after(0, () => Scut.send({ ActionId: 2001 }));
  }

  initData(): void {
    this.node.active = true;
    this.monthArray = [];
    this.patience = new Patience();
    this.loadWhenDue();
  }

  /** Signs in today. */
  get_qiandao_Award(): void {
    AudioMng.running.playButton();
    this.claim(this.monthArray.filter(({ State }) => State === EntryState.claimable));
  }

  getQiandaoAward_or_showInfo(day: SignInDay): void {
    AudioMng.running.playButton();
    const goods = shownGoods(day);
    if (day.State === EntryState.claimable || day.VIPRewardState === 1) this.claim([day]);
    else if (goods) tellAbout(this, goods.Id);
  }

  back_Btn(): void {
    AudioMng.running.playButton();
    this.node.active = false;
    Scut.send({ ActionId: 2121 });
  }

  private claim(days: readonly SignInDay[]): void {
    this.claims.run(async () => {
      const goods = await claimAll(days);
      celebrate(this, goods);
      if (!this.exists) return;
      // The town has asked already when the panel closed, perhaps too early.
      if (!this.node.active) Scut.send({ ActionId: 2001 });
      // Also after a refusal: the day may be over.
      await this.load();
    });
  }

  /** At once, and again after growing pauses until the days have come. */
  private loadWhenDue(): void {
    if (this.monthArray.length === 0 && this.patience.isOver(0)) this.load();
  }

  private load(): Promise<unknown> {
    const isLatest = this.lists.begin();
    return Scut.send({ ActionId: 2065, Id: Activity.signIn }, (reply) => {
      if (this.exists && isLatest()) this.show(reply);
    });
  }

  private show({ Item, VIPRewardTaskId, VIPRewardState }: ActListReply): void {
    const days = Item.find(({ Id }) => Id === Activity.signIn)?.CurActItem ?? [];
    const [first] = days;
    if (!first) return;
    this.monthArray = days.map(({ Id, State }) => ({
      Id,
      State,
      ...(Id === VIPRewardTaskId && { VIPRewardState }),
    }));
    this.titleLabel.text = Number.parseInt(CommonData.set_lg_func(rowOf(first)?.DesId ?? 0), 10) || '';
    this.titleLabel.node.parent!.active = true;
    this.showButton();
    this.totalBg.destroyChildren();
    for (const day of this.monthArray) this.totalBg.add(this.createCell(day));
    this.totalBg.need(Arrange).arrange();
  }

  /** Only while there is a day to sign. */
  private showButton(): void {
    const canSign = this.monthArray.some(({ State }) => State === EntryState.claimable);
    this.qiandaoBtn.node.active = canSign;
    this.qiandaoBtn.interactable = canSign;
  }

  private createCell(day: SignInDay): Node {
    const cell = this.signInMonthItem.create();
    const item = cell.need(monthItem);
    item.initData(day);
    item.set_finish_fun((chosen) => this.getQiandaoAward_or_showInfo(chosen));
    return cell;
  }
}
