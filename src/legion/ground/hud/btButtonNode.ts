/*
 * Shows a button over the war map with a name, a picture and a red dot, and passes its clicks on.
 * Whoever makes one calls initData with an id from the table and setCallBack with what a click
 * should do. A subclass can bring a table of its own by overriding initData, and keeps the rest.
 */
import { Component, type Label, type Node, type Sprite, type TextKey } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import { KovData } from '../../../core/KovData';
import { phrase } from '../../../texts/phrases';

/** The buttons at the lower edge: what they are called, and their picture below "homeBtn/". */
const buttons: Partial<Record<number, [name: TextKey, picture: string]>> = {
  1001: ['AutoTrans.3ce7710', 'ui_icon_bt_qingbao'],
  1002: ['AutoTrans.3ce6cb0', 'ui_icon_bt_duiwu'],
  1003: ['Home_tribal_scene.yj', 'ui_icon_fy-fjx'],
  1004: ['AutoTrans.3dd4368', 'ui_icon_bt_zhandui'],
  1005: ['AutoTrans.3db99f8', 'ui_icon_bt_huicheng'],
};

/** A button over the war map. */
export class btButtonNode extends Component {
  nameLabel!: Label;
  icon!: Sprite;
  /** The red dot. */
  newsprite!: Node;

  /**
   * Null until setCallBack is called; a click before that does nothing and makes no sound.
   */
  private callBack: (() => void) | null = null;

  initData(id: number): void {
    const [name, picture] = buttons[id] ?? [];
    // An id that is not in the table leaves the name and picture as they were.
    if (!name) return;
    this.nameLabel.text = phrase(name);
    KovData._set_loader_photo(this.icon, `homeBtn/${picture}`);
  }

  setNodeSize(width: number, height: number): void {
    Object.assign(this.node, { width, height });
  }

  setCallBack(callBack: () => void): void {
    this.callBack = callBack;
  }

  onClick(): void {
    if (!this.callBack) return;
    AudioMng.running.playButton();
    this.callBack();
  }

  show_hongdian(isNew: boolean): void {
    this.newsprite.active = isNew;
  }
}
