import { Component, type DragonBones, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { add0 } from '../../core/CommonData/time';
import { readMonsterItem } from '../../core/tables/ids';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import { pictureOf } from '../../ui/cells/getgood';
import { showPicture } from '../../ui/cells/refill';
import { sparkle } from '../../ui/cells/sparkle';
import { lightStars } from '../../ui/cells/stars';
import { dayName } from '../day-name';
import { EntryState } from '../records';
import { rowOf, type SignInDay, shownGoods } from './days';

/** The quality that sparkles. */
const PRECIOUS = 3;

/** A day of the month as older screens show it. */
export class signInMonthItem extends Component {
  dayLabel!: Label;
  countLabel!: Label;
  /** The ground of the icon, the icon, and the frame around it. */
  bgSprite!: Sprite;
  signSprite!: Sprite;
  frameSprite!: Sprite;
  /** The frames by quality, and those of totems by their stars. */
  frames: string[] = [];
  /** The grounds of monsters and fragments by quality. */
  grounds: string[] = [];
  suipian!: Node;
  hadGet!: Node;
  /** Around a day that can be signed, and on what is precious. */
  texiao!: DragonBones;
  xingmu!: DragonBones;
  VIPLabel!: Label;
  ItemBlackLayout!: Node;
  ItemLightLayout!: Node;
  moonSpriteBG!: Node;
  labelBG!: Node;
  levelLabel!: Label;

  private day!: SignInDay;
  private choose: (day: SignInDay) => void = () => {};

  init(day: SignInDay): void {
    const { value1 = 0, VipLevel = 0 } = rowOf(day) ?? {};
    const isOpen = day.State === EntryState.claimable;
    const isSigned = day.State === EntryState.claimed;
    this.day = day;
    this.dayLabel.text = dayName(value1);
    this.showGoods();
    this.signSprite.grey = isSigned;
    this.hadGet.active = isSigned || (VipLevel > 0 && day.VIPRewardState === 1 && !isOpen);
    this.VIPLabel.node.active = VipLevel > 0;
    this.VIPLabel.text = CommonData.replaceStr(phrase(['VIP{0}双倍', 'VIP{0}雙倍', 'VIP{0} ×2']), VipLevel);
    this.texiao.node.active = isOpen;
    if (!isOpen) return;
    this.texiao.path = 'allBones/qiandao/qiandao';
    this.texiao.play('qiandao', { loop: true });
  }

  set_finish_fun(choose: (day: SignInDay) => void): void {
    this.choose = choose;
  }

  click_ok_button(): void {
    this.choose(this.day);
  }

  private showGoods(): void {
    const { Id = 0, Count = 0 } = shownGoods(this.day) ?? {};
    const [kind = ''] = String(Id);
    const quality = tables.PropsItemsData[Id]?.value5 ?? 0;
    const totem = tables.TotemData[Id];
    this.countLabel.text = Count;
    this.suipian.active = kind === '8';
    showPicture(this.signSprite, totem ? `tutengIcon/tuteng${add0(totem.type)}` : pictureOf(Id));
    this.bgSprite.image = '78'.includes(kind) ? (this.grounds[quality] ?? '') : '';
    if (totem) showPicture(this.bgSprite, `tutengIcon/tutengdi_${totem.location}`);
    this.frameSprite.image = this.frames[totem ? Math.max(0, totem.start - 2) : quality] ?? '';
    sparkle(this.xingmu, quality === PRECIOUS);
    this.showMoons(kind === '7', totem?.start ?? readMonsterItem(Id).Star);
  }

  /** The stars of a monster, on a ground of their own, and its level; a totem has the lit ones alone. */
  private showMoons(isMonster: boolean, stars: number): void {
    for (const node of [this.ItemBlackLayout, this.moonSpriteBG, this.labelBG]) node.active = isMonster;
    this.levelLabel.text = 1;
    this.ItemLightLayout.active = stars > 0;
    lightStars(this.ItemLightLayout, stars);
  }
}
