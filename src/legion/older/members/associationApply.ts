import type { Node } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { ListBox } from '../../../ui/lists/ListBox';
import type { GAItem } from '../../records';
import { asMember } from '../catch-up';
import { introduce } from './introduce';

/** Who wants to join the legion; its leader decides. */
export class associationApply extends ListBox<GAItem> {
  /** Shows when nobody does. */
  nobody!: Node;

  /** By then the same button belongs to the next one. */
  private readonly deciding = new OneAtATime(DOUBLE_TAP);

  override onLoad(): void {
    super.onLoad();
    Scut.events.add(2111, ({ GAItem }) => this.fill(GAItem));
    Scut.events.add(2112, ({ GAItem }) => {
      this.fill(GAItem);
      // There may be one more member.
      Scut.send({ ActionId: 2106 });
    });
  }

  open_association_apply(): void {
    this.nobody.active = false;
    this.initData([]);
    asMember(this, Scut.send({ ActionId: 2111 }));
  }

  private fill(applicants: readonly GAItem[]): void {
    this.nobody.active = applicants.length === 0;
    this.reloadData(applicants);
  }

  decide({ UserId }: GAItem, isAccepted: boolean): void {
    AudioMng.running.playButton();
    this.deciding.run(async () => {
      const { ErrorCode } = await Scut.send({ ActionId: 2112, Id: UserId, Type: isAccepted ? 1 : 0 });
      // He may have gone, or be a member already.
      if (ErrorCode !== 0 && this.running) asMember(this, Scut.send({ ActionId: 2111 }));
    });
  }

  look({ UserId }: GAItem): void {
    AudioMng.running.playButton();
    introduce(this, UserId);
  }
}
