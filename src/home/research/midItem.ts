import { Component, type Label, type Node, type RichText, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { MissionCommon } from '../../core/MissionCommon';
import { Scut } from '../../core/net/Scut';
import { phrase } from '../../texts/phrases';
import { judged, levelText, upgradingText } from '../upgrade/wording';
import { workFields } from '../upgrade/work-fields';
import { isMet, type TechRequirement } from './requirements';
import type { Tech } from './techs';

/** The jump that leads to the research centre in the town. */
const toResearchCentre = 10035;

/** What a tech asks for or waits for, with a button where the player can do something about it. */
export class midItem extends Component {
  nameLabel!: RichText;
  yesOrNoSp!: Sprite;
  /** Not met, and met. */
  yesOrNoSpFrame: string[] = [];
  endTimeLabel!: Label;
  /** Makes the running research faster. */
  itemBtn1!: Node;
  /** Leads to what is missing. */
  itemBtn2!: Node;
  BtnInLabel1!: Label;

  /** Shows another tech on the panel. */
  showTech = (_tech: Tech): void => {};
  private requirement!: TechRequirement;

  override onLoad(): void {
    this.every(1, this.doSomething);
  }

  initData(requirement: TechRequirement): void {
    const isRunning = requirement.kind === 'running';
    const met = isMet(requirement);
    this.requirement = requirement;
    this.nameLabel.text = textOf(requirement, met);
    this.yesOrNoSp.node.active = !isRunning;
    this.yesOrNoSp.image = this.yesOrNoSpFrame[met ? 1 : 0] ?? '';
    this.endTimeLabel.node.active = isRunning;
    this.itemBtn1.active = isRunning;
    this.itemBtn2.active = !met;
    this.BtnInLabel1.text = phrase(
      requirement.kind === 'goods' ? ['购买', '購買', 'Buy'] : ['前往', '前往', 'Go'],
    );
    this.doSomething();
  }

  onClickBack(): void {
    const { requirement } = this;
    if (requirement.kind === 'running') Scut.sendFrom(this, { ActionId: 2225, ...workFields(0) });
    else if (requirement.kind === 'centre') MissionCommon.goToScene(toResearchCentre, null, this);
    else if (requirement.kind === 'tech') this.showTech(requirement.tech);
    else CommonData.goToShop('mall');
  }

  /** Runs every second. */
  private doSomething(): void {
    if (this.requirement.kind !== 'running') return;
    this.endTimeLabel.text = CommonData.getTimeFormate(this.requirement.running.LeftTimeStamp);
  }
}

function textOf(requirement: TechRequirement, met: boolean): string {
  const { kind, name } = requirement;
  if (kind === 'running') return upgradingText(name, requirement.running.Level);
  const { has, needs } = requirement;
  if (kind !== 'goods') return `${name} ${levelText(judged(needs, met))}`;
  const { getValueStr } = CommonData;
  return `${name} ${judged(getValueStr(has), met)}/${getValueStr(needs)}`;
}
