import { Component, type Label, type Sprite } from '#engine';
import { KovData } from '../../core/KovData';

declare module '../../core/panels' {
  interface Panels {
    warningNotices: warningNotices;
  }
}

/** The most room that the picture gets. */
const WIDEST = 520;
const HIGHEST = 170;

/** A notice with a text and, if wanted, a picture. */
export class warningNotices extends Component {
  label!: Label;
  sp!: Sprite;

  initData(text: string, picture?: string): void {
    this.setLabel(text);
    this.sp.node.active = false;
    if (picture) this.setSprite(picture);
  }

  setLabel(text: string): void {
    this.label.text = text;
  }

  setSprite(path: string): void {
    const { node } = this.sp;
    node.active = true;
    KovData._set_loader_photo(this.sp, path, ({ width, height }) => {
      node.scale = Math.min(1, WIDEST / width, HIGHEST / height);
    });
  }
}
