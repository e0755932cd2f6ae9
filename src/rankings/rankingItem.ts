import { Component, Label, type Node, type Sprite, type Toggle } from '#engine';
import { AudioMng } from '../core/AudioMng';
import type { headerSp } from '../ui/cells/headerSp';
import { LEVELS, levelText, pages } from './pages';
import type { RankingEntry } from './records';

/** Somebody's place in a ranking. */
export class rankingItem extends Component {
  rankLabel!: Label;
  /** The medal of the first three. */
  rankSp!: Sprite;
  rankSpriteFrame: readonly string[] = [];
  nameLabel!: Label;
  levelLabel!: Label;
  headerSp!: headerSp;
  /** One for each page, with a "value" in its mark. */
  stateToggle: readonly Toggle[] = [];
  /** Shows behind the one who is selected. */
  bgSelSp!: Node;

  /** What a tap does. */
  select: () => void = () => {};

  updataItem(entry: RankingEntry, page: number, isSelected = false): void {
    this.rankLabel.text = entry.Id;
    this.rankSp.image = this.rankSpriteFrame[entry.Id - 1] ?? '';
    this.nameLabel.text = entry.NickName;
    this.levelLabel.text = levelText(entry);
    this.levelLabel.node.active = page !== LEVELS;
    this.headerSp.initPhoto(entry);
    this.bgSelSp.active = isSelected;
    const state = this.stateToggle[page - 1]!;
    state.on = true;
    state.node.at('checkmark/value', Label).text = pages[page - 1]!.value(entry);
  }

  onClick(): void {
    AudioMng.running.playButton();
    this.select();
  }
}
