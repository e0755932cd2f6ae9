import type { Node } from '#engine';
import { flies, MosterEmbattleItem } from '../../capture/team/MosterEmbattleItem';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import type { PetRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { MEitem } from '../../ui/cells/MEitem';
import type { ChoicePet } from '../../ui/monsters/lvupTableViewCell';

/** A monster that the team is to fight. */
export type Enemy = Pick<PetRecord, 'MonsterId' | 'Star' | 'Level'>;

/** The levels from which on there are so many places. */
const PLACES = [
  { level: 15, count: 5 },
  { level: 9, count: 4 },
  { level: 3, count: 3 },
  { level: 1, count: 2 },
];
const ALL_PLACES = 5;

/** In this part of the test tower nothing fights that cannot fly. */
const FLYING_ONLY = 3;

/** The choice of a team that sees whom it fights: enemies are marked while they fly higher than it can reach. */
export class rowOpinion extends MosterEmbattleItem {
  /** The cells of the enemies. */
  emenyLayout!: Node;
  titleBackNode!: Node;

  private enemies: readonly Enemy[] = [];
  private countsHealth = false;
  /** How many of the player's monsters are alive. */
  private living = 0;

  initContent(
    pets: readonly PetRecord[],
    saveList: readonly number[],
    enemies: readonly Enemy[],
    hidesTitle: boolean,
    countsHealth: boolean,
  ): void {
    this.titleBackNode.active = !hidesTitle;
    this.countsHealth = countsHealth;
    this.living = pets.filter(isAlive).length;
    this.showEnemies(enemies);
    const able = KovData._towerPage === FLYING_ONLY ? pets.filter(flies) : pets;
    const isFit = (id: number) => !countsHealth || pets.some((pet) => pet.Id === id && isAlive(pet));
    this.initData({
      pets: able.map((pet) => ({ ...pet, isShow: countsHealth })),
      saveList: saveList.filter(isFit),
    });
  }

  private showEnemies(enemies: readonly Enemy[]): void {
    this.enemies = enemies;
    for (const [index, node] of this.emenyLayout.children.entries()) {
      const enemy = enemies[index];
      node.active = enemy !== undefined;
      if (!enemy) continue;
      const cell = node.need(MEitem);
      cell.initData(enemy.MonsterId);
      cell.setMoonNumber(enemy.Star);
      cell.setlevel(`Lv.${enemy.Level}`);
    }
  }

  protected override showMyPet(): void {
    super.showMyPet();
    const team = this.bzPetInfoArray;
    const reach = Math.max(...team.map(({ AttackHeighType }) => AttackHeighType));
    for (const [index, { MonsterId }] of this.enemies.entries()) {
      const height = tables.MonsterData[MonsterId]?.flyheightype ?? 0;
      this.emenyLayout.children[index]?.need(MEitem).set_attack_stat(team.length > 0 && height > reach);
    }
  }

  protected override get openPlaces(): number {
    const level = CommonData.getPlayerInfo()?.Level ?? 0;
    return PLACES.find((step) => level >= step.level)?.count ?? ALL_PLACES;
  }

  protected override get nextPlaceLevel(): number {
    const level = CommonData.getPlayerInfo()?.Level ?? 0;
    return PLACES.findLast((step) => step.level > level)?.level ?? 0;
  }

  protected override isCanAddPet(pet: ChoicePet): boolean {
    if (!this.countsHealth || isAlive(pet)) return super.isCanAddPet(pet);
    toast(this, phrase(DEAD));
    return false;
  }

  override onClickPlace(place: unknown, index: string): void {
    super.onClickPlace(place, index);
    this.lineUp(this.bzPetInfoArray);
  }

  override gotoFighting(): void {
    if (this.bzPetInfoArray.length > 0) super.gotoFighting();
    else toast(this, phrase('prefab.ts10'));
  }

  protected override hasRoom(): boolean {
    return this.bzPetInfoArray.length !== this.openPlaces && this.living > this.openPlaces;
  }
}

function isAlive({ CurHp }: PetRecord): boolean {
  return Boolean(CurHp);
}

const DEAD = [
  '怪兽已阵亡，无法上阵',
  '怪獸已陣亡，無法上陣',
  'This monster has fallen and cannot fight',
] as const;
