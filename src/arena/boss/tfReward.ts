import { Component, Label, type Node, type ScrollView } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { allRows } from '../../core/tables/tables';
import { type ListSettings, LongList } from '../../ui/lists/LongList';
import type { BossRewardRow } from './records';
import { tfRewardItem } from './tfRewardItem';

const TAB_COLORS = { chosen: '#193247', other: '#ffffff' };
const GLIDE = 0.1;

/** What the boss brings to whom, when he is beaten and when he gets away. */
export class tfReward extends Component implements ListSettings {
  // See `ListSettings`.
  spawnCount = 6;
  spacing = 5;
  bufferZone = 0;
  scrollView!: ScrollView;
  tfRewardItem!: Node;
  /** The tabs, in their order. */
  leftButton!: Node;

  private rewards: [win: BossRewardRow[], lose: BossRewardRow[]] = [[], []];
  private shown: BossRewardRow[] = [];
  private list: LongList | null = null;

  win_or_lose(): void {
    this.rewards = [[], []];
    for (const row of allRows('BossRewardData')) {
      this.rewards[row.rewardKind === 1 || row.rewardKind === 3 ? 0 : 1].push(row);
    }
  }

  winClickButton(): void {
    this.choose(0);
  }

  loseClickButton(): void {
    this.choose(1);
  }

  close_Btn(): void {
    AudioMng.running.playCancel();
    this.node.active = false;
  }

  private choose(tab: 0 | 1): void {
    AudioMng.running.playButton();
    for (const [at, button] of this.leftButton.children.entries()) {
      button.at('label', Label).color = TAB_COLORS[at === tab ? 'chosen' : 'other'];
      button.at('sprite').active = at !== tab;
    }
    this.shown = this.rewards[tab];
    this.list ??= new LongList(this, this.tfRewardItem, (row, index) => this.fill(row, index));
    this.list.show(this.shown.length);
    this.list.scrollToStart(GLIDE);
  }

  private fill(row: Node, index: number): void {
    row.need(tfRewardItem).updataItem(this.shown[index]!);
  }
}
