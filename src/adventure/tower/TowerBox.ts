import type { Label, Node, Prefab } from '#engine';
import { CommonData } from '../../core/CommonData';
import { KovData } from '../../core/KovData';
import { tables } from '../../core/tables/tables';
import { BoxLayer } from '../../ui/boxes/BoxLayer';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import { newMonsItem } from '../../ui/cells/newMonsItem';
import { tellAbout } from '../../ui/information/tell-about';

/** What both boxes of the tower tell: what a victory costs, who waits, and what can be won. */
export abstract class TowerBox extends BoxLayer {
  titleLabel!: Label;
  contentLabel!: Label;
  consumeLabel!: Label;
  /** The monsters, and the items. */
  monster!: Node;
  props!: Node;
  /** What they are made from. */
  MEitem!: Prefab;
  getgood!: Prefab;

  close_btn(): void {
    this.leave();
  }

  protected describe(tower: number): void {
    const row = tables.TestTowerData[tower];
    this.contentLabel.text = row ? CommonData.set_lg_func(row.DesId) : '';
    this.consumeLabel.text = row?.xc ?? '';
    this.monster.destroyChildren();
    this.props.destroyChildren();
  }

  protected addReward(Id: number, big: boolean): void {
    // How many there will be is a surprise.
    const cell = this.getgood.template.need(CharacterFactoryItem).createItem({ Id, Count: 0 }, big);
    cell.set_finish_fun((item) => tellAbout(this, item));
    this.props.add(cell);
  }

  protected addMonster(MonsterId: number, Star?: number, Level?: number): newMonsItem {
    const node = this.MEitem.create();
    this.monster.add(node);
    const slot = node.need(newMonsItem);
    slot.initData({ MonsterId, Star, Level }, true);
    slot.setCallBack(() => KovData.panelLoadFunc(this, 'prefabs/newMonsterInfoBox', 'open', MonsterId));
    return slot;
  }
}
