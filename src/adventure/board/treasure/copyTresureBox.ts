import { CommonData } from '../../../core/CommonData';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { NO_CODE } from '../../../core/net/codes';
import { Scut } from '../../../core/net/Scut';
import type { TreasureReply, TreasureTargets } from '../../../core/records';
import { allRows } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { payIn } from '../../../ui/boxes/pay-in';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import { copyTresureItem } from './copyTresureItem';

declare module '../../../core/tables/rows' {
  interface Tables {
    copyTresureData: TreasureRow;
  }
}

interface TreasureRow {
  /** Row of `PropsItemsData`. */
  itemid: number;
  currencytype: number;
  /** Diamonds for one. */
  price: number;
}

/** An item of the box, and how many the player has. */
export interface CopyTresureRow {
  Id: number;
  CNYtype: number;
  Price: number;
  LeftCount: number;
}

const REVIVE = 900001;
const HEAL = 900003;

/** The treasure box of a board: items that help in the adventure. One that the player does not have is bought at once. */
export class copyTresureBox extends BoxLayer {
  tresureItemSv!: infScrollView<CopyTresureRow>;

  /** The team may have changed. */
  whenInDoubt = (): void => {};
  private rows: readonly CopyTresureRow[] = [];
  /** The second tap of a double tap would use up one more, or buy it. */
  private readonly using = new OneAtATime(DOUBLE_TAP);

  override onLoad(): void {
    super.onLoad();
    this.rows = allRows('copyTresureData').map((row) => ({
      Id: row.itemid,
      CNYtype: row.currencytype,
      Price: row.price,
      LeftCount: 0,
    }));
    this.tresureItemSv.setItemUpdateFunc((node, _index, row) => {
      const item = node.need(copyTresureItem);
      item.initData(row);
      item.use = () => this.onClickUse(row);
    });
    Scut.events.add(2133, (reply) => {
      // The player may have closed the box meanwhile.
      if ('ToolId' in reply && this.isOpen) this.chooseMonster(reply);
    });
  }

  /** Shows what the player has now, also after he has used an item. */
  open({ Player, GetGoods }: TreasureReply): void {
    this.show();
    CommonData.setPlayerInfo(Player);
    for (const row of this.rows) row.LeftCount = GetGoods.find(({ Id }) => Id === row.Id)?.Count ?? 0;
    this.tresureItemSv.initItems(this.rows);
  }

  onClickUse({ Id, LeftCount, Price }: CopyTresureRow): void {
    // These are for one monster, and the server knows for which.
    if (Id === REVIVE || Id === HEAL) Scut.sendFrom(this, { ActionId: 2133, Id });
    else this.pay(LeftCount, Price, () => this.use({ Id }));
  }

  onClickClose(): void {
    this.leave();
  }

  override onClose(): void {
    this.leave();
  }

  private async chooseMonster({ ToolId, Items, LeftCount, Price }: TreasureTargets): Promise<void> {
    if (Items.length === 0) {
      toast(this, phrase(['没有怪兽需要它', '沒有怪獸需要它', 'No monster needs it now']));
      return;
    }
    KovData.panelLoadFunc(this, 'prefabs/copyChooseMonsterBox', 'setTitle', titleOf(ToolId));
    const chosen = await KovData.panelLoadFunc(this, 'prefabs/copyChooseMonsterBox', 'initData', Items).catch(
      // The player has changed his mind.
      () => null,
    );
    if (!chosen) return;
    this.pay(LeftCount, Price, () => this.use({ Id: ToolId, MIds: chosen.Id }));
  }

  /** One at a time: after the last one that the player has, the server would sell him another. */
  private use(item: { Id: number; MIds?: number }): Promise<void> {
    return this.using.run(async () => {
      const { ErrorCode } = await payIn(this, Scut.send({ ActionId: 2132, ...item }));
      if (!this.exists) return;
      if (ErrorCode === 0) toast(this, phrase(['使用成功', '使用成功', 'Used!']));
      if (ErrorCode === NO_CODE) this.whenInDoubt();
    });
  }

  /** Goes on at once with an item that the player has. */
  private pay(count: number, price: number, use: () => void): void {
    if (count > 0) {
      use();
      return;
    }
    KovData.panelLoadFunc(this, 'prefabs/spendMoneyMindBox', 'setCallBack', use);
    KovData.panelLoadFunc(this, 'prefabs/spendMoneyMindBox', 'open', price);
  }
}

function titleOf(item: number): string {
  return item === REVIVE
    ? phrase([
        '请选择一个怪物复活并恢复血量<color=#81ff3d>(50%)</color>',
        '請選擇一個怪物復活並恢復血量<color=#81ff3d>(50%)</color>',
        'Choose a monster to revive <color=#81ff3d>(50% health)</color>',
      ])
    : phrase([
        '请选择一个怪物恢复血量<color=#81ff3d>(30%)</color>',
        '請選擇一個怪物恢復血量<color=#81ff3d>(30%)</color>',
        'Choose a monster to heal <color=#81ff3d>(+30%)</color>',
      ]);
}
