import { Component, type Node, type Spine } from '#engine';
import { KovData } from '../../../core/KovData';

/** One of the two who meet: as a picture, until it is known who that is. */
export class DateFigure extends Component {
  picture!: Node;
  model!: Spine;

  /** Nobody is there. */
  hide(): void {
    this.picture.active = this.model.node.active = false;
  }

  show({ Sex, AdvenId }: { Sex: number; AdvenId: number }): void {
    const isKnown = Sex > 0;
    this.picture.active = !isKnown;
    this.model.node.active = isKnown;
    if (isKnown) KovData._set_player_model({ AdvenId }, this.model);
  }
}
