import { type Button, Component, clock } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { Scut } from '../../core/net/Scut';

const SECONDS = 0.1;

/**
 * What buttons do that close a panel a moment after the tap. Layouts name the panel by its path from the node of
 * this component: `call(ButtonJS, 'close_noNetWork', 'notice')`. "." is that node itself.
 */
export class buttonJS extends Component {
  /** Brings the home up to date as well. */
  async close_scene(_button: Button, panel: string): Promise<void> {
    await this.closeSoon(panel);
    Scut.send({ ActionId: 2001 });
  }

  close_noNetWork(_button: Button, panel: string): void {
    this.closeSoon(panel);
  }

  close_scene_way(_button: Button, panel: string): void {
    this.node.need(AudioMng).playCancel();
    if (panel) this.closeSoon(panel);
  }

  click_btn_way(_button: Button, panel: string): void {
    this.node.need(AudioMng).playButton();
    if (panel) this.closeSoon(panel);
  }

  private async closeSoon(path: string): Promise<void> {
    const panel = this.node.at(path);
    await clock.wait(SECONDS);
    if (panel.exists) panel.active = false;
  }
}
