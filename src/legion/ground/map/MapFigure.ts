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
import { CommonData } from '../../../core/CommonData';
import { KovData } from '../../../core/KovData';
import type { WarMapState } from '../records';

/** The player's figure on the war map. */
export class MapFigure extends Component {
  bone!: Spine;
  nameLabel!: Label;
  hpBar!: ProgressBar;
  hpLabel!: Label;

  override onLoad(): void {
    const player = CommonData.getPlayerInfo();
    if (player) KovData._set_player_model(player, this.bone, 1);
  }

  show({ UserHp, AbbName, NickName }: WarMapState): void {
    this.nameLabel.text = `[${AbbName}]${NickName}`;
    this.hpBar.progress = UserHp / 100;
    this.hpLabel.text = `${UserHp}%`;
  }

  /** It looks to the left by itself. */
  face(isRight: boolean): void {
    this.bone.node.scaleX = Math.abs(this.bone.node.scaleX) * (isRight ? -1 : 1);
  }

  walkTo(place: Point, seconds: number): void {
    this.bone.play('walk', { loop: true });
    stopMotions(this.node);
    animate(this.node, to(seconds, place));
  }

  standAt(place: Point): void {
    stopMotions(this.node);
    Object.assign(this.node, place);
    this.bone.play('idle', { loop: true });
  }
}
