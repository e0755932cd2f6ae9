import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { GroupBasicData, LegionTechReply } from '../../records';
import type { LegionHeader } from '../LegionHeader';

/** What the legion can do better and better, as all members pay for it. */
export class techScene extends LayerCommon {
  header!: LegionHeader;

  /** `donated` is the row of `GroupDonateData` that the player has just paid. */
  initData(legion: GroupBasicData, _techs: LegionTechReply, _donated = 0): void {
    this.header.show(legion);
  }
}
