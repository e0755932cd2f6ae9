import { animate, type Label, type Spine, stopMotions, to } from '#engine';
import { KovData } from '../../core/KovData';
import { allRows, readList } from '../../core/tables/tables';
import { LayerCommon } from '../boxes/LayerCommon';
import { closingHint } from './closing-hint';

declare module '../../core/panels' {
  interface Panels {
    evolutionLayer: evolutionLayer;
  }
}

/** Shows how a monster takes its new form, and closes by itself after a while. */
export class evolutionLayer extends LayerCommon {
  pet!: Spine;
  /** The light around the old form, and that around the new one. */
  evolution1!: Spine;
  evolution2!: Spine;
  tipsLabel!: Label;
  /** Where the countdown begins, in seconds. */
  waitTime = 5;

  private secondsLeft = 0;
  private isLeaving = false;

  initData(monsterId: number): void {
    stopMotions(this.node);
    this.node.active = true;
    this.node.scale = 1;
    this.isLeaving = false;
    this.stopTimer(this.countDown);
    this.secondsLeft = this.waitTime;
    this.countDown();
    this.every(1, this.countDown);
    this.evolve(monsterId);
  }

  override async onClose(): Promise<void> {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.stopTimer(this.countDown);
    await animate(this.node, to(0.1, { scale: 1.1 }), to(0.1, { scale: 0 }));
    this.hideLights();
    this.node.active = false;
  }

  /** Shows some evolution, for developers to look at. */
  clicktest(): void {
    this.initData(20028);
  }

  private async evolve(monsterId: number): Promise<void> {
    const { pet, evolution1, evolution2 } = this;
    const former = formerOf(monsterId);
    this.hideLights();
    stopMotions(pet.node);
    pet.node.opacity = 0;
    // Not that of the last evolution.
    pet.path = '';
    this.showPet(former ?? monsterId);
    await animate(pet.node, to(0.3, { opacity: 255 }, 'sineIn'));
    evolution1.node.active = true;
    await evolution1.play('animation1');
    if (former) this.showPet(monsterId);
    await evolution1.play('animation2');
    evolution2.node.active = true;
    await evolution2.play('animation1');
    evolution2.node.active = false;
  }

  private showPet(monsterId: number): void {
    KovData._set_loader_monsterSpine(this.pet, monsterId, 'wait', true);
  }

  private hideLights(): void {
    this.evolution1.node.active = false;
    this.evolution2.node.active = false;
  }

  private countDown(): void {
    if (this.secondsLeft < 0) {
      this.onClose();
      return;
    }
    this.tipsLabel.text = closingHint(this.secondsLeft);
    this.secondsLeft -= 1;
  }
}

/** The monster that evolves into this one. */
function formerOf(monsterId: number): number | undefined {
  const rows = allRows('MonsterData');
  return rows.find((row) => readList<number>(row.EvolIds).some((id) => Number(id) === monsterId))?.Id;
}
