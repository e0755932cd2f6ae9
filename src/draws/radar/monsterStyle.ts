import { Component, type Spine } from '#engine';
import { KovData } from '../../core/KovData';
import { tables } from '../../core/tables/tables';

/** Where a walker stands on the pedestal, and how much higher those are who fly. */
const FLOOR = 56;
const FLIGHT = 80;

/** A monster that walks on the spot. */
export class monsterStyle extends Component {
  bone!: Spine;

  initDataPet(monsterId: number): void {
    const isFlying = (tables.MonsterData[monsterId]?.flyspace ?? 0) > 0;
    this.node.moveTo(0, FLOOR + (isFlying ? FLIGHT : 0));
    this.bone.path = '';
    KovData._set_loader_monsterSpine(this.bone, monsterId, 'walk', true);
  }
}
