import type { Button, Label, Node, Prefab, ProgressBar, RichText, Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { phrase } from '../../texts/phrases';
import { ListLayer } from '../../ui/lists/ListLayer';
import { Orders } from '../upgrade/Orders';
import { shareDone } from '../upgrade/share-done';
import { showPrice } from '../upgrade/show-price';
import { workFields } from '../upgrade/work-fields';
import type { TechPriceReply, TechRow } from './records';
import { isMet, requirementsOf, type TechRequirement } from './requirements';
import type { skillDetailLayer } from './skillDetailLayer';
import { effectText, type Tech, techEffect, techName, techRow } from './techs';

/**
 * What the next level of a tech brings and asks for. The player has it researched, or has it at once for diamonds. While
 * it is being researched, the panel leads to what makes that faster.
 */
export class upgradeSkill extends ListLayer<TechRequirement> {
  titleName!: Label;
  skillImg!: Sprite;
  nameRichText!: RichText;
  /** What it improves and by how much, and the combat power that it gives. */
  remakeLabel!: Label;
  remakeRichText!: RichText;
  CERichText!: RichText;
  /** Shows at the highest level. */
  MaxNode!: Node;
  /** Shows while it is being researched, with the button that makes that faster. */
  UpingNode!: Node;
  progressBar2!: ProgressBar;
  progressLabel!: Label;
  speedLabel!: Label;
  /** Shows otherwise: the next level at once, or researched. */
  buttonNode!: Node;
  button1!: Button;
  button2!: Button;
  needTime!: Label;
  skillDetailLayer!: skillDetailLayer;
  spendMoneyMindBox!: Prefab;

  private data: Tech | null = null;
  /** Diamonds for the next level, or for the rest of the research. */
  private price = 0;
  /** How long the research takes in all. */
  private seconds = 0;
  private readonly orders = new Orders(this);

  override onLoad(): void {
    super.onLoad();
    this.every(1, this.showProgress);
  }

  open(tech: Tech): void {
    this.node.active = true;
    this.initData(tech);
  }

  /** The table of its levels closes with it. */
  override onClose(): void {
    this.skillDetailLayer.onClose();
    super.onClose();
  }

  getData(): Tech | null {
    return this.data;
  }

  initData(tech: Tech): void {
    this.data = tech;
    this.orders.close();
    const { TitleCfg, cfg, Level, Type, TypeId } = tech;
    const isHighest = Level === cfg.lvlimit;
    this.titleName.text = techName(TitleCfg);
    KovData._set_loader_photo(this.skillImg, `techSkill/${cfg.path}`);
    this.nameRichText.text = isHighest ? 'MAX' : `${Level}/${cfg.lvlimit}`;
    this.remakeLabel.text = techEffect(TitleCfg);
    this.showGain(cfg, isHighest ? undefined : techRow(Type, TypeId, Level + 1));
    this.showWhatItTakes(tech, isHighest);
    this.showTime(cfg.needtime);
    showPrice(this.button1.node, null);
    this.askPrice(tech);
  }

  // What the next level brings

  private showGain(now: TechRow, next?: TechRow): void {
    const { getValueStr } = CommonData;
    const gain = next ? next.value - now.value : 0;
    const sign = gain >= 0 ? '+' : '';
    this.remakeRichText.text = withGain(
      effectText(now.value, now),
      next && `${sign}${effectText(gain, now)}`,
    );
    this.CERichText.text = withGain(
      getValueStr(now.addce),
      next && `+${getValueStr(next.addce - now.addce)}`,
    );
  }

  // What it asks for

  private showWhatItTakes(tech: Tech, isHighest: boolean): void {
    const isRunning = tech.LeftTimeStamp > 0;
    const isOpen = !isRunning && !isHighest;
    this.MaxNode.active = isHighest && !isRunning;
    this.UpingNode.active = isRunning;
    this.scrollView.node.active = isOpen;
    this.buttonNode.active = isOpen;
    if (!isOpen) return;
    const requirements = requirementsOf(tech);
    const missing = requirements.filter((requirement) => !isMet(requirement));
    this.setAllMonster(requirements);
    // Diamonds pay for goods, not for knowledge.
    this.button1.interactable = !tech.UpSkill && missing.every(({ kind }) => kind === 'goods');
    this.button2.interactable = !tech.UpSkill && missing.length === 0;
  }

  private showProgress(): void {
    if (!this.data || !this.UpingNode.active) return;
    const left = CommonData.secondsUntil(this.data.LeftTimeStamp);
    this.progressBar2.progress = shareDone(left, this.seconds);
    this.progressLabel.text = CommonData.getNewTime2(left);
  }

  private async askPrice(tech: Tech): Promise<void> {
    const { Type, TypeId } = tech;
    // The panel may show another tech by the time of the reply.
    const { ErrorCode } = await Scut.send({ ActionId: 2229, Type, TypeId }, (price) => {
      if (tech === this.data) this.upDataNeedZs(price);
    });
    // Without a price no button would do anything.
    if (ErrorCode !== 0 && tech === this.data) this.onClose();
  }

  private upDataNeedZs({ CostMoney, BuildTime }: TechPriceReply): void {
    this.price = CostMoney;
    showPrice(this.button1.node, CostMoney);
    this.speedLabel.text = phrase(CostMoney > 0 ? 'AutoTrans.3e35c98' : 'AutoTrans.3e4cce0');
    this.showTime(BuildTime);
    this.orders.open();
  }

  private showTime(seconds: number): void {
    this.seconds = seconds;
    this.needTime.text = CommonData.getNewTime2(seconds);
    this.showProgress();
  }

  // What the player does

  /** The scene shows how the branch stands now. */
  onRefused = (): void => {};

  /** Has it researched. */
  onClickYj(): void {
    if (!this.data) return;
    const { Type, TypeId } = this.data;
    this.orders.send({ ActionId: 2217, Type, TypeId });
  }

  /** Has it at once. */
  onClickZsJiaSu(): void {
    if (!this.data) return;
    const { Type, TypeId } = this.data;
    this.orders.buy(this.price, { ActionId: 2218, Type, TypeId });
  }

  /** Makes the research faster, or finishes it when that is free. */
  onClickJs(): void {
    if (this.price === 0) this.orders.send({ ActionId: 2218 });
    else if (this.orders.areOpen) Scut.sendFrom(this, { ActionId: 2225, ...workFields(0) });
  }

  showSkillDetail(): void {
    if (this.data) this.skillDetailLayer.initData(this.data);
  }
}

function withGain(now: string, gain = ''): string {
  return `<color=#b3edf8>${now}</c> <color=#81ff3d>${gain}</color>`;
}
