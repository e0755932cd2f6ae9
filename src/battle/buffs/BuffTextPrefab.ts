import { type Clips, Component, type Sprite } from '#engine';

export class BuffTextPrefab extends Component {
  sp!: Sprite;
  ani!: Clips;

  init(picture: string, done: () => void): void {
    this.sp.image = `battleBuffText/${picture}`;
    this.ani.play().then(done);
  }
}
