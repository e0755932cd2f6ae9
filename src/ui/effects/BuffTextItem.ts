import { Component, type DragonBones, loadSkeleton, log, resources } from '#engine';
import { putBack } from './pool';

const CAPTIONS = 'BattleEffect/BattleText';

/** A caption that pops up over a unit, such as the sign of a blow that did nothing. */
export class BuffTextItem extends Component {
  bones!: DragonBones;

  playBuff(id: string | number): void {
    this.loadArmor(() => {
      this.bones.play(String(id)).then(() => putBack(this.node));
    });
  }

  /** Goes on when the captions are there. If they cannot be loaded it does not; the next call tries again. */
  loadArmor(done: () => void): void {
    if (this.bones.figure) {
      done();
      return;
    }
    this.load().then(done, (error) => log.error(error));
  }

  private async load(): Promise<void> {
    const [path] = resources.list(CAPTIONS, 'dragonbones');
    if (!path) throw new Error(`there are no captions in "${CAPTIONS}"`);
    await loadSkeleton(path);
    if (this.exists) this.bones.path = path;
  }
}
