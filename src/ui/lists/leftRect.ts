import { Component, type TextKey } from '#engine';
import { phrase } from '../../texts/phrases';
import { SwitchBtnItem } from '../controls/SwitchBtnItem';
import { make, type Template } from './template';

const PET_KINDS: TextKey[] = [
  'PetScene.qbu',
  'PetScene.wuli',
  'PetScene.mofa',
  'PetScene.fy',
  'PetScene.sc',
  'PetScene.fz',
];

/**
 * The tabs beside a screen, one of them selected: the kinds of monsters, unless a subclass has other captions for
 * its load step. They are made once.
 */
export class leftRect extends Component {
  /** A tab, with a `SwitchBtnItem`. */
  prefabItem!: Template;

  namelist: string[] = [];
  btnList: SwitchBtnItem[] = [];
  private _callback: ((index: number) => void) | null = null;

  override onLoad(): void {
    this.namelist = PET_KINDS.map(phrase);
    this.initData();
  }

  /** The tabs of the encyclopedia, for an owner that loads before its tabs do. */
  initPetMap(): void {
    this.namelist = [phrase('AutoTrans.D3004001'), phrase('AutoTrans.D3004017')];
    this.initData();
  }

  initData(): void {
    if (this.btnList.length > 0) return;
    for (const [index, caption] of this.namelist.entries()) {
      const tab = make(this.prefabItem);
      this.node.add(tab);
      const button = tab.need(SwitchBtnItem);
      button.setData(index, caption, index === 0, () => this.onClickBack(index));
      this.btnList.push(button);
    }
  }

  /** Hears which tab the player has selected. */
  setCallBack(callback: (index: number) => void): void {
    this._callback = callback;
  }

  doCallBack(index: number): void {
    this._callback?.(index);
  }

  /** Shows or hides the red dot of a tab. */
  setNew(index: number, isNew: boolean): void {
    this.btnList[index]?.setNew(isNew);
  }

  onClickBack(index: number): void {
    for (const [other, button] of this.btnList.entries()) if (other !== index) button.setState(false);
    this.doCallBack(index);
  }
}
