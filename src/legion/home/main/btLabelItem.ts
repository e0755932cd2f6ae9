import { Component, type Label } from '#engine';
import { AudioMng } from '../../../core/AudioMng';

/** An entry of a menu. */
export class btLabelItem extends Component {
  lable!: Label;

  private choose!: () => void;

  initData(name: string, choose: () => void): void {
    this.lable.text = name;
    this.choose = choose;
  }

  onClick(): void {
    AudioMng.running.playButton();
    this.choose();
  }
}
