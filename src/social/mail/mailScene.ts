import { Component } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { Scut } from '../../core/net/Scut';
import type { LegionMsgLayer } from './LegionMsgLayer';
import { Tab } from './tabs';

declare module '../../core/panels' {
  interface Panels {
    mailScene: mailScene;
  }
}

/** The messages, as the main menu opens them. */
export class mailScene extends Component {
  LegionMsgLayer!: LegionMsgLayer;

  override onLoad(): void {
    this.LegionMsgLayer.closing = () => this.closeButton();
  }

  initData(): void {
    this.node.active = true;
    this.LegionMsgLayer.set_page(Tab.mail);
  }

  /** The home may have something new by now. */
  closeButton(): void {
    AudioMng.running.playCancel();
    this.node.active = false;
    Scut.send({ ActionId: 2001 });
  }
}
