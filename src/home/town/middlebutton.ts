import { animate, type Button, Component, Label, type Node, Sprite, stopMotions, to } from '#engine';
import { AudioMng } from '../../core/AudioMng';

export interface RingButton {
  Name: string;
  /** The number of its icon. */
  Type: number;
  Func(): void;
}

const THREE = [
  [-80, 0],
  [80, 0],
  [0, 48],
] as const;

const FOUR = [
  [-80, 0],
  [80, 0],
  [-33, 38],
  [33, 38],
] as const;

/** The ring of buttons that opens over a building. */
export class middlebutton extends Component {
  /** The icons by their numbers. */
  iconSpriteFrame: string[] = [];
  buttonList: Node[] = [];

  private buttons: readonly RingButton[] = [];

  /** Pops up so far from the foot of a building. */
  open(building: Node, x: number, y: number, buttons: readonly RingButton[]): void {
    const { node } = this;
    const foot = building.toWorld();
    const place = node.parent?.fromWorld(foot.x, foot.y) ?? foot;
    this.stopTimer(this.hide);
    node.active = true;
    node.moveTo(place.x + x, place.y + y);
    this.setButtonInfos(buttons);
  }

  setButtonInfos(buttons: readonly RingButton[]): void {
    this.buttons = buttons;
    const places = buttons.length === 4 ? FOUR : THREE;
    for (const [index, node] of this.buttonList.entries()) {
      const button = buttons[index];
      node.active = button !== undefined;
      if (!button) continue;
      const [x, y] = places[index]!;
      node.at('Label', Label).text = button.Name;
      node.at('bg2', Sprite).image = this.iconSpriteFrame[button.Type] ?? '';
      stopMotions(node);
      node.moveTo(0, 0);
      animate(node, to(0.2, { x, y }, 'backOut'));
    }
  }

  onClickButton(_button: Button, index: string): void {
    const button = this.buttons[Number(index)];
    // The ring is on its way out: a second tap does nothing more.
    this.buttons = [];
    button?.Func();
    AudioMng.running.playButton();
    this.after(0.1, this.hide);
  }

  private hide(): void {
    this.node.active = false;
  }
}
