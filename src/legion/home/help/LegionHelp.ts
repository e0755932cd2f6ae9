import type { Button } from '#engine';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { LegionHelpList } from '../../records';
import { needsHelp } from './HelpRightItem';
import type { LegionHelpLeft } from './LegionHelpLeft';
import type { LegionHelpRight } from './LegionHelpRight';

/** Members help each other to finish their buildings sooner. */
export class LegionHelp extends LayerCommon {
  LegionHelpLeft!: LegionHelpLeft;
  LegionHelpRight!: LegionHelpRight;
  /** Helps everybody. */
  helpBtn!: Button;

  private readonly help = new OneAtATime();

  initData(help: LegionHelpList): void {
    this.LegionHelpLeft.initData(help);
    this.LegionHelpRight.initData(help);
    this.helpBtn.node.active = help.Items.length > 0;
    this.helpBtn.interactable = help.Items.some(needsHelp);
  }

  onClickAllHelp(): void {
    this.help.run(() => Scut.send({ ActionId: 2247 }));
  }
}
