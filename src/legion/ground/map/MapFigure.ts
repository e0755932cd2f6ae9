import {
  animate,
  Component,
  type Label,
  type Point,
  type ProgressBar,
  type Spine,
  stopMotions,
  to,
} from '#engine';
import { KovData } from '../../../core/KovData';
import { nameWithLegion } from '../../../ui/information/player-texts';
import type { WarMapState } from '../records';

/** The player's figure on the war map. */
export class MapFigure extends Component {
  bone!: Spine;
  nameLabel!: Label;
  hpBar!: ProgressBar;
  hpLabel!: Label;

  show({ UserHp, AbbName, NickName, Player }: WarMapState): void {
    // Later states must not interrupt its steps.
    if (this.bone.path === '') KovData._set_player_model(Player, this.bone, 1);
    this.nameLabel.text = nameWithLegion({ AbbName, Name: NickName });
    this.hpBar.progress = UserHp / 100;
    this.hpLabel.text = `${UserHp}%`;
  }

  face(isRight: boolean): void {
    this.bone.node.scaleX = Math.abs(this.bone.node.scaleX) * (isRight ? 1 : -1);
  }

  walkTo(place: Point, seconds: number): void {
    this.bone.play('walk', { loop: true });
    stopMotions(this.node);
    animate(this.node, to(seconds, place));
  }

  standAt(place: Point): void {
    stopMotions(this.node);
    Object.assign(this.node, place);
    if (this.bone.animation !== 'idle') this.bone.play('idle', { loop: true });
  }
}
