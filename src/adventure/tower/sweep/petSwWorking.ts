import { Component } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { PetRecord } from '../../../core/records';
import type { petSwWork } from './petSwWork';

/** The player's own figure in front, and the monsters that go with it. */
export class petSwWorking extends Component {
  petBoneList: petSwWork[] = [];

  private count = 0;

  initData(team: readonly Pick<PetRecord, 'MonsterId'>[]): void {
    const [adventurer, ...monsters] = this.petBoneList;
    this.count = Math.min(team.length, monsters.length);
    adventurer?.initData(CommonData.getPlayerInfo()?.AdvenId, true);
    for (const [at, monster] of monsters.entries()) monster.initData(team[at]?.MonsterId);
    this.stopTimer(this.talk);
    this.talk();
  }

  walk(): void {
    for (const one of this.petBoneList) one.walk();
  }

  stop(): void {
    for (const one of this.petBoneList) one.stop();
  }

  win(): void {
    for (const one of this.petBoneList) one.win();
  }

  /** One of them says something, and then the next. */
  private talk(): void {
    for (const one of this.petBoneList) one.hush();
    const seconds = CommonData.getRandomNum(1, 10);
    this.petBoneList[CommonData.getRandomNum(0, this.count)]?.talk(seconds);
    this.after(seconds, this.talk);
  }
}
