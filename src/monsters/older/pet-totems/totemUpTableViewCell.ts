import { toast } from '../../../core/toast';
import { phrase } from '../../../texts/phrases';
import type { totemItem } from '../../../ui/cells/totemItem';
import type { OwnedTotem } from './owned-totems';
import { TotemRow } from './TotemRow';
import { totemUpLevelScene } from './totemUpLevelScene';

/** A row of totems that another one can eat. */
export class totemUpTableViewCell extends TotemRow {
  protected override initItem(item: totemItem, totem: OwnedTotem): void {
    super.initItem(item, totem);
    item.set_click_stat(this.screen.isChosen(totem));
  }

  protected override onTap(item: totemItem, totem: OwnedTotem): void {
    const { screen } = this;
    if (screen.isChosen(totem)) screen.deletSitem(totem);
    else if (screen.jugleMaxValue()) toast(this, phrase('PetScene.ts6'));
    else screen.addSitem(totem);
    item.set_click_stat(screen.isChosen(totem));
  }

  private get screen(): totemUpLevelScene {
    return this.sceneNode.need(totemUpLevelScene);
  }
}
