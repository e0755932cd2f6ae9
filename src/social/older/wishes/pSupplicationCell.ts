import { pSplinter } from '../../../ui/cells/pSplinter';
import { ItemRow } from '../../../ui/lists/ItemRow';
import { publishSupplication } from './publishSupplication';
import type { WishFragment } from './records';

/** Fragments of a monster to wish for. */
export class Fragment extends pSplinter {
  initData(fragment: WishFragment): void {
    this.initSpItems(fragment);
  }
}

/** Five kinds of fragments to wish for. */
export class pSupplicationCell extends ItemRow<WishFragment, Fragment> {
  override readonly itemCount = 5;
  protected override readonly itemType = Fragment;

  protected override onTap(_item: Fragment, fragment: WishFragment): void {
    this.sceneNode.need(publishSupplication).ask(fragment);
  }
}
