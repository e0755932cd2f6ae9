import { Component, type Prefab } from '#engine';
import { CommonData } from '../../core/CommonData';
import { ItemType } from '../../core/tables/rows';
import type { CellEntry } from './Cell';
import { CellHolder } from './CellHolder';
import { HeadHolder } from './HeadHolder';
import { ItemHolder } from './ItemHolder';
import type { PlayerHead } from './UserItem';

/** The cells of heads by their size, the largest first. */
const HEADS = ['UserItem', 'UserSItem', 'UserToSItem'];

/** The cells of those kinds of items that have one of their own. */
const KINDS: Record<number, string> = { [ItemType.monster]: 'NewMItem', [ItemType.totem]: 'totemItem' };

/**
 * Makes the cell of anything that a player can own, from its id, and the heads of players. It is never placed in
 * a scene: a screen has its prefab and asks that, `this.Item.template.need(CharacterFactoryItem)`.
 */
export class CharacterFactoryItem extends Component {
  /** The cells. The root of each is named like its kind, and so is the component on it, or its base. */
  Items: Prefab[] = [];

  /** A small one has 0.8 of the size; monsters can be shown larger than items. */
  createItem<Entry extends CellEntry>(entry: Entry, big?: boolean, enlarge?: boolean): ItemHolder<Entry>;
  createItem<Entry extends CellEntry>(
    entry: Entry | null | undefined,
    big?: boolean,
    enlarge?: boolean,
  ): ItemHolder<Entry> | null;
  createItem<Entry extends CellEntry>(
    entry: Entry | null | undefined,
    big = true,
    enlarge = false,
  ): ItemHolder<Entry> | null {
    if (!entry) return null;
    if (entry.id) entry.Id ||= entry.id;
    if (entry.count !== undefined) entry.Count ||= entry.count;
    const holder = new ItemHolder<Entry>(this);
    holder.updateItem(entry);
    const isEnlarged = enlarge && this.getItemType(entry.Id) === ItemType.monster;
    holder.scale = (big ? 1 : 0.8) + (isEnlarged ? 0.2 : 0);
    return holder;
  }

  createUserHeard(player: PlayerHead, size?: 1 | 2 | 3): HeadHolder;
  createUserHeard(player: PlayerHead, size: number): HeadHolder | null;
  createUserHeard(player: PlayerHead, size = 1): HeadHolder | null {
    const name = HEADS[size - 1];
    if (!name) return null;
    const holder = this.createCharacter(name, new HeadHolder(size));
    holder.updateItem(player);
    return holder;
  }

  /** Puts a new cell into a holder, in place of its last one. */
  createCharacter(name: string): CellHolder;
  createCharacter<Holder extends CellHolder>(name: string, parent: Holder): Holder;
  createCharacter(name: string, parent = new CellHolder()): CellHolder {
    const prefab = this.Items.find((item) => item.name === name);
    if (!prefab) throw new Error(`${this.node.name} has no cell "${name}"`);
    parent.curNode?.destroy();
    parent.curNode = prefab.create();
    parent.add(parent.curNode, 0);
    parent.resize(parent.curNode.width, parent.curNode.height);
    return parent;
  }

  /** The name of the cell that shows an item. */
  getItemComp(id: CellEntry['Id']): string {
    return KINDS[this.getItemType(id)] ?? 'newBigItem';
  }

  /** What an id names, one of `ItemType`: its row tells, or else its first digit. */
  getItemType(id: CellEntry['Id'] = 0): number {
    const row = CommonData.getItemCfg(id);
    return Number((row && 'type' in row && row.type) || String(id)[0]);
  }
}
