import { Component, type RichText, type Sprite } from '#engine';
import type { TeamBuffEntry } from '../records';
import { describePower, powerOf } from './powers';

/** A power, and what all that the player has of it add up to. */
export class buffInfoItem extends Component {
  desRichText!: RichText;
  sprite!: Sprite;
  frameSprite: readonly string[] = [];

  initData({ TypeId, AddValue }: TeamBuffEntry): void {
    const { kind, name } = powerOf(TypeId);
    this.desRichText.text = describePower(name, `+${AddValue}%`);
    this.sprite.image = this.frameSprite[kind - 1] ?? '';
  }
}
