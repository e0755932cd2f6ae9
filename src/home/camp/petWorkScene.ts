import {
  type Button,
  Clips,
  Component,
  copy,
  type Label,
  type Node,
  type Prefab,
  type RichText,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { ask } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import type { BuildingEntry } from '../../core/CommonData/state';
import { Forecast } from '../../core/common/Forecast';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { CampRow } from './CampRow';
import { CampSlot } from './CampSlot';
import { type CampStore, line, type Stock } from './CampStore';
import { petWork } from './petWork';
import { allPlaces, nextPlaceLevel, openPlaces } from './places';
import type { CampMonster, CampReply } from './records';

declare module '#engine' {
  interface Scenes {
    petWorkScene: true;
  }
}

/** What is asked of a monster. */
const START = 1;
const STOP = 2;

/** The camps are the buildings 4 to 6, their help texts 7 to 9. */
const HELP = 3;

const IN_A_ROW = 5;

/** Seconds after which the yard shows again what was learnt meanwhile. */
const LESSON = 3;

/** A camp: monsters train in its yard, and the player hands them the experience that it has gathered. */
export class petWorkScene extends Component {
  titleLabel!: Label;
  store!: CampStore;
  /** How many places are taken. */
  label3!: RichText;
  /** The monsters to choose from, and the panel around them. */
  svNode!: infScrollView<readonly CampMonster[]>;
  bigBG!: Node;
  /** What a monster in the yard is made from, and where they walk. */
  petWork!: Prefab;
  petWorking!: Node;
  /** What the places are copies of, and where they stand. */
  boxNode!: Node;
  boxLayout!: Node;

  private readonly collecting = new OneAtATime();
  private readonly yard = new Forecast(
    this,
    () => Scut.ask({ ActionId: 2007, Id: this.camp.id }),
    (reply) => this.initDataContent(reply),
  );
  private camp: BuildingEntry = { id: 0, stage: 0, level: 0 };
  /** In the order of the choice. */
  private monsters: CampMonster[] = [];
  /** The kinds that had nothing left to learn. */
  private fullyGrown: readonly number[] = [];

  override onLoad(): void {
    this.eventHttp();
    this.svNode.setItemUpdateFunc((row, _index, monsters) => row.need(CampRow).updateItem(0, monsters));
    if (CommonData._petWorkScene) this.set_home_type(CommonData._petWorkScene);
    this.clips.play('petWorking');
    this.every(LESSON, this.showProgress);
  }

  private eventHttp(): void {
    Scut.events.add(2007, (reply) => this.initDataContent(reply));
    Scut.events.add(2006, (reply) => {
      this.initDataContent(reply);
      AudioMng.running.playReward();
      this.tellFullyGrown();
    });
    Scut.events.add(2008, (stock) => this.data_init(stock));
  }

  set_home_type(camp: BuildingEntry): void {
    this.camp = camp;
    this.titleLabel.text = camp.name ?? '';
    this.store.room = camp.store ?? 0;
    const open = openPlaces(camp);
    for (let place = 0; place < allPlaces(); place += 1) {
      const box = copy(this.boxNode);
      box.name = String(place);
      box.active = true;
      this.boxLayout.add(box);
      box.need(CampSlot).lock(place >= open);
    }
    Scut.send({ ActionId: 2007, Id: camp.id });
  }

  // What the server tells

  private initDataContent(reply: CampReply): void {
    // A server can be ahead of the game.
    this.monsters = reply.Items.filter(({ MonsterId }) => tables.MonsterData[MonsterId]).sort(inOrder);
    this.fullyGrown = reply.LvUpItems;
    for (const slot of this.slots) slot.free();
    for (const figure of [...this.petWorking.children]) {
      if (!this.trainees.some(({ Id }) => figure.name === String(Id))) figure.destroy();
    }
    for (const trainee of this.trainees) {
      const figure = this.addWorkingPetItem(trainee);
      const { IsAddExp, IsLvUp, AddExp } = trainee;
      if (IsAddExp || IsLvUp) figure.setWinState(AddExp, !IsAddExp);
    }
    this.showChoice();
    this.data_init(reply);
  }

  private data_init(stock: Stock): void {
    this.label3.text = line(phrase('petWorkScene.xlw'), this.trainees.length, openPlaces(this.camp));
    this.store.isTraining = this.trainees.length > 0;
    this.store.data_init(stock);
  }

  private tellFullyGrown(): void {
    if (this.fullyGrown.length === 0) return;
    const names = this.fullyGrown.map((kind) =>
      CommonData.set_lg_func(tables.MonsterData[kind]?.NameId ?? 0),
    );
    toast(this, names.join(phrase(['、', '、', ', '])) + phrase('petWorkScene.ts2'));
  }

  // Training

  private get trainees(): CampMonster[] {
    return this.monsters.filter(({ IsWork }) => IsWork);
  }

  private get slots(): CampSlot[] {
    return this.boxLayout.children.map((box) => box.need(CampSlot));
  }

  /** Gives it a place, and brings it into the yard unless it is there. */
  private addWorkingPetItem(monster: CampMonster): petWork {
    this.slots.find((slot) => slot.monster === null)?.take(monster);
    const name = String(monster.Id);
    const known = this.petWorking.find(name);
    if (known) return known.need(petWork);
    const node = this.petWork.create();
    node.name = name;
    this.petWorking.add(node);
    const figure = node.need(petWork);
    figure.initDataPet(monster.MonsterId);
    return figure;
  }

  /** A tap on a monster of the choice. */
  clickPetGoToWork(monster: CampMonster): void {
    if (monster.IsWork) this.click_pet_woking(monster);
    else if (this.trainees.length >= openPlaces(this.camp)) toast(this, phrase('petWorkScene.ts1'));
    else {
      monster.IsWork = true;
      this.sendData2008(START, monster);
      this.addWorkingPetItem(monster);
      this.showChoice();
      this.tellFullyGrown();
    }
  }

  private click_pet_woking(monster: CampMonster): void {
    ask(this, phrase('petWorkScene.ts4'), () => {
      this.sendData2008(STOP, monster);
      this.stopWorkingPetItem(monster);
    });
  }

  private stopWorkingPetItem({ Id }: CampMonster): void {
    // A reply may have brought a newer record of it since it was tapped.
    for (const monster of this.monsters) if (monster.Id === Id) monster.IsWork = false;
    this.petWorking.find(String(Id))?.destroy();
    this.slots.find(({ monster }) => monster?.Id === Id)?.free();
    this.store.isTraining = this.trainees.length > 0;
    this.store.refresh();
    this.showChoice();
  }

  private sendData2008(Type: typeof START | typeof STOP, { Id }: CampMonster): void {
    this.yard.send(Scut.send({ ActionId: 2008, Id: this.camp.id, Type, MId: Id }));
  }

  /** Every now and then one of the monsters shows what all have learnt since. */
  private showProgress(): void {
    const figures = this.petWorking.children;
    const growth = this.store.countGrowth();
    figures[CommonData.getRandomNum(0, figures.length - 1)]?.need(petWork).addExp(growth);
  }

  // What the player touches

  touchenBox({ node }: Button): void {
    AudioMng.running.playButton();
    const { isLocked, monster } = node.need(CampSlot);
    if (isLocked) toast(this, CommonData.replaceStr(phrase('petWorkScene.ts3'), nextPlaceLevel(this.camp)));
    else if (monster) this.click_pet_woking(monster);
    else {
      this.bigBG.active = true;
      this.showChoice();
    }
  }

  get_exp_Button(): void {
    this.collecting.run(async () => {
      const { ErrorCode } = await Scut.send({ ActionId: 2006, Id: this.camp.id });
      // The reply does not tell of those whom the player has sent to train since.
      if (ErrorCode !== 0 || this.yard.isAhead) await this.yard.check();
    });
  }

  open_info_box(): void {
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, this.camp.id + HELP);
  }

  close_bigBG_box(): void {
    AudioMng.running.playButton();
    this.after(0.1, this.hideChoice);
  }

  closeButton(): void {
    AudioMng.running.playButton();
    this.clips.play('petWorkingClose');
    CommonData.onShowNextScene('Home_tribal_scene');
  }

  private hideChoice(): void {
    this.bigBG.active = false;
  }

  private showChoice(): void {
    if (!this.bigBG.active) return;
    const { monsters } = this;
    const rows = monsters.flatMap((_, at) => (at % IN_A_ROW ? [] : [monsters.slice(at, at + IN_A_ROW)]));
    this.svNode.initItems(rows);
  }

  private get clips(): Clips {
    return this.node.need(Clips);
  }
}

function inOrder(one: CampMonster, other: CampMonster): number {
  const placeOf = ({ MonsterId }: CampMonster): number => tables.MonsterData[MonsterId]?.IndexId ?? 0;
  return placeOf(one) - placeOf(other) || other.Level - one.Level || other.MonsterId - one.MonsterId;
}
