import { Component, copy, type Label, type Node, type ProgressBar, type Spine } from '#engine';
import { KovData } from '../../core/KovData';
import type { PlayerRecord } from '../../core/records';
import type { StatisticsEntry } from '../menu/records';
import { findStatistics } from './attLabel';
import { playerAttItemLayer, type StatisticsGroup } from './playerAttItemLayer';

/** Who the player is, and what his tribe has come to. */
export class PlayerInfoNode extends Component {
  zhujueBones!: Spine;
  nickName!: Label;
  LvLable!: Label;
  expLable!: Label;
  skillProgerss!: ProgressBar;
  /** Holds the groups of statistics, and what they are copies of. */
  AttList!: Node;
  playerAttItemLayer!: Node;

  initData(player: PlayerRecord): void {
    const { Exp, NextExp, Level, NickName } = player;
    this.skillProgerss.progress = NextExp > 0 ? Exp / NextExp : 1;
    this.expLable.text = `${Exp}/${NextExp}`;
    this.LvLable.text = `Lv.${Level}`;
    this.set_NickName(NickName);
    KovData._set_player_model(player, this.zhujueBones);
  }

  set_NickName(name: string): void {
    this.nickName.text = name;
  }

  show_infoLayer(entries: readonly StatisticsEntry[]): void {
    this.AttList.destroyChildren();
    for (const group of inGroups(entries)) {
      const node = copy(this.playerAttItemLayer);
      node.active = true;
      node.need(playerAttItemLayer).initData(group);
      this.AttList.add(node);
    }
  }

  onChangeNameClick(): void {
    KovData.panelLoadFunc(this, 'prefabs/changeName', null, this);
  }
}

/** In the order in which they come. Those that no table knows are left out. */
function inGroups(entries: readonly StatisticsEntry[]): StatisticsGroup[] {
  const groups = new Map<number, StatisticsGroup>();
  for (const entry of entries) {
    const Type = findStatistics(entry.Id)?.nType;
    if (Type === undefined) continue;
    const group = groups.get(Type) ?? { Type, Items: [] };
    group.Items.push(entry);
    groups.set(Type, group);
  }
  return [...groups.values()];
}
