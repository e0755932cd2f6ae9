import type { Button } from '#engine';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Scut } from '../../core/net/Scut';
import type { PetRecord, TotemRecord } from '../../core/records';
import type { TotemGains } from './TotemGains';
import { totemChoose } from './totemChoose';
import { WornTotems } from './WornTotems';

/** The totems that a monster wears. */
export class newMonsterTotem extends WornTotems {
  gains!: TotemGains;
  /** Takes off all totems. */
  takeOff!: Button;

  protected override readonly bonusY = { 2: 158, 4: 67, 6: -25 };
  /** While the popup for a place is on its way, or open. */
  private _oneClick = false;
  private totemChooseLayer: totemChoose | null = null;

  initData({ info }: { info: PetRecord }): void {
    this._curPet = info;
    this.initTotemList();
  }

  /** Shows the open popup as its place is now. */
  updateLayers(): void {
    if (this.totemChooseLayer?.isOpen) this.fill(this.totemChooseLayer);
  }

  override onClickTotemPos(place: string): void {
    if (!this._oneClick) super.onClickTotemPos(place);
  }

  onClickAllTakeAway(): void {
    if (this._curPet) Scut.send({ ActionId: 2036, PetId: this._curPet.Id });
  }

  protected override async openChoice(): Promise<void> {
    this._oneClick = true;
    const node = await dymaicLoader.instance.load('prefabs/totemChoose', this);
    if (!node) {
      this._oneClick = false;
      return;
    }
    node.active = true;
    this.totemChooseLayer = node.need(totemChoose);
    this.totemChooseLayer.setcloseFunc(() => {
      this._oneClick = false;
    });
    this.fill(this.totemChooseLayer);
  }

  protected override showGains(pet: PetRecord, worn: readonly TotemRecord[]): void {
    this.gains.initData(pet);
    this.takeOff.interactable = worn.length > 0;
  }

  private fill(popup: totemChoose): void {
    const { _curPet: pet, totemAllList: all } = this;
    if (pet && all) popup.initTotemChooseData(pet, this.getTotemListFromPos(), this.getCurEquipTotem(), all);
  }
}
