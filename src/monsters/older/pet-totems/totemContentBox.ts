import { Label } from '#engine';
import { AudioMng } from '../../../core/AudioMng';
import type { TotemAttr, TotemRecord } from '../../../core/records';
import { colors } from '../../../ui/look';
import { totemContentBoxForBag } from '../../bag/totemContentBoxForBag';
import { gainText } from './owned-totems';

declare module '../../../core/panels' {
  interface Panels {
    totemContentBox: totemContentBox;
  }
}

const REACHED = '#23f013';
const MISSED = '#383636';

/** Tells what a totem does, and lets the player do something with it: the screen behind says what. */
export class totemContentBox extends totemContentBoxForBag {
  private first = (): void => {};
  private second = (): void => {};

  override onEnable(): void {
    AudioMng.running.playopen();
  }

  /** The main attribute is not listed. */
  initContent(totem: TotemRecord): void {
    this.initData({ ...totem, Item_FU: totem.Item_FU.filter(({ IsZhu }) => IsZhu !== 1) });
    this.set_sui_label_color(0);
  }

  /** How many of the three bonuses of its set the monster has that wears it. */
  set_sui_label_color(tier: number): void {
    for (const [index, label] of [this.suiLable1, this.suiLable2, this.suiLable3].entries()) {
      const isReached = index < tier;
      label.color = isReached ? REACHED : MISSED;
      // Such a bright colour can hardly be read on parchment.
      label.outlineWidth = 1;
      label.outlineColor = isReached ? colors.good : '';
    }
  }

  set_first_func(action: () => void): void {
    this.first = action;
  }

  set_second_func(action: () => void, caption: string): void {
    this.second = action;
    this.node.at('box/Button2/text', Label).text = caption;
  }

  set_first_button(): void {
    this.onClose();
    this.first();
  }

  set_second_button(): void {
    this.onClose();
    this.second();
  }

  protected override textOfValue(attribute: TotemAttr): string {
    return gainText(attribute);
  }
}
