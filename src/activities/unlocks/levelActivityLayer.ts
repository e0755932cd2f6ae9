import { Clips, type Node } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { dymaicLoader } from '../../core/common/dymaicLoader';
import { Scut } from '../../core/net/Scut';
import { LayerCommon } from '../../ui/boxes/LayerCommon';
import { headBarTemplate1 } from '../../ui/UIControls/headBarTemplate1';
import type { FeatureList } from '../records';
import { inOrder } from './features';
import { LABtnLayer } from './LABtnLayer';
import { LAInfoLayer } from './LAInfoLayer';

declare module '../../core/panels' {
  interface Panels {
    levelActivityLayer: levelActivityLayer;
  }
}

/** Tells the server that the player has seen all he wanted to see. */
const NO_FEATURE = -1;

/** All features of the game in the order in which they open, with what leads to each and the gift for it. */
export class levelActivityLayer extends LayerCommon {
  infoLayer!: Node;
  BtnLayer!: Node;
  /** Holds the top bar. */
  loadNodeInPrefab!: Node;

  private _data: FeatureList = { Items: [], RedItems: [] };

  override onEnable(): void {
    this.node.need(Clips).play('rigthToLeft');
  }

  initData(features: FeatureList): void {
    this.node.active = true;
    this.showHeadBar();
    this._data = features;
    this.upred(features.RedItems);
  }

  /** Asks how the features stand. Who has closed the list meanwhile does not see it again. */
  refresh(): void {
    Scut.send({ ActionId: 2077 }, (features) => {
      if (this.exists && this.node.active) this.initData(features as FeatureList);
    });
  }

  /** Shows which features have news. */
  upred(news: number[]): void {
    const info = this.infoLayer.need(LAInfoLayer);
    this.BtnLayer.need(LABtnLayer).setAllMonster(inOrder(this._data.Items), info, news);
  }

  onClickBack(): void {
    AudioMng.running.playCancel();
    Scut.send({ ActionId: 2121 });
    this.BtnLayer.need(LABtnLayer).setIndex(0);
    this.node.active = false;
  }

  override onClose(): void {
    Scut.send({ ActionId: 2079, Id: NO_FEATURE });
    this.node.active = false;
  }

  /** The scene has one for all panels, so it comes at each opening. */
  private async showHeadBar(): Promise<void> {
    const node = await dymaicLoader.instance.load('prefabs/headBarTemplate1', this);
    if (!node) return;
    this.loadNodeInPrefab.add(node);
    const bar = node.need(headBarTemplate1);
    bar.initData(CommonData.getPlayerInfo() ?? undefined);
    bar._setClickFunc(() => this.onClickBack());
  }
}
