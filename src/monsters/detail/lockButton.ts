import { Component, type Sprite } from '#engine';
import { Scut } from '../../core/net/Scut';
import type { PetRecord } from '../../core/records';

/** Keeps a monster from being eaten. */
export class lockButton extends Component {
  icon!: Sprite;
  /** Paths of the pictures: unlocked, locked. */
  frames: string[] = [];

  private pet!: PetRecord;

  initData(pet: PetRecord): void {
    this.pet = pet;
    this.icon.image = this.frames[Number(pet.IsLock)]!;
  }

  /** Shows it at once: servers do not refuse it. */
  onClick(): void {
    const { pet } = this;
    Scut.send({ ActionId: 2172, PetId: pet.Id, Type: Number(!pet.IsLock) });
    pet.IsLock = !pet.IsLock;
    this.initData(pet);
  }
}
