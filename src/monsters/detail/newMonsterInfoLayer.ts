import { type Component, scenes, type Toggle } from '#engine';
import { Scut } from '../../core/net/Scut';
import type { EvolData, GoodsEntry, PetRecord, TotemRecord } from '../../core/records';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { ListLayer } from '../../ui/lists/ListLayer';
import type { monsterChoose } from '../../ui/lists/monsterChoose';
import { rarityOf } from '../../ui/monsters/FeedLayer';
import type { monsterEvolution } from '../evolution/monsterEvolution';
import type { NewPetScene } from '../NewPetScene';
import { inRosterOrder } from '../roster/roster-order';
import type { monsterSkill } from '../skills/monsterSkill';
import type { monsterStar } from '../stars/monsterStar';
import type { newMonsterTotem } from '../totems/newMonsterTotem';
import type { monsterAttribute } from './monsterAttribute';
import type { monstetImg } from './monstetImg';

/** In the order of the tabs. */
const Tab = { attributes: 0, totems: 1, skills: 2, stars: 3, evolution: 4 } as const;

/** In the order of the menu: all monsters, then one rarity after the other. */
const ALL = 0;
const styles = ['BT_SX', 'BT_SXN', 'BT_SXR', 'BT_SXSR', 'BT_SXSSR'];

/** How long the list takes to the monster that is looked at. */
const OPENING = 1;
const REFRESHING = 1.5;

/** Shows one monster of the player after the other, and all that can make it stronger. */
export class newMonsterInfoLayer extends ListLayer<PetRecord> {
  /** The portrait. */
  monsterImg!: monstetImg;
  /** Chooses what the list shows. */
  monsterChoose!: monsterChoose;
  tabs: Toggle[] = [];
  attributes!: monsterAttribute;
  totems!: newMonsterTotem;
  skills!: monsterSkill;
  stars!: monsterStar;
  evolution!: monsterEvolution;

  /** The monster that is looked at. */
  private chosen!: PetRecord;
  private all: readonly PetRecord[] = [];
  private books: readonly GoodsEntry[] = [];
  private selectTag: number = Tab.attributes;
  private SelectSX = ALL;
  /** The `Id` of the monster whose path of evolution the last tab shows. */
  private pathOf: number | null = null;

  override onLoad(): void {
    super.onLoad();
    this.monsterImg.setFunc((_skill, slot) => this.show_skill_Index(slot));
  }

  initData(all: readonly PetRecord[], pet: PetRecord, books: readonly GoodsEntry[]): void {
    this.books = books;
    this.chosen = pet;
    this.SelectSX = ALL;
    this.monsterChoose.initData(
      styles.map((btnType) => ({ btnType, str: btnType.slice('BT_SX'.length) || phrase('PetScene.qbu') })),
    );
    this.monsterChoose.set_CallBack((index) => this.showRarity(Number(index)));
    this.showMonsters(all, OPENING);
    this.show();
  }

  // The monsters beside

  isChosen({ Id }: PetRecord): boolean {
    return Id === this.chosen.Id;
  }

  choose(pet: PetRecord): void {
    this.chosen = pet;
    this.initList();
    this.show();
  }

  private showMonsters(all: readonly PetRecord[], seconds: number): void {
    this.all = [...all].sort(inRosterOrder);
    this.currentArray = this.all.filter(
      (pet) => this.SelectSX === ALL || rarityOf(pet) === this.SelectSX - 1,
    );
    this.initList();
    const place = this.currentArray.findIndex((pet) => this.isChosen(pet));
    this.rows.scrollToEntry(Math.max(0, place), seconds);
  }

  /** Where there is no monster of a rarity, the last one stays. */
  private showRarity(choice: number): void {
    this.SelectSX = choice;
    const [first] = this.all.filter((pet) => choice === ALL || rarityOf(pet) === choice - 1);
    this.chosen = first ?? this.chosen;
    this.showMonsters(this.all, OPENING);
    if (first) this.show();
  }

  // What the servers tell

