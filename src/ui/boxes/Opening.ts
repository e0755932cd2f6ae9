import { action, animate, Component, isSceneEnding, type Node, platform, Sprite, stopMotions } from '#engine';

const PANEL = 'ui/panel';
const SECONDS = 0.25;

/**
 * How every popup comes and goes: it fades in while its panel springs up, and its picture fades away. For all but
 * the eyes it is there, or gone, at once.
 */
export class Opening extends Component {
  private panel: Node | null = null;

  override onLoad(): void {
    this.panel = this.node.children.find((child) => child.get(Sprite)?.image === PANEL) ?? null;
  }

  override onEnable(): void {
    this.appear(0);
    stopMotions(this);
    animate(
      this,
      action<Opening>(SECONDS, () => (share) => this.appear(share), 'backOut'),
    );
  }

  override onDisable(): void {
    if (!isSceneEnding()) platform.fadeOut(this.node);
  }

  private appear(share: number): void {
    this.node.opacity = 50 + 205 * share;
    if (this.panel) this.panel.swell = 0.7 + 0.3 * share;
  }
}
