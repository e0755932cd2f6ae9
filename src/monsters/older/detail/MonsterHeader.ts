/*
 * Fills the part that the screens about a monster share: portrait, name, power, role, attack icon,
 * height bars and attribute rows. A subclass gets its fields from the layout, works out power,
 * reach and attributes itself, and hands them to `showMonster` and `showStats`. The two can be
 * called in either order, as they write to different fields.
 */
import {
  Component,
  type Label,
  type ProgressBar,
  type RichText,
  type Spine,
  type Sprite,
  type TextKey,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { MonsterRow } from '../../../core/tables/rows';
import { phrase } from '../../../texts/phrases';
import { showOnCard } from '../../../ui/cells/card-figure';
import { showPicture } from '../../../ui/cells/refill';
import { statNames } from '../../stat-names';
import type { barRect } from './barRect';

/** By `Role`. */
const roles: TextKey[] = ['PetScene.fy', 'PetScene.sc', 'PetScene.fz'];

/** What the older screens tell about any monster. */
export abstract class MonsterHeader extends Component {
  proSprite!: Sprite;
  nameLabel!: Label;
  ceLabel!: Label;
  processBar!: ProgressBar;
  barLabel!: Label;
  typeLabel!: Label;
  flyNode!: barRect;
  attackNode!: barRect;
  /** Attack, health, and the defences against physical and magic attacks. */
  rankValues: RichText[] = [];
  rankLabel: Label[] = [];
  bone!: Spine;
  attackIcon!: Sprite;
  /** By `AttackKind`, from 1 on. */
  attackFrames: string[] = [];

  /** `reach` is the highest that it can hit. */
  protected showMonster(row: MonsterRow, power: number, reach: number): void {
    showPicture(this.proSprite, `monsterFrame/MFPRO_${row.pro}`);
    this.nameLabel.text = CommonData.set_lg_func(row.NameId);
    this.ceLabel.text = power;
    showOnCard(this.bone, row.Id, 0);
    // A position without an entry in `roles` leaves the label empty.
    const role = roles[row.pos];
    this.typeLabel.text = role ? phrase(role) : '';
    // Attack types count from 1 and the frames from 0, so type 1 takes `attackFrames[0]`; a type
    // without a frame clears the icon.
    this.attackIcon.image = this.attackFrames[row.aType - 1] ?? '';
    this.flyNode.setState(0, row.flyheightype);
    this.attackNode.setState(1, reach);
  }

  /**
   * `values` must follow the order of the rows and have one entry for each label, since both are
   * matched by index.
   */
  protected showStats(isPhysical: boolean, values: readonly (string | number)[]): void {
    const names = statNames(isPhysical);
    for (const [index, label] of this.rankLabel.entries()) {
      label.text = names[index]!;
      this.rankValues[index]!.text = String(values[index]);
    }
  }
}
