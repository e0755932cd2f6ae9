import { Component, type Node, type Point, scenes } from '#engine';
import type { lowPromptBox } from '../../ui/boxes/lowPromptBox';
import { CommonData } from '../CommonData';
import type { loadNode } from '../common/loadNode';
import { Scut } from '../net/Scut';
import type { PlayerRecord } from '../records';

/** The layer with the player's information, as far as this test needs it. */
interface PlayerInfoLayer extends Component {
  initData(player: PlayerRecord | null): void;
  show_layer(content: { Items: unknown; playerData: PlayerRecord | null }): void;
}

/** Tries out the layer with the player's information. */
export class tavitest extends Component {
  /** Carries the layer. */
  itmetest!: Node;

  private layer: PlayerInfoLayer | null = null;

  override onLoad(): void {
    this.layer = this.itmetest.get('newPlayerInfoLayer');
    const host = scenes.running.at('Canvas/loadNode').need<loadNode>('loadNode');
    Scut.events.add(2030, (Items) =>
      this.layer?.show_layer({ Items, playerData: CommonData.getPlayerInfo() }),
    );
    Scut.events.addErrorShow((_code, text) =>
      host._set_load_node_func('lowPromptBox').need<lowPromptBox>('lowPromptBox').set_label_content(text),
    );
  }

  onclick(): void {
    this.itmetest.active = true;
    this.layer?.initData(CommonData.getPlayerInfo());
  }

  /** The direction from one point to another in degrees, clockwise. */
  getRadian(from: Point, to: Point): number {
    return (Math.atan2(from.y - to.y, to.x - from.x) * 180) / Math.PI;
  }
}
