import type { Node, RichText } from '#engine';
import type { CopyMonsterEntry } from '../../../core/records';
import { BoxLayer } from '../../../ui/boxes/BoxLayer';
import { inRows } from '../../../ui/lists/in-rows';
import type { infScrollView } from '../../../ui/lists/infScrollView';
import { copyChooseMonItem } from './copyChooseMonItem';

declare module '../../../core/panels' {
  interface Panels {
    copyChooseMonsterBox: copyChooseMonsterBox;
  }
}

/** Monsters in a row. */
const PLACES = 4;

/** Has the player choose one of some monsters. */
export class copyChooseMonsterBox extends BoxLayer {
  monsterItemSv!: infScrollView<readonly CopyMonsterEntry[]>;
  titleLabel!: RichText;
  closeButton!: Node;

  private monsters: readonly CopyMonsterEntry[] = [];
  private selected: CopyMonsterEntry | null = null;
  private end: { choose(monster: CopyMonsterEntry): void; cancel(): void } | null = null;

  override onLoad(): void {
    super.onLoad();
    this.monsterItemSv.setItemUpdateFunc((row, _index, monsters) => this.fillRow(row, monsters));
  }

  setTitle(text: string): void {
    this.titleLabel.text = text;
  }

  /** Gives the chosen monster. Where the player closes the box, which he can unless told otherwise, the promise is rejected. */
  initData(monsters?: readonly CopyMonsterEntry[], closable = true): Promise<CopyMonsterEntry> | undefined {
    const [first] = monsters ?? [];
    if (!monsters || !first) {
      this.node.active = false;
      return undefined;
    }
    this.show();
    this.monsters = monsters;
    this.closeButton.active = closable;
    this.onClickSelectItem(first);
    return new Promise((choose, cancel) => {
      this.end = { choose, cancel };
    });
  }

  getSelectItem(): CopyMonsterEntry | null {
    return this.selected;
  }

  onClickSelectItem({ Id }: CopyMonsterEntry): void {
    this.selected = this.monsters.findLast((monster) => monster.Id === Id) ?? null;
    this.monsterItemSv.initItems(inRows(this.monsters, PLACES));
  }

  onClickOk(): void {
    if (!this.selected) return;
    this.end?.choose(this.selected);
    this.leave();
  }

  onClickClose(): void {
    if (!this.closeButton.active) return;
    this.end?.cancel();
    this.leave();
  }

  override onClose(): void {
    this.onClickClose();
  }

  private fillRow(row: Node, monsters: readonly CopyMonsterEntry[]): void {
    for (const [place, node] of row.children.entries()) {
      const monster = monsters[place];
      node.active = monster !== undefined;
      if (!monster) continue;
      const cell = node.need(copyChooseMonItem);
      cell.initData(monster, monster === this.selected);
      cell.choose = () => this.onClickSelectItem(monster);
    }
  }
}
