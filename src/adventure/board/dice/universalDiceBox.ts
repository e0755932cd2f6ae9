import { type Button, type Clips, Component, isSceneEnding, type Node, scenes } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import type { CopyLogic2 } from '../CopyLogic2';

/** Lets the player choose the face that a universal die will show. */
export class universalDiceBox extends Component {
  bg!: Clips;
  /** The faces for one die, for two, and so on. */
  touziList: Node[] = [];

  override onEnable(): void {
    this.bg.play('showUpBoxAnimation');
    AudioMng.running.playopen();
  }

  override onDisable(): void {
    if (!isSceneEnding()) AudioMng.running.playCancel();
  }

  open(dice: number): void {
    for (const [index, faces] of this.touziList.entries()) faces.active = index === dice - 1;
    this.node.active = true;
  }

  /** The board closes the box when the roll begins. */
  click_saizi_function(_button: Button, face: string): void {
    scenes.running
      .at('Game')
      .need<CopyLogic2>('CopyLogic2')
      .onClickTouziWN(Number(face) + 1);
  }

  async closeBtn(): Promise<void> {
    await this.bg.play('showDownBoxAnimation');
    this.node.active = false;
  }
}
