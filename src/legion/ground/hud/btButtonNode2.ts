import { btButtonNode } from './btButtonNode';

/** The buttons at the right edge: what they are called, and which of the pictures they have. */
const buttons: Partial<Record<number, [name: string, picture: number]>> = {
  2001: ['Buff', 1],
};

export class btButtonNode2 extends btButtonNode {
  frames: string[] = [];

  override initData(id: number): void {
    const [name, picture] = buttons[id] ?? [];
    if (!name || !picture) return;
    this.nameLabel.text = name;
    this.icon.image = this.frames[picture - 1] ?? '';
  }
}
