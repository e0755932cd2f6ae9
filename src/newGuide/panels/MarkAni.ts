import { Component, type DragonBones, type Label, type Sprite } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';

/** The player signs with a fingerprint. It makes its sound with the `AudioMng` on its node. */
export class MarkAni extends Component {
  sprite!: Sprite;
  label!: Label;
  ani!: DragonBones;

  showMark(): void {
    const player = CommonData.getPlayerInfo();
    this.node.active = true;
    this.label.text = player?.NickName ?? '';
    if (player) KovData._set_header_photo(this.sprite, player);
  }

  /** Calls back when the finger has been lifted. */
  playAni(callback: () => void): void {
    this.ani.node.active = true;
    this.ani.play('anxia').then(callback);
    this.node.need(AudioMng).playZhiwen();
  }
}
