import { type Button, Label, Sprite } from '#engine';
import { DropDown } from '../../ui/lists/DropDown';

/** The choice of all monsters. */
export const ANY = 999;

/** Lets the player choose the rarity of the monsters that the list shows. It stays open for further choices. */
export class newBuzhenSxLayer extends DropDown {
  private choose: (rarity: number) => void = () => {};

  protected override get openY(): number {
    return this.menuList.height;
  }

  /** Hears what the player has chosen: one of `Rarity`, or `ANY`. */
  setSelFunc(choose: (rarity: number) => void): void {
    this.choose = choose;
  }

  /** The button that opens the menu takes over the look of the choice. */
  onClickSel({ node }: Button, rarity: string): void {
    this.label.text = node.at('label', Label).text;
    this.label.node.parent!.need(Sprite).picture = node.need(Sprite).picture;
    this.choose(Number(rarity));
  }
}
