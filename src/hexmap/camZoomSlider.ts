import { Component, Slider } from '#engine';
import type { mapMgr } from './mapMgr';

/** Moves the camera of the world map away from it. */
export class camZoomSlider extends Component {
  map!: mapMgr;
  min = 500;
  max = 800;

  override start(): void {
    this.applyProgress();
  }

  onSliderChange(): void {
    this.applyProgress();
  }

  private applyProgress(): void {
    this.map.cameraZoom(this.min + (this.max - this.min) * this.node.need(Slider).progress);
  }
}
