import {
  Button,
  type Clips,
  Component,
  copy,
  Label,
  type Node,
  type Prefab,
  type ScrollView,
  Sprite,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { MissionCommon } from '../../core/MissionCommon';
import { monsterItem } from '../../core/tables/ids';
import type { ItemWay, JumpRow, TextId } from '../../core/tables/rows';
import { tables } from '../../core/tables/tables';
import { CharacterFactoryItem } from '../cells/CharacterFactoryItem';
import type { ItemHolder } from '../cells/ItemHolder';
import type { NewMItem } from '../cells/NewMItem';
import { fitView } from '../lists/fit-view';
import { textList } from './text-list';

declare module '../../core/panels' {
  interface Panels {
    newMonsterInfoBox: newMonsterInfoBox;
  }
}

/** A longer list of ways scrolls. */
const LONGEST_LIST = 295;

/** Tells about a monster or an item, and leads to where the player gets it. */
export class newMonsterInfoBox extends Component {
  nameLabel!: Label;
  remainLabel!: Label;
  desLabel!: Label;
  /** Holds the cell. */
  IconNode!: Node;
  /** The ways to obtain it, with all that belongs to them in `waysNode`. */
  getWaySv!: ScrollView;
  waysNode!: Node;
  /** The box itself. */
  contentNode!: Clips;
  /** How many the player has. */
  remainNode!: Node;
  /** What the row of each way is copied from. */
  getWayItem!: Node;
  itemFac!: Prefab;

  /** Runs when the box has closed. */
  onCloseBox: (() => void) | null = null;

  private cell: ItemHolder | null = null;

  /** Shows a monster, and how many of it the player has if that is given. */
  open(monsterId: number, remain: number | boolean = false): void {
    const monster = tables.MonsterData[monsterId];
    if (!monster) return;
    this.playShowAni();
    this.setHeadPart(
      CommonData.set_lg_func(monster.NameId),
      CommonData.set_lg_func(monster.DesId),
      monsterItem(monsterId, 0),
    );
    this.setRemain(remain);
    this.setGetWay(tables.PropsItemsData[800000 + monster.Id]?.getWayId ?? 0);
  }

  setHeadPart(name: string, description: string, itemId: number | string): void {
    this.nameLabel.text = name;
    this.desLabel.text = description;
    const entry = { Id: itemId, Count: -1 };
    if (this.cell) this.cell.updateItem(entry);
    else {
      this.cell = this.itemFac.template.need(CharacterFactoryItem).createItem(entry);
      this.IconNode.add(this.cell);
    }
    this.cell.curNode.get<NewMItem>('NewMItem')?.hiddenInfo();
  }

  /** Lists the ways of a text with `ItemWay` entries. */
  setGetWay(textId: TextId): void {
    this.resetGetWayContent();
    for (const { getway } of textList<ItemWay>(textId)) {
      const jump = tables.SkipData[getway];
      if (jump) this.addWay(jump, getway);
    }
    this.fitList();
  }

  resetGetWayContent(): void {
    this.content.destroyChildren();
    this.fitList();
  }

  setRemain(count: number | boolean): void {
    this.remainNode.active = Boolean(count);
    this.remainLabel.text = String(count);
  }

  playShowAni(): void {
    this.node.active = true;
    this.contentNode.play('showBoxAnimation');
  }

  async playHideAni(): Promise<void> {
    await this.contentNode.play('hiddenBoxAnimation');
    this.node.active = false;
    this.onCloseBox?.();
  }

  onClickClose(): void {
    this.playHideAni();
  }

  onClickGetWayItem(way: number | string): void {
    MissionCommon.goToScene(Number(way), null, this);
  }

  /** Shows some monster, for developers to look at. */
  onClickTest(): void {
    this.open(10001);
  }

  private get content(): Node {
    return this.getWaySv.content!;
  }

  private addWay({ desid, spname }: JumpRow, way: number): void {
    const row = copy(this.getWayItem);
    row.active = true;
    row.moveTo(0, 0);
    row.at('nameLabel', Label).text = CommonData.set_lg_func(desid);
    KovData._set_loader_photo(row.at('bg', Sprite), `getWayBg/${spname}`);
    row.need(Button).click.push(() => this.onClickGetWayItem(way));
    this.content.add(row);
  }

  private fitList(): void {
    fitView(this.getWaySv, LONGEST_LIST);
    this.waysNode.active = this.content.height > 0;
  }
}
