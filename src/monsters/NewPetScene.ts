import { Component, type Node } from '#engine';
import { AudioMng } from '../core/AudioMng';
import { CommonData } from '../core/CommonData';
import { dymaicLoader } from '../core/common/dymaicLoader';
import { KovData } from '../core/KovData';
import { Scut } from '../core/net/Scut';
import type {
  DnaNode,
  GameReplies,
  GoodsEntry,
  PetRecord,
  PlayerRecord,
  ReplyRecord,
  RosterReply,
} from '../core/records';
import { toast } from '../core/toast';
import { phrase } from '../texts/phrases';
import type { slideBtn } from '../ui/controls/slideBtn';
import { celebrate } from '../ui/rewards/celebrate';
import { askForSums } from '../ui/UIControls/bars';
import type { headBarTemplate1 } from '../ui/UIControls/headBarTemplate1';
import type { newMonsterInfoLayer } from './detail/newMonsterInfoLayer';
import type { jinhuaLvUp } from './evolution/jinhuaLvUp';
import type { newPreviewLayer } from './preview/newPreviewLayer';
import { type EvolvedReply, type GoodsReply, goodsOf, type RisenReply } from './records';
import type { ChipScene } from './roster/ChipScene';
import type { MainPetScene } from './roster/MainPetScene';

const MONSTERS = '0';

/** What changes monsters. */
const CHANGES: readonly number[] = [2003, 2004, 2072, 2138, 2139, 2166, 2172];
/** What changes totems. */
const TOTEM_CHANGES: readonly number[] = [2035, 2036, 2041];

/**
 * The player's monsters. The panels of the scene send their requests themselves; the replies all come here, and go on
 * to every panel that they concern.
 */
export class NewPetScene extends Component {
  mainPetScene!: MainPetScene;
  chipScene!: ChipScene;
  newMonsterInfoLayer!: newMonsterInfoLayer;
  newPreviewLayer!: newPreviewLayer;
  jinhuaLvUp!: jinhuaLvUp;
  /** Holds the currency bar. */
  loadNodeB!: Node;
  /** Chooses between monsters and fragments. */
  slideBtn!: slideBtn;

  private books: readonly GoodsEntry[] = [];
  /** All monsters, by their own ids. */
  private owned = new Set<number>();

  override onLoad(): void {
    AudioMng.running.playBigOpen();
    this.slideBtn.onToggleFunc = (place, slide) => this.onClickSwitchScene(place, slide);
    this.slideBtn.scrollToPos(0);
    this.eventHttp();
    // The scene switch has asked for it already.
    const roster = CommonData._sceneNetData;
    if (roster && 'RedItems' in roster) this.onAction2002(roster);
  }

  onClickSwitchScene(place: string, slide: slideBtn): void {
    const isRoster = place === MONSTERS;
    this.mainPetScene.node.active = isRoster;
    this.chipScene.node.active = !isRoster;
    slide.btnLabel.text = phrase(isRoster ? 'AutoTrans.D3004001' : 'PetScene.sp');
    if (isRoster) this.mainPetScene.onScrollToTop();
  }

  /** Closes what lies on top; from the lists it leaves the scene. */
  onClickBack(): void {
    if (this.newPreviewLayer.node.active) this.newPreviewLayer.onClose();
    else if (this.newMonsterInfoLayer.node.active) {
      this.newMonsterInfoLayer.node.active = false;
      this.mainPetScene.node.active = true;
      this.mainPetScene.resetAllData();
    } else {
      this.mainPetScene.seed2002();
      CommonData.onNewShowNextScene(CommonData.goBackSceneName(), false);
    }
  }

  /**
   * Lets a node on a monster's path of evolution rise; a big one eats monsters for it. By the time of the reply the
   * player may look at another monster.
   */
  raise(pet: PetRecord, node: DnaNode, Type: number, food: readonly number[] = []): Promise<ReplyRecord> {
    const request = { PetId: pet.Id, Id: node.Id, Type, MIds: JSON.stringify(food) };
    return Scut.send({ ActionId: 2138, ...request }, (reply) => {
      if (this.running) this.onRisen(pet, reply as RisenReply);
    });
  }

  /** Takes a monster to its next form, or to the next page of its path. */
  evolve(pet: PetRecord): Promise<ReplyRecord> {
    return Scut.send({ ActionId: 2139, Id: pet.Id }, (reply) => {
      if (reply && this.running) this.onEvolved(pet, reply);
    });
  }

