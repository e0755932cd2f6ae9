import {
  animate,
  type Clips,
  Component,
  type DragonBones,
  type Label,
  type Node,
  type ProgressBar,
  wait,
} from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { KovData } from '../../core/KovData';
import type { PlayerRecord } from '../../core/records';
import { ItemId } from '../../core/tables/ids';
import { chooseRoom } from '../../shops/rooms';
import { phrase } from '../../texts/phrases';
import type { playerInfoBox } from '../../ui/information/playerInfoBox';
import { explainItem } from '../../ui/information/while-held';

const HELP = 5;
/** What `_shopScene` is while monsters are drawn. */
const DRAW = 2;
const FULL_LUCK = 50;

/** The older monster draw: radars find monsters for batteries and diamonds. */
export class cMosterScene extends Component {
  /** Plain batteries, nuclear ones, diamonds; and where a finger asks what they are. */
  dc1Label!: Label;
  dc2Label!: Label;
  dc3Label!: Label;
  openLi!: Node;
  openHe!: Node;
  openDiamond!: Node;
  infoBox!: playerInfoBox;

  luckyNum!: Label;
  luckytitle!: Label;
  gradeProgressBar!: ProgressBar;
  /** Glows when luck is full. */
  leidaDragonBones!: DragonBones;
  radar!: Clips;
  /** The offer of scans. Whoever leaves buys none any more. */
  costs!: Node;

  private userInfo: PlayerRecord | null = null;
  private readonly exits = new OneAtATime();

  override onLoad(): void {
    this.set_user_info(CommonData.getPlayerInfo());
    CommonData._shopScene = DRAW;
    this.radar.play('chouGuaijinru');
    AudioMng.running.playBigOpen();
    explainItem(this.openLi, 10006, this.infoBox);
    explainItem(this.openHe, 10007, this.infoBox);
    explainItem(this.openDiamond, ItemId.diamonds, this.infoBox);
  }

  /** Luck follows the finds on the radar, not the records that come with them. */
  set_user_info(player: PlayerRecord | null): void {
    if (!player) return;
    const isFirst = !this.userInfo;
    this.userInfo = player;
    this.dc1Label.text = player.Libattery;
    this.dc2Label.text = player.Hebattery;
    this.dc3Label.text = player.Money;
    if (!isFirst) return;
    CommonData._luckCount = player.Luck;
    this.set_luck(player.Luck);
  }

  get_user_info(): PlayerRecord | null {
    return this.userInfo ?? CommonData.getPlayerInfo();
  }

  set_luck(luck: number): void {
    const { gradeProgressBar, leidaDragonBones } = this;
    this.luckyNum.text = luck;
    this.luckytitle.text = `${phrase('ChouJiang.ts1')}${FULL_LUCK + 1 - luck}${phrase('ChouJiang.ts2')}`;
    gradeProgressBar.progress = luck / FULL_LUCK;
    if (gradeProgressBar.bar) gradeProgressBar.bar.active = luck > 0;
    if (luck < FULL_LUCK) return;
    leidaDragonBones.node.active = true;
    leidaDragonBones.play('leidatexiao', { loop: true });
  }

  open_info_box(): void {
    KovData.panelLoadFunc(this, 'prefabs/helpInfomationBox', null, HELP);
  }

  goBack(): void {
    this.exits.run(async () => {
      AudioMng.running.playButton();
      this.costs.active = false;
      this.radar.play('chouGuaituichu');
      await animate(this, wait(1));
      CommonData._shopScene = 0;
      CommonData.onShowNextScene('Home_tribal_scene');
    });
  }

  addDiamond(): void {
    AudioMng.running.playButton();
    chooseRoom('diamondRoom');
    // The shop's back button leads here again.
    CommonData.pushScennName('RadarDraw');
    CommonData.openScene('ShopScene');
  }
}
