import { Button } from '#engine';
import { DOUBLE_TAP, OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { DebrisRecord, RewardEntry } from '../../core/records';
import type { mCardItem } from '../../ui/cells/mCardItem';
import { rarityOf } from '../../ui/monsters/FeedLayer';
import { celebrate, celebrateMonster } from '../../ui/rewards/celebrate';
import type { newPreviewLayer } from '../preview/newPreviewLayer';
import { goodsOf } from '../records';
import { CardGrid } from './CardGrid';

/** Monsters are shown as they will be with all their stars. */
const STARS = 6;

/** The fragments of monsters. Enough of them become a monster. */
export class ChipScene extends CardGrid<DebrisRecord> {
  newPreviewLayer!: newPreviewLayer;

  private readonly combination = new OneAtATime(DOUBLE_TAP);

  override onEnable(): void {
    Scut.send({ ActionId: 2163 });
  }

  setAllMonster(list: readonly DebrisRecord[]): void {
    this.resetAllData(list);
    const isAnyReady = list.some(({ IsHec }) => IsHec);
    this.cellBtn.need(Button).interactable = isAnyReady;
    this.show_HongDian(isAnyReady);
  }

  /** Makes a monster, or tells what it will be like. */
  onSelectCellItem(card: mCardItem): void {
    const { Id, MonsterId, Count, NeedCount, IsHec } = card.getData() as DebrisRecord;
    if (IsHec) this.combine({ Id, Type: 1 });
    else this.newPreviewLayer.setData(MonsterId, Count, NeedCount, this.node, STARS);
  }

  /** Makes all monsters that can be made. */
  onClickYjhc(): void {
    if (this.all.some(({ IsHec }) => IsHec)) this.combine({ Type: 2 });
  }

  /** A second tap would be told that the fragments are gone, or make the monster that has taken the place of this one. */
  private combine(choice: { Id?: number; Type: number }): void {
    this.combination.run(async () => {
      const { ErrorCode, Data } = await Scut.send({ ActionId: 2072, ...choice });
      // A roster shows it itself, also one to which the player has come back meanwhile.
      if (ErrorCode === 0 && !Scut.events.has(2072)) celebrate(this, goodsOf(Data), Data);
    });
  }

  /** Presents what the fragments have become. */
  initGetgoods(goods: readonly RewardEntry[]): void {
    const [monster] = goods;
    if (monster && goods.length === 1) celebrateMonster(this, monster);
    else celebrate(this, goods);
  }

  protected override allArrayDownPaiXuWay(one: DebrisRecord, other: DebrisRecord): number {
    return (
      Number(other.IsHec) - Number(one.IsHec) ||
      rarityOf(other) - rarityOf(one) ||
      one.MonsterId - other.MonsterId
    );
  }

  protected override getArrayByTypeAndCellType(ofKind: readonly DebrisRecord[]): readonly DebrisRecord[] {
    return ofKind;
  }
}
