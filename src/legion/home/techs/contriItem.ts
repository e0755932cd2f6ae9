import {
  animate,
  by,
  Component,
  copy,
  Label,
  type Node,
  parallel,
  type Sprite,
  sequence,
  to,
  wait,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import { phrase } from '../../../texts/phrases';
import { payIn } from '../../../ui/boxes/pay-in';
import { showPicture } from '../../../ui/cells/refill';
import type { techContriLayer } from './techContriLayer';
import type { DonationRow } from './techs';

/** Something that the player can donate for a tech, with its price and what it brings. */
export class contriItem extends Component {
  titleLable!: Label;
  /** What the tech, the legion and the player gain. */
  countList!: Label[];
  icon!: Sprite;
  /** For sun, and for diamonds. */
  iconFrames!: string[];
  needLabel!: Label;
  /** What the texts that rise from the row are copies of. */
  moveLabel!: Node;

  private donation!: DonationRow;
  private layer!: techContriLayer;
  /** For which tech the player has donated it last. */
  private tech = 0;

  initData(donation: DonationRow, layer: techContriLayer): void {
    this.donation = donation;
    this.layer = layer;
    this.titleLable.text = CommonData.set_lg_func(donation.nameid);
    const gains = [donation.tecexp, donation.groupexp, donation.contribute];
    for (const [index, gain] of gains.entries()) this.countList[index]!.text = `+${gain}`;
    showPicture(this.icon, this.iconFrames[donation.costtype === 1 ? 0 : 1]);
    this.needLabel.text = CommonData.getValueStr(donation.cost);
  }

  onClick(): void {
    const { layer, donation } = this;
    layer.donations.run(() => {
      this.tech = layer._techdata.TypeId;
      return payIn(layer, Scut.send({ ActionId: 2175, Type: this.tech, Id: donation.rowid }));
    });
  }

  /** The player has donated this: what it has brought rises from the row, unless he looks at another tech by now. */
  showAction(): void {
    if (this.layer._techdata.TypeId !== this.tech) return;
    const { tecexp, groupexp, contribute } = this.donation;
    const gains = [
      phrase([`兵团科技+${tecexp}`, `兵團科技+${tecexp}`, `Tech EXP +${tecexp}`]),
      phrase([`兵团经验+${groupexp}`, `兵團經驗+${groupexp}`, `Legion EXP +${groupexp}`]),
      phrase([`贡献度+${contribute}`, `貢獻度+${contribute}`, `Contribution +${contribute}`]),
    ];
    for (const [index, gain] of gains.entries()) this.raise(gain, index);
  }

  private raise(gain: string, index: number): void {
    const node = copy(this.moveLabel);
    Object.assign(node, { active: true, scale: 0, opacity: 0, y: node.y - 2 * index });
    this.node.add(node);
    node.need(Label).text = gain;
    animate(
      node,
      sequence(
        wait(0.2 * index),
        parallel(
          to(0.3, { scale: 1 }, (time) => time ** 0.3),
          to(0.3, { opacity: 255 }),
        ),
        parallel(by(0.8, { y: 100 }, 'sineOut'), to(0.5, { opacity: 0 })),
        () => node.destroy(),
      ),
    );
  }
}
