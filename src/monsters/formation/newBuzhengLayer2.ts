import { Component, type Label, type Node, type Prefab } from '#engine';
import type { EnemyRecord, FormationData, PetRecord } from '../../core/records';
import { phrase } from '../../texts/phrases';
import { boneItem } from '../../ui/cells/boneItem';
import { CharacterFactoryItem } from '../../ui/cells/CharacterFactoryItem';
import { tellAbout } from '../../ui/information/tell-about';
import { brief } from './briefing';
import type { buzhengBoard2 } from './buzhengBoard2';
import { lineUp, powerOf } from './line-up';

/** How the briefing about the own side counts defenders, attackers and supporters. */
const TYPE_OF_ROLE = [2, 1, 3];

/** The enemy's side of the formation: who waits there, and what a victory may bring. */
export class newBuzhengLayer2 extends Component {
  /** The briefing about the own side. */
  boardLeft!: buzhengBoard2;
  /** Whose monsters they are; hidden where they belong to nobody. */
  player!: Node;
  levelLabel!: Label;
  nameLabel!: Label;
  /** What the figures on the board are made from. */
  prefabItem2!: Prefab;
  monsterLayer!: Node;
  /** What a victory may bring; hidden where that is nothing. */
  goods!: Node;
  /** Holds the cells of the items. */
  toolList!: Node;
  itemFac!: Prefab;

  initData({ Items = [], Level, Name = '', GetGoods = [] }: FormationData, team: readonly PetRecord[]): void {
    const title = phrase('AutoTrans.3db9cf8');
    this.boardLeft.initData(brief(title, powerOf(team), team, ({ pos }) => TYPE_OF_ROLE[pos] ?? 1));
    this.player.active = Name !== '';
    this.levelLabel.text = Level ?? '';
    this.nameLabel.text = Name;
    this.monsterLayer.destroyChildren();
    for (const enemy of Items) this.addFigure(enemy);
    lineUp(this.monsterLayer, true);
    this.showGoods(GetGoods);
  }

  private addFigure(enemy: EnemyRecord): void {
    const figure = this.prefabItem2.create();
    this.monsterLayer.add(figure);
    figure.need(boneItem).initData(enemy, true);
  }

  private showGoods(ids: readonly number[]): void {
    this.goods.active = ids.length > 0;
    this.toolList.destroyChildren();
    const factory = this.itemFac.template.need(CharacterFactoryItem);
    for (const Id of ids) {
      const cell = factory.createItem({ Id, Count: -1 }, false);
      this.toolList.add(cell);
      cell.set_finish_fun((id) => tellAbout(this, id));
    }
  }
}
