import { Component, type Node, store } from '#engine';
import { CommonData } from '../core/CommonData';

/** Tries out how a node and its components take being hidden and shown. */
export class tavi_test1 extends Component {
  newNode!: Node;

  override onLoad(): void {
    CommonData.initLanguageFunc(0);
    store.set('language', '0');
  }

  getRandomFloat(min: number, max: number): number {
    return CommonData.getRandomFloat(min, max);
  }

  onTestCallBack(): void {
    this.newNode.active = true;
    this.newNode.active = false;
    this.newNode.active = true;
  }
}
