import type { Label, Node, Prefab } from '#engine';
import { KovData } from '../../core/KovData';
import { monsterItem, readMonsterItem } from '../../core/tables/ids';
import { BoxLayer } from '../../ui/boxes/BoxLayer';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import { NewMItem } from '../../ui/cells/NewMItem';
import { tellAbout } from '../../ui/information/tell-about';

/** Where the first enemy stands among the others, which are smaller. */
const SMALL_Y = 7.125;

export interface Foe {
  id: number;
  star: number;
  level: number;
  isBoss: boolean;
}

/** Tells what a stage costs, who waits there and what can be won, and lets the player in. */
export abstract class DetailBox extends BoxLayer {
  enterLabel!: Label;
  /** The cells of the enemies, and of the rewards. */
  lineUpContent!: Node;
  awardListContent!: Node;
  /** Tries left today. */
  remainTimeLabel!: Label;
  /** Stamina that it costs. */
  spiritLabel!: Label;
  /** The names of the chapter and of the stage. */
  titleLabel!: Label;
  titleLabel2!: Label;
  itemPrefab!: Prefab;
  sweepBtn!: Node;

  protected _stageId = 0;
  private clickFunc: (() => void) | null = null;

  abstract initData(stageId: number): void;
  abstract sweep_btn(): void;

  open(stageId: number): void {
    this.show();
    this.initData(stageId);
  }

  /** What leads the player into the stage. */
  set_click_func(enter: () => void): void {
    this.clickFunc = enter;
  }

  /** The button. */
  Enter(): void {
    this.clickFunc?.();
  }

  close_btn(): void {
    this.leave();
  }

  get_Info_func(itemId: number): void {
    tellAbout(this, itemId);
  }

  get_MonsterInfo_func(itemId: number): void {
    KovData.panelLoadFunc(this, 'prefabs/newMonsterInfoBox', 'open', readMonsterItem(itemId).MonsterId);
  }

  protected showTries(left: number, perDay: number): void {
    this.remainTimeLabel.node.active = perDay > 0;
    this.remainTimeLabel.text = `${left}/${perDay}`;
  }

  protected showFoes(foes: readonly Foe[]): void {
    this.lineUpContent.destroyChildren();
    for (const { id, star, level, isBoss } of foes) {
      const cell = this.factory.createItem({ Id: monsterItem(id, star), Level: level }, isBoss);
      this.lineUpContent.add(cell);
      cell.y = isBoss ? 0 : SMALL_Y;
      cell.curNode.need(NewMItem).set_Boss_active(isBoss);
      cell.set_finish_fun((itemId) => this.get_MonsterInfo_func(itemId));
    }
  }

  /** How many there will be is a surprise. */
  protected showRewards(ids: readonly number[]): void {
    this.awardListContent.destroyChildren();
    for (const Id of ids) {
      const cell = this.factory.createItem({ Id, Count: -1 });
      this.awardListContent.add(cell);
      cell.set_finish_fun((itemId) => this.get_Info_func(itemId));
    }
  }

  protected get factory(): CharacterFactoryItem {
    return this.itemPrefab.template.need(CharacterFactoryItem);
  }
}
