import { Scut } from '../../../core/net/Scut';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { DetailScene } from './DetailScene';

/** Opens the older screen about a monster, and hears what the servers answer to it. */
export class DetailSceneMain extends LayerCommon {
  screen!: DetailScene;

  override onLoad(): void {
    super.onLoad();
    Scut.events.add(2040, ({ ItemZhu }) => this.screen.rightBoardTotem.initTotemAllList(ItemZhu));
  }

  async initData(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2002 });
    const [pet] = ErrorCode === 0 ? Data.Items : [];
    if (pet && this.running) this.screen.setData(pet, Data.Items);
  }
}
