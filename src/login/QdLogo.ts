import { Component, type Sprite } from '#engine';
import { apkSDK } from '../core/SDKs/apkSDK';

/** Shows the picture of the store that the app comes from. */
export class QdLogo extends Component {
  sp!: Sprite;
  /** Resource paths by channel; a channel without one keeps the picture that is there. */
  spriteFrame: string[] = [];

  override onLoad(): void {
    const picture = this.spriteFrame[apkSDK.ins.QD ?? 0];
    if (picture) this.sp.image = picture;
  }
}
