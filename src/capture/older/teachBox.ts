import type { Label, Node, Prefab } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { ask } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { FriendRecord } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { allRows, tables } from '../../core/tables/tables';
import { offer } from '../../home/camp/teach-rows';
import { dateOffer } from '../../social/older/home/old-dates';
import type { OldDateRow } from '../../social/older/home/records';
import type { friendItem } from '../../social/older/hub/friendItem';
import { phrase } from '../../texts/phrases';
import { BoxLayer } from '../../ui/boxes/BoxLayer';
import { payIn } from '../../ui/boxes/pay-in';
import { type LaborEntry, tellPrison } from '../../ui/lists/SlaveWorkSelectBox';

declare module '../../core/panels' {
  interface Panels {
    teachBox: teachBox;
  }
}

type Captive = Pick<LaborEntry, 'UserId' | 'Level'>;
type Friend = Pick<FriendRecord, 'Id' | 'Close'>;

/** The older choice of what somebody is to do, each with how long it takes. */
export class teachBox extends BoxLayer {
  scrollViewContent!: Node;
  teachContent!: Prefab;
  titleLabel!: Label;

  private readonly choices = new OneAtATime();

  /** 0 is work for a captive, 1 a date with a friend, whose row in a list then counts it down. */
  initContent(...[user, kind, row]: [Captive, 0] | [Friend, 1, Node?]): void {
    this.show();
    if (kind === 0) this.offerWork(user);
    else this.offerDates(user, row);
  }

  private offerWork({ UserId, Level }: Captive): void {
    this.set_title_content(phrase('AutoTrans.D4012005'));
    offer(
      this.scrollViewContent,
      this.teachContent,
      allRows('slaves').slice(1, -1),
      ({ DesId, time, level }) => ({
        name: CommonData.set_lg_func(DesId),
        seconds: 60 * time,
        isOpen: level <= Level,
      }),
      ({ id }) => this.giveWork(UserId, id),
    );
  }

  private offerDates({ Id, Close }: Friend, row: Node | undefined): void {
    this.set_title_content(phrase('AutoTrans.3dd4c68'));
    offer(
      this.scrollViewContent,
      this.teachContent,
      allRows('yuihui').slice(1, -1),
      (kind) => dateOffer(kind, Close),
      (kind) => this.askForDate(Id, kind, row),
    );
  }

  set_title_content(title: string): void {
    this.titleLabel.text = title;
  }

  /** Where the server refuses it, the player can choose something else. */
  private giveWork(Id: number, Work: number): void {
    AudioMng.running.playButton();
    this.choices.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2030, Id, Work });
      if (ErrorCode !== 0 || !this.exists) return;
      tellPrison(Data);
      await this.leave();
    });
  }

  private askForDate(Id: number, kind: OldDateRow, row: Node | undefined): void {
    AudioMng.running.playButton();
    const price = tables.YuehuiData[kind.Id]?.CostFV ?? 0;
    const question = phrase(['是否消耗{0}{1}？', '是否消耗{0}{1}？', 'Spend {0} {1}?']);
    const goods = CommonData.getCurrencyName(ItemId.friendship) ?? '';
    ask(this, CommonData.replaceStr(question, price, goods), () => this.makeDate(Id, kind, row));
  }

  private makeDate(Id: number, { Id: Type, tim }: OldDateRow, row: Node | undefined): void {
    this.choices.run(async () => {
      const { ErrorCode } = await payIn(this, Scut.ask({ ActionId: 2043, Id, Type }));
      if (ErrorCode !== 0 || !this.exists) return;
      row?.get<friendItem>('friendItem')?.change_curent_start(60 * tim);
      await this.leave();
    });
  }

  close_click_button(): void {
    this.leave();
  }
}
