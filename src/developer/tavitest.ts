import { Component, type Node, type Point } from '#engine';
import { CommonData } from '../core/CommonData';
import { Scut } from '../core/net/Scut';
import type { PlayerRecord } from '../core/records';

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
    Scut.events.add(2030, (Items) =>
      this.layer?.show_layer({ Items, playerData: CommonData.getPlayerInfo() }),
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
