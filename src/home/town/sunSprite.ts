import { animate, Component, type Node, scenes, type Touch, to } from '#engine';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import { Scut } from '../../core/net/Scut';
import type { playerInfomation } from '../player/playerInfomation';

/** Seconds for the way to the player's sun. */
const FLIGHT = 2;

/**
 * What a building has made, for towns under the older player display. A tap lets it fly there, and brings it in. Whoever
 * places it shows it again when there is more.
 */
export class sunSprite extends Component {
  private building = 0;
  private readonly flight = new OneAtATime();

  override onLoad(): void {
    this.node.on('touchStart', (touch) => touch.stop());
    this.node.on('touchEnd', this.moveSunSprite, this);
  }

  set_sun_tag(building: number): void {
    this.building = building;
  }

  async moveSunSprite(touch: Touch): Promise<void> {
    touch.stop();
    await this.flight.run(() => this.collect());
  }

  private async collect(): Promise<void> {
    await this.sunRunActionWay();
    await Scut.send({ ActionId: 2006, Id: this.building }, ({ Player }) => {
      CommonData.setPlayerInfo(Player);
      scenes.running
        .at('Canvas/playerInfomation')
        .need<playerInfomation>('playerInfomation')
        .set_user_info(Player);
    });
  }

  /** Over everything else, and hidden back to its place. */
  private async sunRunActionWay(): Promise<void> {
    const { node } = this;
    const { parent, x, y } = node;
    const layer = scenes.running.at('Canvas/UI_scene');
    const placeOf = (target: Node) => {
      const point = target.toWorld();
      return layer.fromWorld(point.x, point.y);
    };
    const start = placeOf(node);
    layer.add(node);
    node.moveTo(start.x, start.y);
    await animate(node, to(FLIGHT, placeOf(scenes.running.at('Canvas/playerInfomation/topUI/sun'))));
    node.active = false;
    parent?.add(node);
    node.moveTo(x, y);
  }
}
