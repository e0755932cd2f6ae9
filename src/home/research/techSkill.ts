import { Component, type Label, type Node, type RichText, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { lookAgain } from '../../core/common/look-again';
import { Patience } from '../../core/common/Patience';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { MARGIN } from '../town/records';
import type { TechRow } from './records';
import { guideOf, type Tech, techName } from './techs';

/** A tech in the tree of its branch. */
export class techSkill extends Component {
  nameLabel!: Label;
  levelRichText!: RichText;
  skillImg!: Sprite;
  /** What shows while it is being researched, with the time left. */
  work!: Node;
  workTimeLabel!: Label;
  /** The veil over what cannot be researched yet. */
  blackImg!: Node;

  /** Opens the panel of the tech. */
  callBack: ((tech: Tech) => void) | null = null;
  private tech: Tech | null = null;
  private readonly patience = new Patience();

  /** Shows it as it is before the server has told about it. */
  initData(row: TechRow): void {
    this.work.active = false;
    KovData._set_loader_photo(this.skillImg, `techSkill/${row.path}`);
    this.nameLabel.text = techName(row);
    this.setOpen(guideOf(row).length === 0);
  }

  updateSkill(tech: Tech, isOpen: boolean): void {
    this.tech = tech;
    this.setOpen(isOpen);
    this.levelRichText.text = `<color=#3af02c>(<color=#00ff00>${tech.Level}</c>/${tech.cfg.lvlimit})</c>`;
    this.work.active = tech.LeftTimeStamp > 0;
    this.showTime();
  }

  /** Runs every second. At the end of the research it asks how things stand. */
  doSomething(): void {
    const { tech } = this;
    if (!tech || !this.work.active) return;
    this.showTime();
    if (!this.patience.isOver(tech.LeftTimeStamp + MARGIN)) return;
    const known = () => this.tech;
    lookAgain(this, { ActionId: 2216, Type: tech.Type }, known, (branch) =>
      Scut.events.trigger(2216, branch),
    );
  }

  onClickBack(): void {
    if (!this.tech) return;
    if (this.blackImg.active) this.tellWhatIsMissing(this.tech);
    else this.callBack?.(this.tech);
  }

  private tellWhatIsMissing({ skillItems }: Tech): void {
    const missing = skillItems.filter(({ Level }) => Level === 0).map(({ TitleCfg }) => techName(TitleCfg));
    const names = missing.join(phrase(['、', '、', ', ']));
    toast(
      this,
      CommonData.replaceStr(phrase(['请先研究：{0}', '請先研究：{0}', 'First research: {0}']), names),
    );
  }

  private showTime(): void {
    this.workTimeLabel.text = CommonData.getNewTime1(this.tech?.LeftTimeStamp ?? 0);
  }

  private setOpen(isOpen: boolean): void {
    this.blackImg.active = !isOpen;
    this.levelRichText.node.active = isOpen;
  }
}
