import { Button } from '#engine';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { DebrisRecord, RewardEntry } from '../../core/records';
import { tables } from '../../core/tables/tables';
import type { mCardItem } from '../../ui/cells/mCardItem';
import { rarityOf } from '../../ui/monsters/FeedLayer';
import type { newPreviewLayer } from '../preview/newPreviewLayer';
import { CardGrid } from './CardGrid';

/** Monsters are shown as they will be with all their stars. */
const STARS = 6;

/** The fragments of monsters. Enough of them become a monster. */
export class ChipScene extends CardGrid<DebrisRecord> {
  newPreviewLayer!: newPreviewLayer;

  private readonly combination = new OneAtATime();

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

  /** A second tap would only be told that the fragments are gone. */
  private combine(choice: { Id?: number; Type: number }): void {
    this.combination.run(() => Scut.send({ ActionId: 2072, ...choice }));
  }

  /** Presents what the fragments have become. */
  initGetgoods(goods: readonly RewardEntry[]): void {
    const [monster] = goods;
    if (monster && goods.length === 1) this.present(monster);
    else KovData.panelLoadFunc(this, 'prefabs/rewardedBox', 'initContent', [...goods]);
  }

  /** The id of a monster among goods is a 7, its stars, and then that of its kind. */
  private present({ Id, CE = 0 }: RewardEntry): void {
    const MonsterId = Number(String(Id).slice(2));
    const row = tables.MonsterData[MonsterId];
    const atFirstLevel = (skill = 0): number => skill && skill * 10 + 1;
    KovData.panelLoadFunc(this, 'prefabs/monsterShow', null, {
      MonsterId,
      Star: Number(String(Id)[1]),
      CE,
      Skill1Id: atFirstLevel(row?.skill1id),
      Skill2Id: atFirstLevel(row?.skill2id),
      Skill3Id: atFirstLevel(row?.skill3id),
    });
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
