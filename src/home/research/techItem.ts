import { type Button, type Clips, Component, type Label, type Node } from '#engine';
import { CommonData } from '../../core/CommonData';
import { Scut } from '../../core/net/Scut';
import { toast } from '../../core/toast';
import { phrase } from '../../texts/phrases';
import { Branch, type TechOverviewItem } from './records';

/** The constants with the player levels that open the branches. */
const openings = {
  [Branch.development]: 'kejifazhan',
  [Branch.monsters]: 'kejighuaishou',
  [Branch.conquest]: 'kejizhengcheng',
} as const;

/** Leads to the tree of a branch. While something is being researched there, it is in motion. */
export class techItem extends Component {
  sp!: Clips;
  lizi!: Node;
  lockNode!: Node;
  lockLabel!: Label;
  /** It rests until the branch is known. */
  btn!: Button;

  private branch = 0;

  initData({ Type, State }: TechOverviewItem): void {
    const isLocked = State === 0;
    const isBusy = State > 1;
    this.branch = Type;
    this.btn.interactable = true;
    this.lockNode.active = isLocked;
    this.lizi.active = isBusy;
    if (isBusy) this.sp.play('runUpDown');
    else this.sp.stop();
    const opening = Object.entries(openings).find(([branch]) => Number(branch) === Type)?.[1];
    const level = opening && CommonData.getConstantData(opening);
    this.lockLabel.text = CommonData.replaceStr(
      phrase(['Lv.{0}级解锁', 'Lv.{0}級解鎖', 'Opens at Lv.{0}']),
      level ?? '',
    );
  }

  onCilckBtn(): void {
    if (this.lockNode.active) toast(this, this.lockLabel.text);
    else Scut.send({ ActionId: 2216, Type: this.branch });
  }
}
