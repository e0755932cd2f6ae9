/*
 * Shows what a monster would be like at one star, next to the fragments collected for it.
 * `setData` has to come first: it fills the screen and keeps the monster and the count, which the
 * two click handlers read later. A skill click opens the description popup, and the other button
 * passes both numbers on to a further panel.
 */
import type { Button, Sprite } from '#engine';
import { KovData } from '../../../core/KovData';
import { skillId } from '../../../core/tables/ids';
import type { MonsterRow } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import { type Attributes, attributesAt } from '../../../ui/monsters/monster-growth';
import type { skillItemForNewPet } from '../../../ui/monsters/skillItemForNewPet';
import { showProgress } from '../show-progress';
import type { jnmsLayer } from './jnmsLayer';
import { MonsterHeader } from './MonsterHeader';

declare module '../../../core/panels' {
  interface Panels {
    PreviewScene: PreviewScene;
  }
}

const LAST_LEVEL = 5;

/** The older screen about a monster that the player does not have yet. */
export class PreviewScene extends MonsterHeader {
  barSp!: Sprite;
  /** While fragments are missing, and when there are enough. */
  barFrames: string[] = [];
  skillRect: skillItemForNewPet[] = [];
  jnmsLayer!: jnmsLayer;

  private _monsterId = 0;
  private _chipCount = 0;

  /** Takes the fragments that the player has, and how many the monster takes. */
  setData(monsterId: number, count: number, needed: number): void {
    const row = tables.MonsterData[monsterId];
    // An unknown id leaves the screen and the remembered monster as they were.
    if (!row) return;
    this._monsterId = monsterId;
    this._chipCount = count;
    const stats = attributesAt({ MonsterId: monsterId, Star: 1 }, 0);
    this.showMonster(row, getCeValue(stats), row.attackheightype);
    this.showStats(row.fattack > 0, [stats.attack, stats.hp, stats.fdef, stats.mdef]);
    showProgress(this.processBar, this.barLabel, count, needed);
    // The comparison becomes an index: 1 of 30 fragments gives frame 0, and 30 of 30 gives frame
    // 1.
    this.barSp.image = this.barFrames[Number(count >= needed)] ?? '';
    for (const [slot, id] of skillsOf(row).entries()) {
      const item = this.skillRect[slot]!;
      // An id of 0 means that the slot has no skill. Setting `active` both ways brings a cell back
      // when a later monster does have one.
      item.node.active = id !== 0;
      if (id !== 0) item.setIdAndLevel(skillId(id, LAST_LEVEL));
    }
  }

  /** The slots count from 1. */
  onClickSkill(_button: Button, slot: string): void {
    const row = tables.MonsterData[this._monsterId];
    // Slot '1' becomes index 0. The id goes without a level, as `jnmsLayer.initData` adds the last
    // level itself.
    if (row) this.jnmsLayer.initData(skillsOf(row)[Number(slot) - 1]!);
  }

  onClickGetChip(): void {
    KovData.panelLoadFunc(this, 'prefabs/newMonsterInfoBox', 'open', this._monsterId, this._chipCount);
  }
}

/** About how strong such a monster is. */
export function getCeValue({ attack, fdef, mdef, hp }: Attributes): number {
  // Attack 120, defences 40 and 25, and health 900 give 49.2 + 106.4 + 665 + 90 = 910.6, which is
  // cut down to 910.
  return Math.floor((4.1 * attack) / 10 + (26.6 * fdef) / 10 + 26.6 * mdef + hp / 10);
}

function skillsOf({ skill1id, skill2id, skill3id }: MonsterRow): number[] {
  return [skill1id, skill2id, skill3id];
}
