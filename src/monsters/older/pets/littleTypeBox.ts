import type { Label } from '#engine';
import { LayerCommon } from '../../../ui/boxes/LayerCommon';

declare module '../../../core/panels' {
  interface Panels {
    littleTypeBox: littleTypeBox;
  }
}

/** Four ways to order a list. Whoever opens it says what they do. */
export class littleTypeBox extends LayerCommon {
  rareLabel!: Label;

  private readonly choices: (() => void)[] = [];

  set_rare_label(text: string): void {
    this.rareLabel.text = text;
  }

  set_first_func(choose: () => void): void {
    this.choices[0] = choose;
  }

  set_second_func(choose: () => void): void {
    this.choices[1] = choose;
  }

  set_third_func(choose: () => void): void {
    this.choices[2] = choose;
  }

  set_four_func(choose: () => void): void {
    this.choices[3] = choose;
  }

  choose(_button: unknown, choice: string): void {
    this.node.active = false;
    this.choices[Number(choice)]?.();
  }
}
