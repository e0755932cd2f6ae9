import type { Node } from '#engine';
import { Scut } from '../../core/net/Scut';
import { Strip } from '../../ui/lists/Strip';
import type { Feature } from './features';
import type { LAInfoLayer } from './LAInfoLayer';
import { LaBtnItem } from './LaBtnItem';

/** A strip with a button for each feature. A tap shows what it is about. */
export class LABtnLayer extends Strip<Feature> {
  private detailScene!: LAInfoLayer;
  /** Ids of the features that have news. */
  private redData: number[] = [];
  /** The place of the feature that is shown. */
  private _index = 0;

  setAllMonster(features: Feature[], details: LAInfoLayer, news: number[]): void {
    this.currentArray = features;
    this.detailScene = details;
    this.redData = [...news];
    this.initList();
    this.showDetails();
  }

  setIndex(index: number): void {
    this._index = index;
    this.rows.scrollToEntry(index, 0);
  }

  onClickItem(feature: Feature): void {
    this.redData = this.redData.filter((id) => id !== feature.Id);
    this._index = this.currentArray.indexOf(feature);
    this.initList();
    Scut.send({ ActionId: 2079, Id: feature.Id });
    this.showDetails();
  }

  protected override fill(node: Node, index: number): void {
    const feature = this.currentArray[index]!;
    const item = node.need(LaBtnItem);
    item.updateItem(feature, this.redData.includes(feature.Id));
    item.set_finish_fun(() => this.onClickItem(feature));
  }

  private showDetails(): void {
    const feature = this.currentArray[this._index] ?? this.currentArray[0];
    if (feature) this.detailScene.setData(feature);
  }
}
