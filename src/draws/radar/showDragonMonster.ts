import { Component, type DragonBones, type Label, type Node, type Sprite } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { readMonsterItem } from '../../core/tables/ids';
import { tables } from '../../core/tables/tables';
import { lightStars } from '../../ui/cells/stars';
import { showGlow } from './glow';

declare module '../../core/panels' {
  interface Panels {
    showDragonMonster: showDragonMonster;
  }
}

/** Introduces a monster that was drawn as an item. */
export class showDragonMonster extends Component {
  dragonBones!: DragonBones;
  nameLabel!: Label;
  logSp!: Sprite;
  /** The pictures of `logSp`, by rarity. */
  logSpFrame: string[] = [];
  ItemWhiteLayout!: Node;
  Guangmang_BG!: DragonBones;

  private whenClosed = (): void => {};

  initData({ Id }: { Id: number }): void {
    const { MonsterId, Star } = readMonsterItem(Id);
    const row = tables.MonsterData[MonsterId];
    if (!row) return;
    this.node.active = true;
    this.logSp.image = this.logSpFrame[row.pro] ?? '';
    this.nameLabel.text = CommonData.set_lg_func(row.NameId);
    lightStars(this.ItemWhiteLayout, Star);
    showGlow(this.Guangmang_BG, row.pro);
    KovData._set_loader_dragonBones(this.dragonBones, `monster/${row.boneid}`, 'walk', true);
  }

  /** What follows when the player has closed it. */
  set_func(whenClosed: () => void): void {
    this.whenClosed = whenClosed;
  }

  clicl_btn(): void {
    this.node.active = false;
    this.whenClosed();
  }
}
