import {
  animate,
  by,
  Component,
  clock,
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  type ScrollView,
  type Sprite,
} from '#engine';
import { challenge } from '../../../capture/team/challenge';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { KovData } from '../../../core/KovData';
import { Scut } from '../../../core/net/Scut';
import type { FriendHelpReply, FriendHomeReply } from '../../../core/records';
import { toast } from '../../../core/toast';
import { buildingEntries } from '../../../home/town/buildings';
import { cityItem } from '../../../home/town/cityItem';
import { contentFirst } from '../../../home/town/contentFirst';
import { Building } from '../../../home/town/records';
import { phrase } from '../../../texts/phrases';
import { showHead } from '../../../ui/cells/refill';
import { rescueBattle } from '../../rescue.battle';
import type { FriendNode } from './FriendNode';
import type { NewFriendListBox } from './NewFriendListBox';
import type { PetGoodFriendWorking } from './PetGoodFriendWorking';

const GATE = 3;

/** They stand in every town. */
const ALWAYS: readonly number[] = [Building.arena, Building.radar];

/** So many seconds the player's help takes off a construction. */
const SAVED = 300;

const CAPTIVITY = 0;

/** Where in the town there is room for what the player can do, and where the monsters begin their walk. */
const [SQUARE, ROAD] = [[1200, 160] as const, [670, 20] as const];

/** The town of a friend: the player looks round, helps where he can, and frees him if he is a captive. */
export class firendHomeScene extends Component {
  /** One view for each era. The same town stands in whichever shows. */
  home_amphibious_scene!: ScrollView;
  home_crawler_scene!: ScrollView;
  home_tribal_scene!: ScrollView;
  contentFirst!: Prefab;
  /** Who lives here. */
  playInfo!: Node;
  nameLabel!: Label;
  levelLabel!: Label;
  header!: Sprite;
  gradeProgressBar!: ProgressBar;
  progressLabel!: Label;
  battleLabel!: Label;
  /** What the player can do with him, and the monsters that walk about: both stand in the town. */
  friendNode!: FriendNode;
  petWorking!: PetGoodFriendWorking;
  newFriendListBox!: NewFriendListBox;

  private town!: contentFirst;
  private home: FriendHomeReply | null = null;
  /** When the construction ends, in milliseconds of the device's clock. */
  private constructionEnd = 0;
  private readonly rescues = new OneAtATime();

  override onLoad(): void {
    const town = this.contentFirst.create();
    this.town = town.need(contentFirst);
    this.showView(1);
    for (const { node } of [this.petWorking, this.friendNode]) town.add(node);
    this.friendNode.node.moveTo(...SQUARE);
    this.petWorking.node.moveTo(...ROAD);
    Scut.events.add(2045, (home) => {
      if ('Stage' in home) this.initContent(home);
    });
    Scut.events.add(2046, (help) => {
      if ('FriendItem' in help) this.thank(help, phrase('ChatRoom.xlc'));
    });
    Scut.events.add(2047, (help) => {
      if (help) this.showFaster(help);
    });
    AudioMng.running.playMusic();
  }

  override onEnable(): void {
    const { playInfo } = this;
    playInfo.x = playInfo.width;
    animate(playInfo, by(1.5, { x: -playInfo.width }));
  }

  goBackButton(): void {
    AudioMng.running.playButton();
    CommonData.openScene('NewGoodFirends');
  }

  // The town

  initContent(home: FriendHomeReply): void {
    this.home = home;
    this.constructionEnd = clock.now() + 1000 * home.LeftTime;
    CommonData._firendisSlave = home.IsSave;
    this.showView(home.Stage);
    this.showOwner(home.FriendPlayerData);
    this.showBuildings(home);
    this.showMarks(home);
    this.town.showConstruction(home);
    this.petWorking.initData(home.FriendSaveItems);
  }

  private showView(stage: number): void {
    const views = [this.home_amphibious_scene, this.home_crawler_scene, this.home_tribal_scene];
    const shown = views[stage - 1] ?? this.home_amphibious_scene;
    for (const view of views) view.node.active = view === shown;
    if (shown.content === this.town.node) return;
    shown.node.at('view').add(this.town.node);
    shown.content = this.town.node;
  }

  private showOwner(owner: FriendHomeReply['FriendPlayerData']): void {
    showHead(this.header, owner);
    this.nameLabel.text = owner.Name;
    this.levelLabel.text = owner.Level;
    this.gradeProgressBar.progress = owner.Exp / owner.NextExp;
    this.progressLabel.text = `${owner.Exp}/${owner.NextExp}`;
    this.battleLabel.text = owner.CE;
  }

  private showBuildings({ Items, Stage, FriendSlaveOwner }: FriendHomeReply): void {
    const known = Items.filter(({ Id }) => Id !== GATE && !ALWAYS.includes(Id));
    const all = [...known, ...ALWAYS.map((Id) => ({ Id, Level: 1 }))];
    for (const entry of buildingEntries({ Stage, Items: all })) {
      const building = this.town.findBuilding(entry.id)?.need(cityItem);
      building?.initAllContent(entry, true);
      building?.set_type(entry);
    }
    const mainCity = this.town.findBuilding(Building.mainCity)?.need(cityItem);
    mainCity?.initHostData(FriendSlaveOwner);
    mainCity?.set_host_func(() => this.meetCaptor());
  }

  private showMarks(marks: NonNullable<FriendHelpReply['MainCityData']>): void {
    const { IsSteel, UpSpeedCity, BuildId, FriendSlaveOwner } = marks;
    const { SteelCount4, SteelCount5, SteelCount6 } = marks;
    this.town.initCurrenScene(
      IsSteel > 0,
      UpSpeedCity > 0,
      BuildId,
      FriendSlaveOwner,
      SteelCount4,
      SteelCount5,
      SteelCount6,
    );
  }

  // Help

  private showFaster(help: FriendHelpReply): void {
    this.thank(help, phrase('ChatRoom.jzc'));
    // The player may have gone to another friend meanwhile.
    const { Id = CommonData._defendUserId } = help.FriendItem;
    if (!this.home || Id !== CommonData._defendUserId) return;
    if (help.MainCityData) this.showMarks(help.MainCityData);
    const left = Math.round((this.constructionEnd - clock.now()) / 1000);
    if (this.home.LeftTime > 0) this.town.set_new_time(Math.max(0, left - SAVED));
  }

  private thank({ Close, FriendItem }: FriendHelpReply, words: string): void {
    toast(this, `${words}${Close}${phrase('ChatRoom.close')}`);
    this.newFriendListBox.updateCurItem(FriendItem);
  }

  // The friend's captor

  private meetCaptor(): void {
    const captor = this.home?.FriendSlaveOwner;
    if (!captor) return;
    const friend = CommonData._defendUserId;
    const title = phrase('Home_tribal_scene.ts18');
    KovData.panelLoadFunc(this, 'prefabs/hostToolBox', 'initData', title, captor, CAPTIVITY);
    KovData.panelLoadFunc(this, 'prefabs/hostToolBox', 'set_btn_count', [phrase('Home_tribal_scene.jy')]);
    KovData.panelLoadFunc(this, 'prefabs/hostToolBox', 'set_all_btn_func', [
      () => this.rescue(friend, captor.Id),
    ]);
  }

  private rescue(friend: number, captor: number): void {
    if (!CommonData._firendisSlave) {
      toast(this, phrase('GoodFirends.ajj'));
      return;
    }
    this.rescues.run(() => challenge(this, { Id: captor, Type: 1 }, rescueBattle.type, friend));
  }
}
