import { Component, type Label, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import { showPicture } from '../../ui/cells/refill';
import type { UserItem } from '../../ui/cells/UserItem';
import { nameWithLegion } from '../../ui/information/player-texts';
import type { PvpReport } from './records';
import { colorOf, isOverSite, resultFor, sideOf, sitePicture } from './report-texts';

/** One side of a fight between players. Who held the site that it was over is shown as that site. */
export class pvpUserHead extends Component {
  head!: UserItem;
  pvpActImg!: Sprite;
  /** How the fight has ended for this side. */
  pvpActTypeName!: Label;
  nameLabel!: Label;
  CE!: Label;
  /** How many monsters there were, and their health. */
  life!: Label;
  hp!: Label;

  initData(report: PvpReport, isAttacker: boolean): void {
    const side = sideOf(report, isAttacker ? 'C' : 'D');
    const isSite = isOverSite(report) && report.MinesUserId !== 0 && report.MinesUserId === side.UserId;
    this.head.node.active = !isSite;
    this.pvpActImg.node.active = isSite;
    if (isSite) showPicture(this.pvpActImg, sitePicture(report.TypeId));
    else this.head.initData(side);
    const result = resultFor(report, isAttacker);
    this.pvpActTypeName.text = phrase(result.textKey);
    this.pvpActTypeName.color = colorOf(result);
    this.nameLabel.text = nameWithLegion(side);
    this.CE.text = CommonData.toThousands(side.CE);
    this.life.text = side.MCount;
    this.hp.text = CommonData.toThousands(side.HpNum);
  }
}
