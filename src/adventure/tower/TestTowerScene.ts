import { Component, Label, type Node, type ScrollView, Sprite, scenes } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { Latest } from '../../core/common/Latest';
import { lookAgain } from '../../core/common/look-again';
import { onNewDay } from '../../core/common/new-day';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { toast } from '../../core/toast';
import { type ListSettings, LongList } from '../../ui/lists/LongList';
import { FloorState, type TowerFloorsReply, type TowerListReply } from './records';
import type { towerInfoBox } from './towerInfoBox';
import { towerTableViewCell } from './towerTableViewCell';

declare module '#engine' {
  interface Scenes {
    TestTowerScene: true;
  }
}

/** What the tower is called where a defeat leads back to it. */
const RETURN_CODE = 5;
const HELP = 6;

/** The room above the highest floor, and below the lowest one. */
const ROOF = 250;
const GROUND = 92;

const TAB_COLORS = { chosen: '#f4fe8d', other: '#e2e6ef' };

/** Rising to a floor takes so many seconds for each one below it, and at most a second. */
const PACE = 0.1;

/** The tower to which the player comes back from elsewhere, as from the shop after a defeat. */
let towerBehind: number | null = null;

scenes.onChange((name) => {
  if (name === 'NewBattle') return;
  if (name === 'TestTowerScene') {
    KovData._towerPage ??= towerBehind;
    return;
  }
  // Elsewhere fight also those who are not admitted there.
  towerBehind = name === 'Home_tribal_scene' ? null : (KovData._towerPage ?? towerBehind);
  KovData._towerPage = null;
});

/** Three towers to be climbed, floor by floor. */
export class TestTowerScene extends Component implements ListSettings {
  // See `ListSettings`. The floors lie in the content of the view, the highest first.
  spawnCount = 0;
  spacing = 5;
  bufferZone = 0;
  scrollView!: ScrollView;
  towerTableViewCell!: Node;
  roof!: Node;
  /** What lies behind the tower and moves with it, one picture for each, and the sky above that. */
  backgroundSp!: Sprite;
  backgroundSpritemFrame: string[] = [];
  sky!: Node;
  /** A tab for each tower, and how it looks: one of the others, and the chosen one. */
  allButton!: Node;
  selectSpritemFrame: string[] = [];
  /** What the server says of the chosen tower. */
  contentLabel!: Label;
  towerInfoBox!: towerInfoBox;
  /** The panel from which a team is sent on its way. */
  sweeping!: Node;

  private reply: TowerFloorsReply | null = null;
  /** The tower whose floors show. */
  private shownTower = 0;
  private readonly towers = new Latest();
  private list: LongList | null = null;
  /** Whether the player has seen the floor to challenge. */
  private hasSeenGoal = false;

  override onLoad(): void {
    CommonData._losebgScene = RETURN_CODE;
    AudioMng.running.playMusic();
    Scut.events.add(2061, (reply) => this.showTowers(reply));
    Scut.send({ ActionId: 2061 });
    onNewDay(this, () => this.lookAgain());
  }

  /** The land moves with the floors. */
  override update(): void {
    const { maxOffset, offset } = this.scrollView;
    this.backgroundSp.node.y = offset.y - maxOffset.y;
  }

  // The towers

  private lookAgain(): Promise<boolean> {
    return lookAgain(
      this,
      { ActionId: 2061 },
      () => KovData._towerBtnInfo,
      (reply) => this.showTowers(reply),
    );
  }

  private showTowers(reply: TowerListReply): void {
    KovData._towerBtnInfo = reply.Items;
    KovData._towerClearList = reply;
    const page = KovData._towerPage;
    const chosen = reply.Items.find(({ Id, State }) => (page ? Id === page : State === 1));
    if (chosen) this.set_allButton_sprite(chosen.Id - 1);
    else AudioMng.running.playBigOpen();
  }

  click_first_button(): void {
    this.choose(0);
  }

