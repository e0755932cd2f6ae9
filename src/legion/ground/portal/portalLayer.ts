import type { EditBox, Label, Node } from '#engine';
import { DOUBLE_TAP, OneAtATime } from '../../../core/common/OneAtATime';
import { Scut } from '../../../core/net/Scut';
import { phrase } from '../../../texts/phrases';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { PortalEntry } from '../records';

interface Legions {
  Items: PortalEntry[];
}

/** The way to the grounds of other legions. */
export class portalLayer extends ListLayer<PortalEntry> {
  mEdit!: EditBox;
  /** The button searches, or leads back to all legions. */
  queryLabel!: Label;
  nothing!: Node;

  private isSearch = false;
  private readonly taps = new OneAtATime(DOUBLE_TAP);

  initData(reply: Legions): void {
    this.mEdit.text = '';
    this.showLegions(reply, false);
  }

  /** Shows what was searched for. */
  upDataLayer(reply: Legions): void {
    this.showLegions(reply, true);
  }

  onQueryBack(): void {
    this.taps.run(() => {
      if (this.isSearch) this.mEdit.text = '';
      const GroupIdName = Scut.Utils.encodeUtf8(this.mEdit.text);
      return GroupIdName === ''
        ? Scut.send({ ActionId: 2206, Type: 0 })
        : Scut.send({ ActionId: 2211, GroupIdName });
    });
  }

  travelTo(GroupId: number): void {
    this.taps.run(() => Scut.send({ ActionId: 2207, GroupId }));
  }

  /** One more row, so that the last one can be scrolled clear of the edge. */
  override getTotalCount(): number {
    return this.currentArray.length > 0 ? this.currentArray.length + 1 : 0;
  }

  private showLegions({ Items }: Legions, isSearch: boolean): void {
    this.isSearch = isSearch;
    this.queryLabel.text = phrase(isSearch ? ['返回', '返回', 'Back'] : 'GoodFirends.cz');
    this.nothing.active = Items.length === 0;
    this.setAllMonster(Items);
  }
}
