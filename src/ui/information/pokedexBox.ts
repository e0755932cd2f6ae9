import { scenes } from '#engine';
import { KovData } from '../../core/KovData';
import { Scut } from '../../core/net/Scut';
import { BoxLayer } from '../boxes/BoxLayer';

declare module '../../core/panels' {
  interface Panels {
    pokedexBox: pokedexBox;
  }
}

/** Lets the player choose between the books of monsters and of totems. */
export class pokedexBox extends BoxLayer {
  petButtonClick(): void {
    this.open(1);
  }

  totemButtonClick(): void {
    this.open(2);
  }

  close_btn(): void {
    this.leave();
  }

  private async open(book: number): Promise<void> {
    KovData._pokedType = book;
    this.leave();
    // The encyclopedia opens with the reply, when this box has gone; after a refusal another time, with its first page.
    const { ErrorCode } = await Scut.sendFrom(scenes.running, { ActionId: 2266 });
    if (ErrorCode !== 0) KovData._pokedType = undefined;
  }
}