  click_second_button(): void {
    this.choose(1);
  }

  click_third_button(): void {
    this.choose(2);
  }

  private choose(index: number): void {
    AudioMng.running.playButton();
    this.hasSeenGoal = false;
    this.set_allButton_sprite(index);
  }

  /** Goes to a tower. Where the server refuses its floors, the player stays at the one that shows. */
  async set_allButton_sprite(index: number): Promise<void> {
    const tower = KovData._towerBtnInfo?.[index];
    if (!tower) return;
    if (tower.State === 0) {
      toast(this, tower.ActOpen);
      return;
    }
    this.markTower(tower.Id);
    const isLatest = this.towers.begin();
    const isWanted = (): boolean => this.exists && isLatest();
    const { ErrorCode } = await Scut.send({ ActionId: 2058, Id: tower.Id }, (floors) => {
      if (!isWanted()) return;
      this.shownTower = tower.Id;
      this.initList(floors);
    });
    if (ErrorCode !== 0 && this.shownTower && isWanted()) this.markTower(this.shownTower);
  }

  private markTower(tower: number): void {
    KovData._towerPage = tower;
    for (const [at, tab] of this.allButton.children.entries()) {
      const isChosen = at === tower - 1;
      tab.at('sp', Sprite).image = this.selectSpritemFrame[Number(isChosen)]!;
      tab.at('Label', Label).color = TAB_COLORS[isChosen ? 'chosen' : 'other'];
    }
    this.backgroundSp.image = this.backgroundSpritemFrame[tower - 1] ?? '';
    this.contentLabel.text = KovData._towerBtnInfo?.[tower - 1]?.ActOpen ?? '';
  }

  // The floors

  /** The roof has as much room as it takes for the lowest floor to stand on the ground. */
  get margins(): [number, number] {
    const view = this.scrollView.content?.parent?.height ?? 0;
    const floors = this.reply?.TowerLayerItem.length ?? 0;
    return [Math.max(ROOF, view - GROUND - floors * this.step - this.spacing), GROUND];
  }

  private initList(reply: TowerFloorsReply): void {
    const isFirst = this.reply === null;
    this.reply = reply;
    KovData._towerClearList = reply;
    CommonData._buyCount = reply.TowerItems[0]?.BuyCount ?? 0;
    const floors = reply.TowerLayerItem;
    this.list ??= new LongList(this, this.towerTableViewCell, (row, index) => this.fill(row, index));
    this.list.show(floors.length);
    this.roof.y = -this.margins[0];
    this.sky.height = this.scrollView.content!.height;
    if (isFirst) this.scrollView.scrollToBottom();
    this.set_location();
  }

  private fill(row: Node, index: number): void {
    const { TowerLayerItem: floors, CurMopUpId } = this.reply!;
    row.need(towerTableViewCell).updataItem(floors[floors.length - 1 - index]!, CurMopUpId);
  }

  /** Brings the floor to challenge into sight, once: who looks around then stays where he is. */
  private set_location(): void {
    if (this.hasSeenGoal) return;
    this.hasSeenGoal = true;
    const locked = this.reply!.TowerLayerItem.findIndex(({ State }) => State === FloorState.locked);
    if (locked < 0) return;
    const { scrollView } = this;
    scrollView.scrollTo({ y: scrollView.maxOffset.y - this.step * (locked - 1) }, Math.min(1, PACE * locked));
  }

  private get step(): number {
    return this.towerTableViewCell.height + this.spacing;
  }

  // The buttons around it

  goSaoDan(): void {
    AudioMng.running.playButton();
    this.sweeping.active = true;
  }

  open_info_box(): void {
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, HELP);
  }

  open_towerInfo_box(): void {
    AudioMng.running.playButton();
    if (KovData._towerPage) this.towerInfoBox.initData(KovData._towerPage);
  }

  close_btn(): void {
    AudioMng.running.playopen();
    CommonData.onShowNextScene('Home_tribal_scene');
  }
}
