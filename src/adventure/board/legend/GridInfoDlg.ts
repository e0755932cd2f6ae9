import { Component, type RichText } from '#engine';
import { describeTile } from '../view/tile-text';

/** Tells in a line what a tile is. */
export class GridInfoDlg extends Component {
  text!: RichText;

  override onLoad(): void {
    this.onHideInfo();
  }

  /** Tiles are named by their pictures. */
  onShowInfo(picture: number): void {
    this.node.active = true;
    this.text.text = describeTile(picture);
  }

  onHideInfo(): void {
    this.node.active = false;
  }
}
