import type { Component } from '#engine';
import type { PetRecord } from '../../core/records';
import { toast } from '../../core/toast';
import { type CardRecord, mCardItem } from '../cells/mCardItem';
import { ItemRow } from '../lists/ItemRow';
import { whyUnsold } from './busy-monster';

type Pet = PetRecord & CardRecord;

/** The roster of monsters that rows of cards belong to. */
interface Roster extends Component {
  /** 1 while the player picks monsters to sell. */
  mode: number;
  onSelectCellItem(card: mCardItem): void;
  onSelectItemDetail(card: mCardItem): void;
}

const SELLING = 1;

/** A row of the roster: five cards of monsters, to look at or to sell. */
export class PetTableViewCellForNewPet extends ItemRow<Pet, mCardItem> {
  override readonly itemCount = 5;
  protected override readonly itemType = mCardItem;

  protected override initItem(card: mCardItem, pet: Pet): void {
    const isSelling = this.roster.mode === SELLING;
    card.initData(pet);
    card.setSellMode(isSelling);
    card.setIsSelect(isSelling && Boolean(pet.isSelect));
  }

  protected override onTap(card: mCardItem, pet: Pet): void {
    const { roster } = this;
    if (roster.mode !== SELLING) {
      roster.onSelectItemDetail(card);
      return;
    }
    const refusal = whyUnsold(pet);
    if (refusal) {
      toast(this, refusal);
      return;
    }
    pet.isSelect = !pet.isSelect;
    card.setIsSelect(pet.isSelect);
    roster.onSelectCellItem(card);
  }

  private get roster(): Roster {
    return this.sceneNode.need<Roster>('MainPetScene');
  }
}