  private eventHttp(): void {
    const { mainPetScene: roster, chipScene: fragments, newMonsterInfoLayer: detail } = this;
    const { events } = Scut;

    // Monsters
    events.add(2002, (reply) => this.onAction2002(reply));
    events.add(2003, (reply) => this.showAll(reply));
    events.add(2004, (reply) => {
      this.showAll(reply);
      this.showGoods(reply);
    });
    events.add(2166, ({ Items, Player }) => {
      this.loadHeadBar(Player);
      this.setAllMonster(Items);
    });
    events.add(2172, () => {});

    // Fragments
    events.add(2163, ({ DebrisItems, IsHecDb, Player }) => {
      this.loadHeadBar(Player);
      fragments.setAllMonster(DebrisItems);
      fragments.show_HongDian(IsHecDb);
    });
    events.add(2072, (reply) => {
      this.loadHeadBar(reply.Player);
      fragments.initGetgoods(goodsOf(reply));
      fragments.setAllMonster(reply.DebrisItems);
      Scut.send({ ActionId: 2002 });
    });

    // Totems
    events.add(2040, ({ ItemZhu }) => detail.reflashTotemList(ItemZhu));
    events.add(2035, (reply) => this.onTotems(reply));
    events.add(2036, (reply) => this.onTotems(reply, false));
    events.add(2041, (reply) => {
      this.loadHeadBar(reply.Player);
      this.onTotems(reply);
    });

    // Skills
    events.add(2087, (lesson) => {
      if (!lesson) return;
      const { Items, SkillBookItems, Player } = lesson;
      this.loadHeadBar(Player);
      this.books = SkillBookItems;
      detail.setSkillBackData(Items, SkillBookItems);
      roster.setSkillBackData(Items, SkillBookItems);
    });

    events.addErrorShow((_code, why, _data, action) => {
      toast(this, why);
      this.checkAfter(action);
    }, this);
  }

  /** Things are not as the player sees them, or without an answer it may be done all the same. */
  private checkAfter(action: number): void {
    const isAboutTotems = TOTEM_CHANGES.includes(action);
    if (isAboutTotems) Scut.send({ ActionId: 2040 });
    if (action === 2072) Scut.send({ ActionId: 2163 });
    if (!isAboutTotems && !CHANGES.includes(action)) return;
    Scut.send({ ActionId: 2002 });
  }

  private onAction2002({ Player, SkillBookItems, RedItems, Items, IsHecDb }: RosterReply): void {
    this.loadHeadBar(Player);
    this.books = SkillBookItems ?? this.books;
    this.mainPetScene.setRedItem(RedItems);
    this.setAllMonster(Items);
    this.newMonsterInfoLayer.updateLayer(Items, this.books);
    this.mainPetScene.show_HongDian(IsHecDb);
  }

  private onRisen(pet: PetRecord, { Player, CE, MItems }: RisenReply): void {
    this.loadHeadBar(Player);
    this.showChange(pet, CE, MItems);
    if (MItems.length > 0 && this.jinhuaLvUp.node.active) this.jinhuaLvUp.updataLayer(MItems);
  }

  private onEvolved(pet: PetRecord, { CE, MonsterId, MItems }: EvolvedReply): void {
    const { newMonsterInfoLayer: detail } = this;
    if (detail.isChosen(pet)) detail.upCE(CE);
    const show = (): void => {
      if (this.running) this.showChange(pet, CE, MItems);
    };
    // The new form shows once the animation covers the screen, or cannot be loaded.
    if (MonsterId > 0 && detail.node.active)
      KovData.panelLoadFunc(this, 'prefabs/evolutionLayer', null, MonsterId).then(show, show);
    else show();
  }

  /** A monster has become stronger. The list of all is empty where nothing else has changed. */
  private showChange({ Id }: PetRecord, power: number, all: readonly PetRecord[]): void {
    if (all.length === 0) {
      this.newMonsterInfoLayer.upOneDataLayer(Id, power);
      return;
    }
    this.setAllMonster(all);
    this.newMonsterInfoLayer.updateLayer(all);
  }

  private onTotems({ PetItems, ItemZhu }: GameReplies[2035], refresh = true): void {
    const all = this.mainPetScene.getAllList(PetItems[0]);
    this.setAllMonster(all);
    this.newMonsterInfoLayer.updateLayer(all);
    this.newMonsterInfoLayer.reflashTotemList(ItemZhu, refresh);
  }

  private showAll({ Player, Items, SkillBookItems }: GameReplies[2003]): void {
    this.loadHeadBar(Player);
    this.books = SkillBookItems ?? this.books;
    this.setAllMonster(Items);
    this.newMonsterInfoLayer.updateLayer(Items, SkillBookItems);
  }

  private setAllMonster(monsters: readonly PetRecord[]): void {
    const owned = new Set(monsters.map(({ Id }) => Id));
    const hasLost = [...this.owned].some((id) => !owned.has(id));
    this.owned = owned;
    this.mainPetScene.setAllMonster(monsters, this.books);
    // The totems that they wore are free now.
    if (hasLost) Scut.send({ ActionId: 2040 });
  }

  private showGoods(reply: GoodsReply): void {
    celebrate(this, goodsOf(reply));
  }

  /** Not every reply tells of the player. */
  private async loadHeadBar(player?: PlayerRecord): Promise<void> {
    if (!player) {
      askForSums();
      return;
    }
    CommonData.setPlayerInfo(player);
    const node = await dymaicLoader.instance.load('prefabs/headBarTemplate1', this);
    if (!node) return;
    this.loadNodeB.add(node);
    const bar = node.need<headBarTemplate1>('headBarTemplate1');
    bar.initData(player);
    bar._setClickFunc(() => this.onClickBack());
  }
}
