/*
 * Shows stacks of fragments in rows of four and passes the record of a tapped one to the scene's
 * card.
 */
import type { DebrisRecord } from '../../../core/records';
import { pSplinter } from '../../../ui/cells/pSplinter';
import { ItemRow } from '../../../ui/lists/ItemRow';
import type { splinterScene } from './splinterScene';

/** Fragments of the player's own. */
export class OwnFragments extends pSplinter {
  initData(fragments: DebrisRecord): void {
    this.initItem(fragments);
  }
}

/** A row of the list of fragments: four stacks. */
export class splinterTableViewCell extends ItemRow<DebrisRecord, OwnFragments> {
  override readonly itemCount = 4;
  protected override readonly itemType = OwnFragments;

  protected override onTap(_item: OwnFragments, fragments: DebrisRecord): void {
    // The scene's class is imported as a type only, so the component is looked up by its name as a
    // string.
    this.sceneNode.need<splinterScene>('splinterScene').initRight(fragments);
  }
}
