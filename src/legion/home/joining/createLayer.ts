import { Component, type EditBox, type Label, type ToggleGroup } from '#engine';
import { CommonData } from '../../../core/CommonData';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';

/** Founds a legion. Which names there can be is up to the server. */
export class createLayer extends Component {
  /** A toggle for each flag, in their order. */
  flagList!: ToggleGroup;
  shortEdit!: EditBox;
  longEdit!: EditBox;
  talkEdit!: EditBox;
  moneyLabel!: Label;

  private readonly founding = new OneAtATime();

  override onLoad(): void {
    this.moneyLabel.text = String(CommonData.getConstantData('Group.CreatCost'));
  }

  onClick(): void {
    const { encodeUtf8 } = Scut.Utils;
    this.founding.run(() =>
      Scut.send({
        ActionId: 2102,
        AbbrName: encodeUtf8(this.shortEdit.text),
        GroupName: encodeUtf8(this.longEdit.text),
        GroupDec: encodeUtf8(this.talkEdit.text),
        ImgId: Math.max(0, this.flagList.chosen) + 1,
      }),
    );
  }
}
