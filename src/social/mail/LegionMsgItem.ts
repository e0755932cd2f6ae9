/*
 * Shows one message in a row and passes clicks and ticks back to the list. `initData` has
 * `describe` turn the message into a row of texts by the kind of its tab, then asks the list
 * whether the message is open or ticked. That state lives in the list, so `list` must be set
 * before `initData` runs.
 */
import { Component, type Label, type Node, type RichText, type Sprite, type Toggle } from '#engine';
import { phrase } from '../../texts/phrases';
import { showPicture } from '../../ui/cells/refill';
import type { LegionMsgLeftLayer } from './LegionMsgLeftLayer';
import type { Message } from './records';
import { colorOf, mailRow, monsterRow, playerRow, type Row, resourceRow } from './report-texts';
import { type MessageList, Tab } from './tabs';

/** A message in the list. */
export class LegionMsgItem extends Component {
  logsprite!: Sprite;
  /** How it has ended, or that something waits to be taken. */
  logLabel!: Label;
  richtext1!: RichText;
  /** When it came. */
  richtext2!: Label;
  /** Shows until it is read. */
  newsp!: Node;
  /** Ticks it, to be deleted. */
  newtoggle!: Toggle;
  /** Shows on the one that is open. */
  sprite!: Node;
  list!: LegionMsgLeftLayer;

  private message!: Message;

  /**
   * Takes the whole list with an index, since the tab that tells the kind of message belongs to
   * the list.
   */
  initData(list: MessageList, index: number): void {
    const message = list.items[index]!;
    const { text, icon, result, note = '' } = describe(list, index);
    this.message = message;
    showPicture(this.logsprite, icon);
    // A result wins over a note; with neither, the label is empty. Without a result the colour is
    // that of a victory.
    this.logLabel.text = result ? phrase(result.textKey) : note;
    this.logLabel.color = colorOf(result ?? { isWon: true });
    this.richtext1.text = text;
    this.richtext2.text = message.Time;
    this.newsp.active = message.IsRead === 0;
    this.sprite.active = this.list.isOpen(message);
    this.newtoggle.node.active = this.list.isChoosing;
    this.newtoggle.on = this.list.isChosen(message);
  }

  onClick(): void {
    this.list.onSelectCellItem(this.message);
  }

  onClickBack(): void {
    this.list.choose(this.message, this.newtoggle.on);
  }
}

/**
 * The item is taken out only after each check of `tab`, where the type of the items is narrowed to
 * what the row function accepts. Whatever is none of the first three is treated as mail.
 */
function describe(list: MessageList, index: number): Row {
  if (list.tab === Tab.monsters) return monsterRow(list.items[index]!);
  if (list.tab === Tab.players) return playerRow(list.items[index]!);
  if (list.tab === Tab.resources) return resourceRow(list.items[index]!);
  return mailRow(list.items[index]!);
}
