import type { Component } from '#engine';
import { newMonsItem } from '../../ui/cells/newMonsItem';
import { ItemRow } from '../../ui/lists/ItemRow';
import { showTrainee } from './CampSlot';
import type { CampMonster } from './records';

interface Camp extends Component {
  clickPetGoToWork(monster: CampMonster): void;
}

/** Monsters side by side. A tap sends one to its training, or calls it back. */
export class CampRow extends ItemRow<CampMonster, newMonsItem<CampMonster>> {
  override readonly itemCount = 5;
  protected override readonly itemType = newMonsItem<CampMonster>;

  protected override initItem(cell: newMonsItem<CampMonster>, monster: CampMonster): void {
    showTrainee(cell, monster);
    cell.set_Select(monster.IsWork);
  }

  protected override onTap(_cell: newMonsItem<CampMonster>, monster: CampMonster): void {
    this.sceneNode.need<Camp>('petWorkScene').clickPetGoToWork(monster);
  }
}