  /** Shows all anew as the monsters, and the player's books, are now. */
  updateLayer(all: readonly PetRecord[], books = this.books): void {
    if (!this.node.active) return;
    this.books = books;
    this.takeMonsters(all);
    this.showTab();
  }

  /** The power of one monster has changed, and nothing else of any monster. */
  upOneDataLayer(petId: number, power: number): void {
    if (petId === this.chosen.Id) this.upCE(power);
    for (const pet of this.all) if (pet.Id === petId) pet.CE = power;
    this.updateLayer(this.all);
  }

  upCE(power: number): void {
    if (this.running) this.monsterImg.upCE(power);
  }

  /** A skill has learned. Its tab has shown that already, and goes on by itself. */
  setSkillBackData([pet]: readonly PetRecord[], books: readonly GoodsEntry[]): void {
    this.books = books;
    if (this.node.active) this.takeMonsters(this.all.map((one) => (one.Id === pet?.Id ? pet : one)));
  }

  reflashTotemList(totems: readonly TotemRecord[], refresh = true): void {
    this.totems.initTotemAllList(totems);
    if (refresh && this.totems.running) this.totems.updateLayers();
  }

  private takeMonsters(all: readonly PetRecord[]): void {
    this.chosen = all.find((pet) => this.isChosen(pet)) ?? this.chosen;
    this.showMonsters(all, REFRESHING);
    this.monsterImg.updateLayer(this.chosen, this.all);
  }

  // Tabs

  /** The player has chosen a tab. */
  onSelectPage(_tab: Toggle, index: string): void {
    this.selectTag = Number(index);
    this.showTab();
  }

  /** Opens the tab of the skills with one of them, counted from 0. */
  show_skill_Index(slot: number): void {
    this.turnTo(Tab.skills);
    this.open(this.skills).initData({ info: this.chosen, skillBook: this.books, selectSkillId: slot });
  }

  private show(): void {
    this.monsterImg.initData(this.chosen, this.all);
    this.showTab();
  }

  private showTab(): void {
    const { chosen: info, all: dataList, tabs } = this;
    const canEvolve = tables.MonsterData[info.MonsterId]?.isEvol !== 0;
    tabs[Tab.evolution]!.node.active = canEvolve;
    this.turnTo(this.selectTag === Tab.evolution && !canEvolve ? Tab.attributes : this.selectTag);
    const { selectTag } = this;
    if (selectTag === Tab.attributes) this.open(this.attributes).initData(info);
    else if (selectTag === Tab.totems) this.open(this.totems).initData({ info });
    else if (selectTag === Tab.skills) this.open(this.skills).initData({ info, skillBook: this.books });
    else if (selectTag === Tab.stars) this.open(this.stars).initData({ curPet: info, dataList });
    else this.askEvolution(info);
  }

  private askEvolution(pet: PetRecord): void {
    this.open(this.pathOf === pet.Id ? this.evolution : null);
    Scut.send({ ActionId: 2137, Id: pet.Id }, (path) => {
      const isWanted = this.running && this.selectTag === Tab.evolution && this.isChosen(pet);
      if (isWanted && 'EvolveLv' in path) this.show_jinhua(path);
    });
  }

  private show_jinhua(path: EvolData): void {
    this.pathOf = this.chosen.Id;
    this.open(this.evolution).initData({ curPet: this.chosen, dataList: this.all, EvolData: path });
  }

  private turnTo(tab: number): void {
    this.selectTag = tab;
    this.tabs[tab]!.on = true;
  }

  /** Shows what belongs to one tab alone. */
  private open<Content extends Component | null>(content: Content): Content {
    const contents: Component[] = [this.attributes, this.totems, this.skills, this.stars, this.evolution];
    for (const other of contents) other.node.active = other === content;
    return content;
  }

  /** Leads back to the roster. */
  override onClose(): void {
    this.turnTo(Tab.attributes);
    scenes.running.at('Game').need<NewPetScene>('NewPetScene').onClickBack();
  }
}
