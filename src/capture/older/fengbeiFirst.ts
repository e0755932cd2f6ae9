import type { DragonBones, Label, Node, Sprite } from '#engine';
import { tell } from '../../core/ask';
import { CommonData } from '../../core/CommonData';
import type { BuildingEntry } from '../../core/CommonData/state';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import type { HeadRecord } from '../../core/KovData/pictures';
import { Scut } from '../../core/net/Scut';
import { tables } from '../../core/tables/tables';
import { toast } from '../../core/toast';
import { buildingRow } from '../../home/town/buildings';
import { cityItem } from '../../home/town/cityItem';
import type { RingButton } from '../../home/town/middlebutton';
import { Building, topBuildingLevel } from '../../home/town/records';
import { phrase } from '../../texts/phrases';
import { showHead } from '../../ui/cells/refill';

/** The row of `MainCityData` that tells when these buildings open. */
const OPENING = 10181;

const [INFORMATION, UPGRADE, , ENTER] = [0, 1, 2, 3];

/** A building of the town's second era: the prison with the heads of those who sit in it, or the one beside it. */
export class fengbeiFirst extends cityItem {
  /** The heads, one for each place. */
  nuliNode: Sprite[] = [];
  /** What the building is; it shows together with the ring. */
  info!: Node;
  infoLabel!: Label;
  /** Leads to the radar. */
  radar!: Node;
  suoBones!: DragonBones;

  private nuliCount = 0;
  private readonly scans = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    this.node.on('touchStart', (touch) => {
      touch.stop();
      this.touchstartPlayAnimation();
    });
    this.node.on('touchEnd', (touch) => {
      touch.stop();
      this.touchendPlayAnimation();
    });
    this.node.on('touchCancel', () => this.touchcancelPlayAnimation());
    // A touch that ends on open ground closes the ring.
    this.node.parent?.on('touchEnd', () => {
      if (this.home?.selected === this) this.home.touchendSVScene();
    });
  }

  /** Only the name is known of a building of a later era. */
  override initAllData(entry: BuildingEntry): void {
    if (entry.stage === 1) super.initAllData(entry);
    else {
      this.caption.text = entry.name ?? '';
      this.fitPlate();
    }
    this.radar.active = entry.id === Building.prison && entry.level > 0;
  }

  override initAllContent(entry: BuildingEntry, isFriend: boolean): void {
    super.initAllContent(entry, isFriend);
    if (isFriend) this.radar.active = false;
  }

  set_slave_header(captives: readonly HeadRecord[]): void {
    this.nuliCount = captives.length;
    for (const [place, head] of this.nuliNode.entries()) {
      const captive = captives[place];
      head.node.active = captive !== undefined;
      if (captive) showHead(head, captive);
    }
  }

  /** Shows how the lock opens. */
  async play_suo_anim(done: () => void): Promise<void> {
    const { node } = this.suoBones;
    node.active = true;
    await this.suoBones.play('kaisuo');
    node.active = false;
    done();
  }

  // Touches

  override checkIsUnLock(): boolean {
    if (!this.content || this.content.level > 0) return false;
    const level = tables.MainCityData[OPENING]?.xzLevel ?? this.content.xzLevel ?? 0;
    toast(this, CommonData.replaceStr(phrase('Home_tribal_scene.ts3'), level));
    return true;
  }

  override playCancelDBAnimation(): void {
    super.playCancelDBAnimation();
    this.info.active = false;
  }

  /** All of them have a ring. */
  override onEnterScene(): boolean {
    return false;
  }

  protected override openRing(entry: BuildingEntry): Promise<void> {
    this.info.active = true;
    this.infoLabel.text = CommonData.set_lg_func(buildingRow(entry.id, 1)?.dissId ?? 0);
    return super.openRing(entry);
  }

  protected override ringPlace(): readonly [x: number, y: number] {
    return [-10, -35];
  }

  protected override ringButtons(id: number): RingButton[] {
    const view = this.ringButton(phrase('Home_tribal_scene.jy'), ENTER, () => this.gotoPrisonScene());
    return [
      ...(id === Building.prison ? [view] : []),
      this.ringButton(phrase('PetScene.sj'), UPGRADE, () => this.upLevelBuild()),
      this.ringButton(phrase(['信息', '資訊', 'Info']), INFORMATION, () => this.cityInfomation()),
    ];
  }

  override upLevelBuild(): void {
    const { entry } = this;
    if (entry.level >= topBuildingLevel) {
      toast(this, phrase('Home_tribal_scene.ts4'));
      return;
    }
    const town = this.home?.get_allBulidContent() ?? [];
    KovData.panelLoadFunc(this, 'prefabs/cityBulidScene', 'set_bulid_box_info', entry, town);
  }

  override cityInfomation(): void {
    const { biaoNum = 0, level } = this.entry;
    KovData.panelLoadFunc(this, 'prefabs/cityInfomation', 'initContent', biaoNum - (level - 1));
  }

  /** Looks for players to catch, while there is room for them. */
  gotoRadarScene(): void {
    const { maxitem = 0 } = this.entry;
    this.playCancelDBAnimation();
    if (this.nuliCount >= maxitem) {
      tell(this, phrase('Home_tribal_scene.ts5'), () => {});
      return;
    }
    this.scans.run(async () => {
      const { ErrorCode, Data } = await Scut.ask({ ActionId: 2024 });
      if (ErrorCode !== 0 || !this.exists) return;
      const { CurPrison, Items, LeftCount, MaxCount } = Data;
      if (LeftCount === 0) {
        toast(this, phrase('Home_tribal_scene.ts6'));
        return;
      }
      CommonData._fengbeiLevel = maxitem;
      CommonData._ifClickRadar = 1;
      CommonData._catchArray = { CurPrison, Items, LeftCount, MaxCount };
      await CommonData.openScene('RadarScanning');
    });
  }
}
