/*
 * Adds a glow and a greying frame to the button it extends; both follow `_isgray` after the base
 * class has had its tick.
 */
import { type Sprite, scenes } from '#engine';
import { AutoBtn } from '../../display/AutoBtn';
import { newMonsterTouchItem, type ReadySkill } from '../../display/newMonsterTouchItem';
import type { monsterTouchItemKuang } from './monsterTouchItemKuang';

/** The button for a star skill, which shines while the skill can be cast. */
export class monsterTouchItem extends newMonsterTouchItem {
  boundSp!: Sprite;
  kuangNode!: monsterTouchItemKuang;

  override onTimer(): void {
    super.onTimer();
    this.boundSp.grey = this._isgray;
    this.kuangNode.showBone(!this._isgray);
  }

  protected override autoButton(): AutoBtn | null {
    return scenes.running.find('Canvas/AutoBtn', AutoBtn);
  }

  protected override cast(hero: ReadySkill['Hero']): void {
    // Marks the flare as running, so that a later `showBone(false)` lets it play out before the
    // glow goes.
    this.kuangNode.trigger();
    super.cast(hero);
  }
}
