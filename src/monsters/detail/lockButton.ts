import { Component, type Sprite } from '#engine';
import { Scut } from '../../core/net/Scut';
import type { PetRecord } from '../../core/records';

/** Keeps a monster from being eaten. */
export class lockButton extends Component {
  icon!: Sprite;
  /** Paths of the pictures: unlocked, locked. */
  frames: string[] = [];

  private pet!: PetRecord;
  /** The locks that the server does not know of yet, by monster: what it tells until then is out of date. */
  private readonly asked = new Map<number, boolean>();
  private underWay = 0;

  initData(pet: PetRecord): void {
    this.pet = pet;
    pet.IsLock = this.asked.get(pet.Id) ?? pet.IsLock;
    this.icon.image = this.frames[Number(pet.IsLock)]!;
  }

  /** Shows it at once: servers do not refuse it. */
  async onClick(): Promise<void> {
    const { pet } = this;
    const isLocked = !pet.IsLock;
    this.asked.set(pet.Id, isLocked);
    this.initData(pet);
    this.underWay += 1;
    await Scut.send({ ActionId: 2172, PetId: pet.Id, Type: Number(isLocked) });
    this.underWay -= 1;
    if (this.underWay === 0) this.asked.clear();
  }
}
