/*
 * Sends the name and the notice as request 2102 once the player has agreed to the price. What
 * follows an answer is done by the listener that `onLoad` adds, not by the method that sends: it
 * puts the player's own legion in place of the joining page. A failed request leads to the list of
 * legions instead.
 */
import type { EditBox, Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { askToSpend } from '../../../core/ask';
import { OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { toast } from '../../../core/toast';
import type { playerInfomation } from '../../../home/player/playerInfomation';
import { phrase } from '../../../texts/phrases';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';
import type { associationShow } from '../own/associationShow';

/** What a legion costs, in diamonds. */
export const PRICE = 300;

/** The player founds a legion. */
export class createAssociation extends LayerCommon {
  associationName!: EditBox;
  associationNotice!: EditBox;
  associationShow!: associationShow;
  joinassociation!: Node;
  playerBar!: playerInfomation;

  private readonly founding = new OneAtATime();

  override onLoad(): void {
    super.onLoad();
    Scut.events.add(2102, ({ Player }) => {
      this.playerBar.set_user_info(Player);
      this.associationShow.get_scene();
      this.joinassociation.active = false;
      this.onClose();
      // Belongs to the page of the legion, since this box has just been closed.
      toast(this.associationShow, phrase('associationScene.ts16'));
    });
  }

  click_create_btn(): void {
    AudioMng.running.playButton();
    askToSpend(this, PRICE, 'found', () => this.sure());
  }

  private sure(): void {
    AudioMng.running.playButton();
    // Hands `found` over without calling it, so that `founding` decides whether it starts.
    this.founding.run(() => this.found());
  }

  /** It may stand already, with only the answer lost; the list of legions tells where the player belongs. */
  private async found(): Promise<void> {
    const GroupName = Scut.Utils.encodeUtf8(this.associationName.text);
    const GroupNotice = Scut.Utils.encodeUtf8(this.associationNotice.text);
    const { ErrorCode } = await Scut.send({ ActionId: 2102, GroupName, GroupNotice });
    // `exists` is asked after the wait: the scene may have gone before the answer came.
    if (ErrorCode !== 0 && this.exists) Scut.send({ ActionId: 2103, PageIndex: 1 });
  }

  click_close_btn(): void {
    AudioMng.running.playCancel();
    this.onClose();
  }
}
