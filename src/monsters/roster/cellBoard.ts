import { type Button, Component, type Label, type Node } from '#engine';

/** Tells what the monsters chosen for sale bring. */
export class cellBoard extends Component {
  sunLabel!: Label;
  // They share one place: the first selects all, the second nothing.
  allSelectBtn!: Node;
  allDeleteBtn!: Node;
  sellBtn!: Button;

  /** Whether the next list begins with all monsters selected. */
  IsAllSelect = false;

  setSun(value: number): void {
    this.sunLabel.text = value;
    this.sellBtn.interactable = value > 0;
  }

  setMode(mode: number): void {
    this.node.active = mode !== 0;
  }

  onAllSelect(): void {
    this.select(true);
  }

  onAllDelete(): void {
    this.select(false);
  }

  private select(all: boolean): void {
    this.IsAllSelect = all;
    this.allSelectBtn.active = !all;
    this.allDeleteBtn.active = all;
  }
}
