import type { Label, Node, Prefab, Sprite } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { CommonData } from '../../../core/CommonData';
import { Scut } from '../../../core/net/Scut';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { getgood } from '../../../ui/cells/getgood';
import { showPicture } from '../../../ui/cells/refill';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { RobParkingScene } from '../RobParkingScene';
import type { OfferingRecord } from '../records';
import type { jtSelectPetBox } from './jtSelectPetBox';

/** An offering of the player's. */
export class artifactJT extends BoxRow<OfferingRecord> {
  /** Holds its cell. */
  header!: Node;
  getgood!: Prefab;
  titleLabel!: Label;
  contentLabel!: Label;
  /** How long it lasts. */
  timerLabel!: Label;
  /** What it yields in an hour, and of what. */
  totalLabel!: Label;
  sunIcon!: Sprite;
  btnName!: Label;

  box!: jtSelectPetBox;
  altar!: RobParkingScene;
  private cell: getgood | null = null;

  override initData({ SQId, IsState }: OfferingRecord): void {
    this.cell ??= this.addCell();
    this.cell.initData(SQId);
    const { NameId = 0, DesId = 0, value1 = 0, value2 = 0, value3 = 0 } = tables.PropsItemsData[SQId] ?? {};
    this.titleLabel.text = CommonData.set_lg_func(NameId);
    this.contentLabel.text = CommonData.set_lg_func(DesId);
    this.timerLabel.text = value3 + phrase('RobParkingScene.xshi');
    this.totalLabel.text = value2 + phrase('RobParkingScene.ts12');
    showPicture(this.sunIcon, `goods/ui_${value1}`);
    this.btnName.text = phrase(IsState ? 'RobParkingScene.xz' : 'RobParkingScene.zb');
  }

  /** Puts it on the altar, or takes it away. Where that is refused the list may be old, so the box closes in any case. */
  click_ok_btn(): void {
    AudioMng.running.playButton();
    const { altar, box, data } = this;
    box.choose(async () => {
      await Scut.ask({ ActionId: 2078, Type: data.IsState ? 0 : 1, Id: data.Id });
      if (altar.exists) altar.refresh();
    });
  }

  private addCell(): getgood {
    const node = this.getgood.create();
    this.header.add(node);
    const cell = node.need(getgood);
    cell.show_Item_Btn(false);
    return cell;
  }
}
