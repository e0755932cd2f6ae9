import type { Label } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { headerSp } from '../../../ui/cells/headerSp';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { GAItem } from '../../records';
import type { checkApplyLayer } from './checkApplyLayer';

/** Somebody who wants to join. */
export class btcaTableViewCell extends BoxRow<GAItem> {
  header!: headerSp;
  nameLabel!: Label;
  ceLabel!: Label;
  lvLabel!: Label;
  list!: checkApplyLayer;

  override initData(applicant: GAItem): void {
    this.header.initPhoto(applicant);
    this.nameLabel.text = applicant.Name;
    this.ceLabel.text = CommonData.toThousands(applicant.CE);
    this.lvLabel.text = `Lv.${applicant.Level}`;
  }

  onClickYes(): void {
    this.list.answer([this.data], true);
  }

  onClickNo(): void {
    this.list.answer([this.data], false);
  }
}
