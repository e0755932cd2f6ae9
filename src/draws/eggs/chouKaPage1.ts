import { Component, type Node, type RichText, Toggle } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { phrase } from '../../texts/phrases';
import type { EggKind, HatcheryReply } from './records';

/** Eggs of this kind promise rare monsters. */
const PROMISING = 3;

/** The page on which eggs hatch, with the looks of their kind. */
export class chouKaPage1 extends Component {
  /** The children of each are toggles, named like the kinds that they are for. */
  stateToggleNodeList: Node[] = [];
  richTextLabel!: RichText;

  state: EggKind = 1;
  private readonly stateToggleList = new Map<string, Toggle[]>();

  override onLoad(): void {
    for (const { children } of this.stateToggleNodeList) {
      for (const child of children) {
        const others = this.stateToggleList.get(child.name) ?? [];
        this.stateToggleList.set(child.name, [...others, child.need(Toggle)]);
      }
    }
  }

  setState(state: EggKind): void {
    this.state = state;
    for (const toggle of this.stateToggleList.get(String(state)) ?? []) toggle.on = true;
  }

  /** Tells how soon rare monsters are certain, once that is known. */
  showDownLabel(left: HatcheryReply | null): void {
    this.richTextLabel.node.active = this.state === PROMISING && left !== null;
    if (!left) return;
    const text = phrase([
      '再累计孵化<color=#00ff00>{0}</c>次必获得<color=#b848ea>SR</color>怪兽      再累计孵化<color=#00ff00>{1}</c>次必获得<color=#ffa52b>SSR</color>怪兽',
      '再累計孵化<color=#00ff00>{0}</c>次必獲得<color=#b848ea>SR</color>怪獸      再累計孵化<color=#00ff00>{1}</c>次必獲得<color=#ffa52b>SSR</color>怪獸',
      '<color=#b848ea>SR</color> guaranteed within <color=#00ff00>{0}</c> eggs      <color=#ffa52b>SSR</color> guaranteed within <color=#00ff00>{1}</c> eggs',
    ]);
    this.richTextLabel.text = CommonData.replaceStr(text, left.SRLeftCount, left.SSRLeftCount);
  }

  onClickBtn(): void {
    KovData.panelLoadFunc(this, 'prefabs/chouKaWeightLayer', 'initData', this.state);
  }
}
