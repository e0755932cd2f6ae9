import { Component, type Label, type Sprite } from '#engine';
import { KovData } from '../../core/KovData';

/** A notice with a text and, if wanted, a picture. */
export class warningNotices extends Component {
  label!: Label;
  sp!: Sprite;

  initData(text: string, picture?: string): void {
    this.setLabel(text);
    if (picture) this.setSprite(picture);
  }

  setLabel(text: string): void {
    this.label.text = text;
  }

  setSprite(path: string): void {
    KovData._set_loader_photo(this.sp, path);
  }
}
