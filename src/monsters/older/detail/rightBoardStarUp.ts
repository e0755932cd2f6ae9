import { Component, type Label, type Node } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import type { PetRecord } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { MCItem } from '../../../ui/cells/MCItem';
import type { growUpAttri } from '../../../ui/monsters/growUpAttri';
import { celebrate } from '../../../ui/rewards/celebrate';
import { goodsOf } from '../../records';
import { MOST_STARS } from '../../stars/star-energy';
import { growthOf } from '../../stars/star-growth';
import { statNames } from '../../stat-names';
import type { MaterialSlots } from './MaterialSlots';

declare module '../../../core/tables/rows' {
  interface Tables {
    /** Keyed by stars: the sun that the next star costs. */
    MonsterStarData: { cost: number };
  }
}

/** Slimes that only feed levels and skills. */
const SLIMES = [30002, 30003];

/** Here a monster gains a star at the cost of another one just like it. */
export class rightBoardStarUp extends Component {
  /** The monster now, and with its next star. */
  mcBefore!: MCItem;
  mcAfter!: MCItem;
  skillAddList!: MaterialSlots;
  normalNode!: Node;
  fullNode!: Node;
  growUpList: growUpAttri[] = [];
  sunValue!: Label;

  private readonly requests = new OneAtATime();
  private _curPet!: PetRecord;

  initData(pet: PetRecord, all: readonly PetRecord[]): void {
    this._curPet = pet;
    const next = Math.min(pet.Star + 1, MOST_STARS);
    this.mcBefore.initData({ ...pet, isSelect: false });
    this.mcAfter.initData({ ...pet, isSelect: false, Star: next });
    const [title, candidates] = [phrase('PetScene.starup'), all.filter((other) => isMaterial(other, pet))];
    candidates.sort((one, other) => one.Level - other.Level);
    this.skillAddList.initNeedList({ title, count: 1, candidates });
    this.fullNode.active = pet.Star >= MOST_STARS;
    this.normalNode.active = pet.Star < MOST_STARS;
    this.initGrowUpList(next);
    this.sunValue.text = this.cost;
    this.sunValue.color = this.canPay ? '#FFFFFF' : '#FF0000';
  }

  onOK(): void {
    if (!this.canPay) {
      toast(this, phrase('PetScene.ygbz'));
      return;
    }
    const Ids = JSON.stringify(this.skillAddList.chosen.map(({ Id }) => Id));
    this.requests.run(async () => {
      const { ErrorCode, Data } = await Scut.send({ ActionId: 2004, PetId: this._curPet.Id, Ids });
      if (ErrorCode === 0 && !Scut.events.has(2004)) celebrate(this, goodsOf(Data), Data);
    });
  }

  private initGrowUpList(nextStar: number): void {
    const { _curPet: pet } = this;
    const [now, next] = [growthOf(pet, pet.Star), growthOf(pet, nextStar)];
    const names = statNames(pet.FAttack > 0);
    for (const [index, line] of this.growUpList.entries()) {
      line.initData(names[index]!, now[index]!, next[index]!);
    }
  }

  private get cost(): number {
    return tables.MonsterStarData[this._curPet.Star]?.cost ?? 0;
  }

  private get canPay(): boolean {
    return (CommonData.getPlayerInfo()?.Coin ?? 0) >= this.cost;
  }
}

function isMaterial(other: PetRecord, pet: PetRecord): boolean {
  return (
    other.Id !== pet.Id &&
    other.MonsterId === pet.MonsterId &&
    other.Star === pet.Star &&
    !other.IsLock &&
    !SLIMES.includes(other.MonsterId)
  );
}
