import { Component, type Label, Sprite } from '#engine';
import { KovData } from '../../core/KovData';

interface Look {
  picture: string;
  color: string;
  outline: string;
}

const PLAIN: Look = { picture: 'newBtn/BT_SX', color: '#fffffd', outline: '#1f8253' };

/** By the names of the styles. */
const looks: Partial<Record<string, Look>> = {
  BT_SX: { picture: 'newBtn/BT_SX', color: '#8c200b', outline: '#ffffff' },
  BT_SXN: { picture: 'newBtn/BT_SXN', color: '#fffffd', outline: '#7f7f7f' },
  BT_SXR: { picture: 'newBtn/BT_SXR', color: '#fffffd', outline: '#1c8451' },
  BT_SXSR: { picture: 'newBtn/BT_SXSR', color: '#91079a', outline: '#ffffff' },
  BT_SXSSR: { picture: 'newBtn/BT_SXSSR', color: '#9a5307', outline: '#ffffff' },
  BT_R: { picture: 'newBtn/BT_R', color: '#f0bec9', outline: '#8d1538' },
  BT_Y: { picture: 'newBtn/BT_Y', color: '#ffe8b6', outline: '#8d5b12' },
  BT_T: { picture: 'newBtn/BT_T', color: '#dcfdff', outline: '#1d8351' },
  BT_1: { picture: 'newBtn/BT_1', color: '#0f4885', outline: '#8cdeff' },
};

/** A button whose picture and letters follow a style. What it took from the style, others can take over. */
export class btnContainsLabel extends Component {
  label!: Label;

  /** The colours of the letters and of their outline, and the path of the picture. */
  LabelC = PLAIN.color;
  lineC = PLAIN.outline;
  SpriteFrame = PLAIN.picture;

  /** Without a style it looks plain; without a caption it keeps its own. */
  initData(style?: string, caption?: string): void {
    this.getData(style);
    KovData._set_loader_photo(this.node.need(Sprite), this.SpriteFrame);
    this.label.color = this.LabelC;
    this.label.outlineColor = this.lineC;
    if (caption) this.setLabel(caption);
  }

  setLabel(text: string): void {
    this.label.text = text;
  }

  getData(style = ''): [color: string, outline: string, picture: string] {
    const { color, outline, picture } = looks[style] ?? PLAIN;
    this.LabelC = color;
    this.lineC = outline;
    this.SpriteFrame = picture;
    return [color, outline, picture];
  }
}
