import { type Node, Sprite } from '#engine';
import { KovData } from '../../core/KovData';
import { btnContainsLabel } from '../controls/btnContainsLabel';
import { newChooseTotem } from './newChooseTotem';

interface StyledEntry {
  str: string;
  /** A style of `btnContainsLabel`. */
  btnType: string;
}

/** Room at the end of the menu. */
const MARGIN = 45;

/** A menu of buttons in different styles, such as those of rarities. Its own button takes over the chosen style. */
export class monsterChoose extends newChooseTotem<StyledEntry> {
  protected override heightOf(count: number): number {
    return super.heightOf(count) + MARGIN;
  }

  protected override captionOf({ str }: StyledEntry): string {
    return str;
  }

  protected override showEntry(button: Node, { btnType, str }: StyledEntry): void {
    button.need(btnContainsLabel).initData(btnType, str);
  }

  protected override onClickMenu(button: Node, entry: StyledEntry, index: number): void {
    const { LabelC, lineC, SpriteFrame } = button.need(btnContainsLabel);
    this.label.color = LabelC;
    this.label.outlineColor = lineC;
    const ground = this.label.node.parent?.get(Sprite);
    if (ground) KovData._set_loader_photo(ground, SpriteFrame);
    super.onClickMenu(button, entry, index);
  }
}
