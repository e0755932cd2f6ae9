import { Component, type Label, type Node, type Prefab, type RichText, type Sprite } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { TaskProgress } from '../../../core/records';
import type { ChallengeTask } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import { CharacterFactoryItem } from '../../../ui/cells/CharacterFactoryItem';

/** A challenge task of an adventure, with its reward. */
export class chgTaskItem extends Component {
  starIcon!: Node;
  nameLabel!: RichText;
  awardNode!: Node;
  /** The reward was taken. */
  isTake!: Node;
  awardCount!: Label;
  itemPrefab!: Prefab;
  bgSp!: Sprite;
  /** The grounds of one that is done, and of one that is not. */
  bgSpFrame: string[] = [];

  initData({ taskid, target, reward, count }: ChallengeTask, progress?: TaskProgress): void {
    const isDone = progress?.Reward === 1;
    this.starIcon.active = isDone;
    this.isTake.active = isDone;
    this.bgSp.image = this.bgSpFrame[isDone ? 0 : 1] ?? '';
    const name = CommonData.set_lg_func(tables.MissonBassData[taskid]?.nameid ?? 0);
    this.nameLabel.text = CommonData.replaceStr(name, target);
    this.awardCount.text = count;
    this.awardNode.destroyChildren();
    const cell = this.itemPrefab.template.need(CharacterFactoryItem).createItem({ Id: reward });
    cell.scale = 0.6;
    cell.set_Item_hui(isDone ? 1 : 0);
    this.awardNode.add(cell);
  }
}
