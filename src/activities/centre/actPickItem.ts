import { Component, type Label, type Node, resources, type Sprite, scenes } from '#engine';
import { CommonData } from '../../core/CommonData';
import { tables } from '../../core/tables/tables';
import { phrase } from '../../texts/phrases';
import type { ActEntry } from '../records';
import type { activityCenterScene } from './activityCenterScene';

/** The `stat` of an activity that is for beginners. */
const BEGINNERS = 4;
/** The picture of its tag, by its `stat`. */
const TAGS: Record<number, number> = { 1: 1, 2: 0, [BEGINNERS]: 3 };
const PLAIN_TAG = 2;

/** An activity in the list. */
export class actPickItem extends Component {
  iconSprite!: Sprite;
  nameLabel!: Label;
  tagSprite!: Sprite;
  tagLabel!: Label;
  /** The pictures of the tags. */
  tagFrames: readonly string[] = [];
  selectedNode!: Node;
  redNode!: Node;

  private type!: ActEntry;

  static nameOf(activity: number): string {
    return CommonData.set_lg_func(tables.actZXData[activity]?.TitleId ?? 0);
  }

  initData(activity: number): void {
    const icon = `activity/icon${activity}`;
    if (resources.has(icon)) this.iconSprite.image = icon;
    const stat = tables.actZXData[activity]?.stat ?? 0;
    this.nameLabel.text = actPickItem.nameOf(activity);
    this.tagSprite.image = this.tagFrames[TAGS[stat] ?? PLAIN_TAG]!;
    this.tagLabel.text = phrase(stat === BEGINNERS ? 'ChatRoom.xs' : 'ChatRoom.yj');
  }

  set_red_stat(waits: number): void {
    this.redNode.active = waits !== 0;
  }

  set_type(entry: ActEntry): void {
    this.type = entry;
  }

  get_type(): ActEntry {
    return this.type;
  }

  set_click_stat(selected: boolean): void {
    this.selectedNode.active = selected;
  }

  onClickItem(): void {
    const scene = scenes.running.at('Canvas/activityCenterScene');
    scene.need<activityCenterScene>('activityCenterScene').onClickPickItem(this.type);
  }
}
