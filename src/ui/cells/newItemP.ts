import { Component, type Picture, type Sprite } from '#engine';

/** The ground of an item's cell, for screens that want another one. */
export class newItemP extends Component {
  bgSp!: Sprite;

  setBgSpAvite(picture: Picture | null): void {
    this.bgSp.picture = picture;
  }
}
