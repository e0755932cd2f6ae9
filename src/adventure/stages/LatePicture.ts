import { Component, Sprite } from '#engine';
import { KovData } from '../../core/KovData';

/** Loads its node's picture only when that first shows, so that a scene can hold many large ones. */
export class LatePicture extends Component {
  image = '';

  override onLoad(): void {
    KovData._set_loader_photo(this.node.need(Sprite), this.image);
  }
}
