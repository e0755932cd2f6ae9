import type { Button, TextKey } from '#engine';
import { phrase } from '../../texts/phrases';
import { DownMenu } from '../../ui/lists/DownMenu';

/** All totems, and those of one quality, from 1 on. */
export const totemQualities: readonly TextKey[] = [
  'PetScene.qbu',
  'AutoTrans.D3d31ae8',
  ['绿色', '綠色', 'Green'],
  ['蓝色', '藍色', 'Blue'],
  ['紫色', '紫色', 'Purple'],
  ['橙色', '橙色', 'Orange'],
];

/** Chooses the quality of the totems in a list. It stays open, so that the player can look at one after the other. */
export class totemLevelUpSxRect extends DownMenu {
  onSelFunc: ((quality: number) => void) | null = null;

  onSxSel(_row: Button, quality: string): void {
    this.onSelFunc?.(Number(quality));
  }

  show(quality: number): void {
    const caption = totemQualities[quality];
    if (caption) this.label.text = phrase(caption);
  }
}
