import type { Label, Node, Prefab, Toggle } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { ask, tell } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import type { FormationData, PetRecord } from '../../core/records';
import type { MonsterRow } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { MCItem } from '../../ui/cells/MCItem';
import { ListLayer } from '../../ui/lists/ListLayer';
import type { ChoicePet } from '../../ui/monsters/lvupTableViewCell';

/** The most places that a team can have. */
const ALL_PLACES = 5;

/** The tabs: all monsters, and of those on the ground the physical and the magic ones, then those that fly. */
const [ALL, PHYSICAL, MAGIC, FLYING] = [0, 1, 2, 3];

const HELP = 10;

/** The older choice of a team: own monsters in a grid, and the chosen ones on up to five places above it. */
export class MosterEmbattleItem extends ListLayer<ChoicePet> {
  /** The power of the team. */
  fightLabel!: Label;
  /** The places: each has a lock "suo", a plus sign "jia", and the monster on it. */
  boxLayout!: Node;
  /** What the monsters on the places are made like. */
  MEitem!: Prefab;
  toggleGroup: Toggle[] = [];

  /** In the order in which a battle lines them up. */
  bzPetInfoArray: readonly ChoicePet[] = [];

  private pets: readonly ChoicePet[] = [];
  private selectIndex = ALL;
  private gotoFunc: ((ids: number[]) => Promise<unknown>) | null = null;
  private readonly fights = new OneAtATime();

  initData({ pets, saveList }: FormationData): void {
    this.pets = pets.toSorted(byStrength);
    this.toggleGroup[ALL]!.on = true;
    this.showTab(ALL);
    this.setTeam(saveList.flatMap((id) => this.pets.find(({ Id }) => Id === id) ?? []));
  }

  /** Gets the ids of the chosen monsters. Until it is done, the button rests. */
  set_gotoFighting_fun(fight: (ids: number[]) => Promise<unknown>): void {
    this.gotoFunc = fight;
  }

  onClickTab(_toggle: Toggle, tab: string): void {
    AudioMng.running.playButton();
    this.showTab(Number(tab));
  }

  private showTab(tab: number): void {
    this.selectIndex = tab;
    this.setAllMonster(this.pets);
  }

  override getAllList(list: readonly ChoicePet[]): readonly ChoicePet[] {
    return this.selectIndex === ALL ? list : list.filter((pet) => tabOf(pet) === this.selectIndex);
  }

  // The team

  /** How many places are open to the player. */
  protected get openPlaces(): number {
    return CommonData.getMonsterBoxNum();
  }

  /** The player level that opens the next place. */
  protected get nextPlaceLevel(): number {
    return CommonData.getNextMonsterBoxNum().Level;
  }

  override isCanAddSelectItem(item: MCItem<ChoicePet>): boolean {
    const pet = item.getData();
    return pet !== null && this.isCanAddPet(pet);
  }

  /** A monster of the grid joins the team, or leaves it. */
  override onSelectCellItem(item: MCItem<ChoicePet>): void {
    const pet = item.getData();
    if (pet && this.bzPetInfoArray.includes(pet)) this.deletePet(pet);
    else if (pet) this.addPet(pet);
  }

  protected isCanAddPet({ MonsterId }: ChoicePet): boolean {
    const team = this.bzPetInfoArray;
    const refusal =
      team.length >= this.openPlaces
        ? 'prefab.ts14'
        : team.some((pet) => pet.MonsterId === MonsterId) && 'prefab.ts13';
    if (refusal) toast(this, phrase(refusal));
    return !refusal;
  }

  private addPet(pet: ChoicePet): void {
    this.lineUp([...this.bzPetInfoArray, pet]);
  }

  private deletePet(pet: ChoicePet): void {
    this.lineUp(this.bzPetInfoArray.filter((other) => other !== pet));
  }

  protected lineUp(team: readonly ChoicePet[]): void {
    this.setTeam(team.toSorted((one, other) => siteOf(one) - siteOf(other)));
  }

  /** Takes a monster off its place, the others keep their order. Says what an empty place is for. */
  onClickPlace(_place: unknown, place: string): void {
    AudioMng.running.playButton();
    const pet = this.bzPetInfoArray[Number(place)];
    if (pet) this.setTeam(this.bzPetInfoArray.filter((other) => other !== pet));
    else if (Number(place) < this.openPlaces) toast(this, phrase('prefab.ts10'));
    else toast(this, CommonData.replaceStr(phrase('AutoTrans.3dd2ab8'), this.nextPlaceLevel));
  }

  private setTeam(team: readonly ChoicePet[]): void {
    this.bzPetInfoArray = team;
    for (const pet of this.pets) pet.leveUpSelect = team.includes(pet);
    this.showMyPet();
    this.initList();
  }

  protected showMyPet(): void {
    const open = this.openPlaces;
    for (const [place, node] of this.boxLayout.children.entries()) {
      const pet = this.bzPetInfoArray[place];
      node.at('suo').active = place >= open;
      node.at('jia').active = place < open;
      const cell = node.find('MCItem') ?? this.MEitem.create();
      if (!cell.parent) node.add(cell);
      cell.active = pet !== undefined;
      if (pet) cell.need(MCItem).initData(pet, true);
    }
    this.fightLabel.text = this.bzPetInfoArray.reduce((sum, { CE }) => sum + CE, 0);
  }

  // Into battle

  gotoFighting(): void {
    AudioMng.running.playattack();
    if (this.bzPetInfoArray.length === 0) tell(this, phrase('prefab.ts10'), () => {});
    else if (this.hasRoom() && !CommonData._isNeedGuid) ask(this, phrase('prefab.ts11'), () => this.fight());
    else this.fight();
  }

  /** Whether more monsters could fight. */
  protected hasRoom(): boolean {
    const { length } = this.bzPetInfoArray;
    return length < ALL_PLACES && length !== this.openPlaces;
  }

  private fight(): void {
    const ids = this.bzPetInfoArray.map(({ Id }) => Id);
    this.fights.run(async () => this.gotoFunc?.(ids));
  }

  onBack(): void {
    this.onClose();
  }

  open_info_box(): void {
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, HELP);
  }
}

function rowOf({ MonsterId }: PetRecord): MonsterRow | undefined {
  return tables.MonsterData[MonsterId];
}

function siteOf(pet: PetRecord): number {
  return rowOf(pet)?.site ?? 0;
}

function tabOf(pet: PetRecord): number {
  if (flies(pet)) return FLYING;
  return (rowOf(pet)?.fattack ?? 0) > 0 ? PHYSICAL : MAGIC;
}

export function flies(pet: PetRecord): boolean {
  return (rowOf(pet)?.flyspace ?? 0) > 0;
}

function byStrength(one: PetRecord, other: PetRecord): number {
  return (
    other.Level - one.Level ||
    other.Star - one.Star ||
    (rowOf(other)?.pro ?? 0) - (rowOf(one)?.pro ?? 0) ||
    other.MonsterId - one.MonsterId
  );
}
