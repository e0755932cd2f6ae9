import type { Node } from '#engine';
import { KovData } from '../../core/KovData';
import { AnySDK } from '../../core/SDKs/AnySDK';
import { BoxLayer } from '../../ui/boxes/BoxLayer';

declare module '../../core/panels' {
  interface Panels {
    moreMoreLayer: moreMoreLayer;
  }
}

/** What the menu itself has no room for. */
export class moreMoreLayer extends BoxLayer {
  /** Only some players can share. */
  share!: Node;

  initData(): void {
    this.show();
    this.share.active = AnySDK.sharePlugin !== null;
  }

  override onClose(): void {
    this.leave();
  }

  onInstallClick(): void {
    KovData.panelLoadFunc(this, 'prefabs/newPersonSet', null);
  }

  onExchangeClick(): void {
    KovData.panelLoadFunc(this, 'prefabs/giftPackage', null);
  }

  onShareClick(): void {
    AnySDK.share();
  }
}
