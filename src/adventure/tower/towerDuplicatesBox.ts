import type { Button, ScrollView } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { battleLand } from '../../core/battle-land';
import type { BattleKind } from '../../core/battles';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import type { GameReplies, ReplyRecord, RequestRecord } from '../../core/records';
import { readList, tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { hasPopup } from '../../ui/boxes/LayerCommon';
import { celebrate } from '../../ui/rewards/celebrate';
import { hasResult } from '../../ui/rewards/has-result';
import type { FloorPrize, GuardRow, TowerFloor } from './records';
import { TowerBox } from './TowerBox';
import { towerBattles } from './tower.battle';
import { towerOf, triesOf } from './towers';

/** The first guard stands in front. */
const FRONT = { y: 10, scale: 1.2 };

/** Tells who guards a floor and what is to be found there. From here the player fights it, or sweeps it at once. */
export class towerDuplicatesBox extends TowerBox {
  /** The line-up stands where the fight will be. */
  static needs = () => [battleLand(towerBattles[0])];

  saodanNode!: Button;
  sv!: ScrollView;

  initData({ Id, LayerName }: TowerFloor): void {
    KovData._towerCellId = Id;
    this.show();
    this.titleLabel.text = LayerName;
    this.describe(towerOf(Id));
    this.saodanNode.interactable = KovData._towerClearList?.ClearList?.includes(Id) ?? false;
    this.sv.scrollToLeft(0.1);
    const row = tables.TestTowerDetailData[Id];
    for (const { id } of readList<{ id: number }>(row?.wp)) this.addReward(id, true);
    for (const { Item } of readList<FloorPrize>(row?.wp2)) if (Item !== 0) this.addReward(Item, true);
    for (const guard of tables.TestTowerMonsterData) {
      if (guard && guard.zrid === row?.zrid) this.addGuard(guard);
    }
  }

  private addGuard({ monsterId, star, level }: GuardRow): void {
    const { id, isBoss } = shownAs(monsterId);
    const slot = this.addMonster(id, star, level);
    slot.set_Boss_active(isBoss);
    if (this.monster.children.length === 1) Object.assign(slot.node, FRONT);
  }

  private get floor(): number {
    return KovData._towerCellId ?? 0;
  }

  // Fights

  async go_btn(): Promise<void> {
    const { floor } = this;
    AudioMng.running.playButton();
    this.node.active = false;
    const { ErrorCode, Data } = await this.ask({ ActionId: 2064, Id: floor });
    // The player may look at another tower by now, or have opened something else. What a sweep brings opens by itself.
    const isElsewhere = KovData._towerPage !== towerOf(floor) || (hasPopup() && !hasResult());
    if (ErrorCode !== 0 || !this.exists || isElsewhere) return;
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'initData', Data, false, battleOf(floor));
    KovData.panelLoadFunc(this, 'prefabs/newBuzheng', 'setCallBack', (ids) => this.fight(floor, ids));
  }

  private async fight(floor: number, ids: readonly number[]): Promise<void> {
    const { ErrorCode, Data } = await this.ask({ ActionId: 2059, Id: floor, MIds: JSON.stringify(ids) });
    if (ErrorCode !== 0 || !this.exists) return;
    CommonData.setBattleData(Data);
    CommonData.setBattleType(battleOf(floor).type);
    CommonData.setDefendUserId(floor);
    CommonData.onShowNextScene('Battle');
  }

  /** Fights the floor without a battle. */
  async goSaoDan(): Promise<void> {
    AudioMng.running.playButton();
    const tower = towerOf(this.floor);
    if ((triesOf(tower)?.LeftCount ?? 0) <= 0) {
      toast(this, phrase('TestTowerScene.text3'));
      return;
    }
    this.node.active = false;
    const { ErrorCode, Data } = await this.ask({ ActionId: 2150, Id: this.floor, Count: 1 });
    if (ErrorCode !== 0) return;
    celebrate(this, Data.getGoods ?? [], Data);
    // What was asked before may have come since.
    const tries = triesOf(tower);
    if (tries && this.exists) tries.LeftCount -= 1;
  }

  /** What is refused may have been done on another device: the scene shows how the towers stand. */
  private async ask<Action extends 2059 | 2064 | 2150>(
    request: RequestRecord<Action>,
  ): Promise<ReplyRecord<GameReplies[Action]>> {
    const reply = await Scut.ask(request);
    if (reply.ErrorCode !== 0 && this.exists) Scut.send({ ActionId: 2061 });
    return reply;
  }
}

function battleOf(floor: number): BattleKind {
  return towerBattles[towerOf(floor) - 1]!;
}

/** Bosses have ids of their own, but some of them look like the monster that players know. */
function shownAs(monsterId: number): { id: number; isBoss: boolean } {
  const kind = Math.floor(monsterId / 10000);
  return { id: kind === 2 ? monsterId - 10000 : monsterId, isBoss: kind === 2 || kind === 6 };
}
