import { Component, type Node, type ScrollView } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import { type ListSettings, LongList } from '../../ui/lists/LongList';
import { defendItem } from './defendItem';

/** Who has attacked the player's team, and how that went. */
export class defensiveRecord extends Component implements ListSettings {
  // See `ListSettings`.
  spawnCount = 0;
  spacing = 5;
  bufferZone = 0;
  scrollView!: ScrollView;
  defendItem!: Node;
  /** Tells that nobody has attacked yet. */
  empty!: Node;

  private list: LongList | null = null;
  private readonly requests = new OneAtATime();

  /** The list is fetched once in a visit of the arena. */
  override onEnable(): void {
    if (!this.list) this.requests.run(() => this.load());
  }

  private async load(): Promise<void> {
    const { ErrorCode, Data } = await Scut.ask({ ActionId: 2201 });
    if (ErrorCode !== 0 || !this.exists) return;
    const { Items, TimeStamp } = Data;
    this.list = new LongList(this, this.defendItem, (row, index) =>
      row.need(defendItem).updataItem(index, Items[index]!, TimeStamp),
    );
    this.list.show(Items.length);
    this.empty.active = Items.length === 0;
  }

  close_scene(): void {
    AudioMng.running.playButton();
    this.node.active = false;
  }
}
