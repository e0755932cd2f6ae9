import { Component, type Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { Latest } from '../../../core/common/Latest';
import { MissionCommon } from '../../../core/MissionCommon';
import { Scut } from '../../../core/net/Scut';
import type { PlayerRecord } from '../../../core/records';
import { toast } from '../../../core/toast';
import type { playerInfomation } from '../../../home/player/playerInfomation';
import { phrase } from '../../../texts/phrases';
import type { totemPetBG } from '../pet-totems/totemPetBG';
import type { mainPetBG } from './mainPetBG';
import type { splinterScene } from './splinterScene';

/** What `_shopScene` is while this scene runs. */
const SCREEN_CODE = 5;

/** What `_smallSceneId` is when the player is to be led to the totems. */
const TO_TOTEMS = 5;

const Page = { attributes: 1, totems: 2, levelUp: 3, starUp: 4 } as const;

/** The older screen of the player's monsters. */
export class PetScene extends Component {
  /** The lists of monsters and of free totems. */
  mainPetBG!: mainPetBG;
  totemPetBG!: totemPetBG;
  /** The card of the selected monster, its two lower halves, and what shows in its place while it eats others. */
  rightPetBOXBG!: Node;
  attributeBottomBG!: Node;
  totemBottomBG!: Node;
  rightUpBoxBG!: Node;
  /** The buttons of the pages, in their order. */
  allRightBtn: Node[] = [];
  /** Monsters or fragments. */
  toggleGroup!: Node;
  splinterScene!: splinterScene;
  /** Says that fragments can become a monster. */
  redIconSp!: Node;
  /** Lies behind the pages on which monsters are eaten. */
  littlebg!: Node;
  petlead!: Node;
  playerInfomation!: playerInfomation;

  private clickStat: number = Page.attributes;
  private readonly visits = new Latest();

  override onLoad(): void {
    CommonData._shopScene = SCREEN_CODE;
    AudioMng.running.playBigOpen();
    this.node.on('touchStart', (touch) => {
      touch.stop();
      this.mainPetBG.hidden_selectTypeBox();
    });
    this.playerInfomation.set_user_info(CommonData.getPlayerInfo());
    this.refresh().then(() => this.after(0.1, this.followJump));
  }

  /** Asks for all monsters and shows them. */
  async refresh(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2002 });
    if (ErrorCode !== 0 || !this.exists) return;
    this.redIconSp.active = Data.IsHecDb;
    this.showPlayer(Data.Player);
    this.mainPetBG.set_all_Monster_number(Data.Items);
    if (this.clickStat === Page.totems) this.totemPetBG.totemBottomBG.initContent();
  }

  showPlayer(player: PlayerRecord | undefined): void {
    CommonData.setPlayerInfo(player);
    this.playerInfomation.set_user_info(player);
  }

  // Pages

  attributeButton(): void {
    if (this.turnTo(Page.attributes)) this.mainPetBG.attributeBtn();
  }

  totemButton(): void {
    AudioMng.running.playButton();
    if (!this.turnTo(Page.totems)) return;
    this.mainPetBG.goBackAllButtonWay();
    Scut.send({ ActionId: 2040 }, ({ ItemZhu }) => {
      if (this.exists) this.totemPetBG.initContent(ItemZhu);
    });
  }

  upgradeButton(): void {
    if (!this.turnTo(Page.levelUp)) return;
    this.logicalProcessing(Page.levelUp);
    this.mainPetBG.monsterUpLevelWay();
  }

  starUpButton(): void {
    if (!this.turnTo(Page.starUp)) return;
    this.logicalProcessing(Page.starUp);
    this.mainPetBG.monsterUpStarWay();
  }

  // Monsters or fragments

  petButton(): void {
    this.visits.forget();
    this.showFragments(false);
    this.mainPetBG.goBackAllButtonWay();
    this.mainPetBG.fenzhuangHS();
  }

  async debrisButton(): Promise<void> {
    const isWanted = this.visits.begin();
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2163 });
    if (ErrorCode !== 0 || !this.exists || !isWanted()) return;
    this.splinterScene.get_NetWork_info(Data.DebrisItems);
    if (this.splinterScene.get_count() === 0) {
      toast(this, phrase('PetScene.ts21'));
      return;
    }
    this.mainPetBG.hidden_selectTypeBox();
    this.showFragments(true);
    this.splinterScene.set_first_item();
  }

  /** Shows the monster that fragments have become. */
  async showNewest(): Promise<void> {
    const known = new Set(this.mainPetBG.get_all_pet_list().map(({ Id }) => Id));
    await this.refresh();
    // The player may have gone to another page meanwhile.
    if (!this.exists || this.clickStat !== Page.attributes) return;
    const newest = this.mainPetBG.get_all_pet_list().find(({ Id }) => !known.has(Id));
    if (newest) this.zhaohuan_button(newest.Id);
    else this.petButton();
  }

  private zhaohuan_button(petId: number): void {
    this.petButton();
    this.mainPetBG.soplinter_loaction(petId);
  }

  // Other buttons

  open_info_box(): void {
    AudioMng.running.playopen();
    this.petlead.active = true;
  }

  close_button(): void {
    AudioMng.running.playButton();
    CommonData.onShowNextScene('Home_tribal_scene');
  }

  /** Whether it was another page. */
  private turnTo(page: number): boolean {
    if (page === this.clickStat) return false;
    this.visits.forget();
    this.clickStat = page;
    this.cycleJudgment();
    return true;
  }

  private cycleJudgment(): void {
    const { clickStat } = this;
    const isFeeding = clickStat === Page.levelUp || clickStat === Page.starUp;
    this.toggleGroup.active = clickStat === Page.attributes;
    this.mainPetBG.node.active = clickStat !== Page.totems;
    this.totemPetBG.node.active = clickStat === Page.totems;
    this.rightPetBOXBG.active = !isFeeding;
    this.rightUpBoxBG.active = isFeeding;
    this.littlebg.active = isFeeding;
    this.attributeBottomBG.active = clickStat === Page.attributes;
    this.totemBottomBG.active = clickStat === Page.totems;
    for (const [index, button] of this.allRightBtn.entries()) {
      button.at('whiteNode').active = index === clickStat - 1;
    }
  }

  private logicalProcessing(page: number): void {
    for (const name of ['levelNode', 'levelUpNode']) {
      this.rightUpBoxBG.at(name).active = page === Page.levelUp;
    }
    for (const name of ['moonLabelNode', 'moonLevelNode']) {
      this.rightUpBoxBG.at(name).active = page === Page.starUp;
    }
  }

  private showFragments(areShown: boolean): void {
    this.splinterScene.node.active = areShown;
    this.mainPetBG.node.active = !areShown;
    this.rightPetBOXBG.active = !areShown;
    this.attributeBottomBG.active = !areShown;
    for (const button of this.allRightBtn) button.active = !areShown;
    for (const [index, toggle] of this.toggleGroup.children.entries()) {
      toggle.children[1]!.active = index === Number(areShown);
    }
  }

  private followJump(): void {
    if (MissionCommon._smallSceneId !== TO_TOTEMS) return;
    MissionCommon._smallSceneId = null;
    this.totemButton();
  }
}
