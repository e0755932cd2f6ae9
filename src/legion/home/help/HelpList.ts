import type { Node } from '#engine';
import { ListLayer } from '../../../ui/lists/ListLayer';
import type { LegionHelpList, UpgradeHelpEntry } from '../../records';

/** One of the two lists of the help window. */
export abstract class HelpList extends ListLayer<UpgradeHelpEntry> {
  /** Says that there is nothing in the list. */
  noWorkNode!: Node;
  /** The list itself. */
  woarNode!: Node;

  /** It is part of a popup, and none itself. */
  override onLoad(): void {}

  initData(help: LegionHelpList): void {
    const entries = this.entriesOf(help);
    this.noWorkNode.active = entries.length === 0;
    this.woarNode.active = entries.length > 0;
    if (entries.length > 0) this.setAllMonster(entries);
  }

  protected abstract entriesOf(help: LegionHelpList): readonly UpgradeHelpEntry[];
}
