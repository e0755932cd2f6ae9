import { animate, Component, forever, type Node, type Sprite, to, wait } from '#engine';

/** Goods as cells take them. The lists of the data tables write `id` and `count`. */
export interface CellEntry {
  /** An item id; some screens put it together as text. */
  Id?: number | string;
  id?: number | string;
  Count?: number;
  count?: number;
  Level?: number;
  /** The monster that wears a totem. */
  MonsterId?: number;
}

/** Something that screens show by the dozen and refill again and again. */
export abstract class Cell extends Component {
  btn!: Node;

  /** The id that it shows, as those who hear of a tap are told. A player's head has none. */
  protected content!: number;
  protected sitem: unknown = null;
  private finFunc: ((id: number) => void) | null = null;

  /** 1 is grey, 0 normal. */
  abstract set_bg_hui(state: number): void;

  set_finish_fun(react: ((id: number) => void) | null): void {
    this.finFunc = react;
  }

  click_ok_button(): void {
    this.finFunc?.(this.content);
  }

  show_Item_Btn(shown: boolean): void {
    this.btn.active = shown;
  }

  getType(): unknown {
    return this.sitem;
  }

  /** Keeps something for the screen until the next filling. */
  setType(tag: unknown): void {
    this.sitem = tag;
  }
}

/**
 * The cell of an item, a monster or a totem. Every filling hides its button, so that lists can take the taps; a
 * screen that wants to hear of them itself shows it again.
 */
export abstract class ItemCell extends Cell {
  selSp!: Sprite;
  newSp!: Sprite;

  private runing = false;

  abstract initData(entry: CellEntry): void;

  set_click_stat(selected: boolean): void {
    this.selSp.node.active = selected;
  }

  /** The mark of what the player has not looked at yet. */
  set_bg_new(isNew: boolean): void {
    const mark = this.newSp.node;
    mark.active = isNew;
    if (!isNew || this.runing) return;
    this.runing = true;
    animate(mark, forever(to(0.5, { opacity: 0 }), to(0.5, { opacity: 255 }), wait(1)));
  }
}
