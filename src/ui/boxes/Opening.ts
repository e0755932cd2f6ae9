import {
  action,
  animate,
  bringNews,
  Component,
  isSceneEnding,
  type Node,
  platform,
  Sprite,
  stopMotions,
  touchKinds,
} from '#engine';
import { SPRING } from './popup-clips';

const PANEL = 'ui/panel';

/**
 * How every popup comes and goes: it fades in while its panel springs up, and its picture fades away. For all but
 * the eyes it is there, or gone, at once. While it is there, nothing behind it can be touched.
 */
export class Opening extends Component {
  private panel: Node | null = null;

  override onLoad(): void {
    this.panel = this.node.children.find((child) => child.get(Sprite)?.image === PANEL) ?? null;
    for (const kind of touchKinds) this.node.on(kind, (touch) => touch.stop());
  }

  override onEnable(): void {
    bringNews(this.node);
    const grow = action<Opening>(SPRING.seconds, () => (share) => this.appear(share), SPRING.ease);
    this.appear(0);
    stopMotions(this);
    animate(this, grow);
  }

  override onDisable(): void {
    if (!isSceneEnding()) platform.fadeOut(this.node);
  }

  private appear(share: number): void {
    this.node.opacity = 50 + 205 * share;
    if (this.panel) this.panel.swell = SPRING.from + (1 - SPRING.from) * share;
  }
}
