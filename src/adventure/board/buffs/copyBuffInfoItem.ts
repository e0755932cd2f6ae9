/*
 * Fills one row of the effects list from an entry: its cell, its name, its description at the
 * entry's level and the time it has left. The item table supplies the text ids, which are then
 * turned into text.
 */
import { Component, type Label, type Node, type Prefab, type RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { CopyBuffEntry } from '../../../core/records';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { showItem } from '../../../ui/cells/show-item';

/** Instead of the battles left: for as long as the adventure lasts. */
export const TO_THE_END = 999;

/** What a used item still does, and how long. */
export class copyBuffInfoItem extends Component {
  /** Holds the item's cell. */
  buffIconSp!: Node;
  buffName!: Label;
  buffDes!: RichText;
  buffLeftRound!: RichText;
  itemFac!: Prefab;

  initData({ Id, Level, Count }: CopyBuffEntry): void {
    const row = tables.PropsItemsData[Id];
    // An Id without a table row leaves the cell and the texts untouched.
    if (!row) return;
    showItem(this.buffIconSp, this.itemFac, { Id, Count: -1 });
    this.buffName.text = CommonData.set_lg_func(row.NameId);
    this.buffDes.text = CommonData.replaceStr(CommonData.set_lg_func(row.DesId), Level);
    // A Count of 3 reads "Battles left: 3" in English, with the number coloured, while 999 gives
    // the sentence for the whole adventure and shows no number.
    this.buffLeftRound.text =
      Count === TO_THE_END
        ? phrase(['本场副本有效', '本場副本有效', 'For this whole adventure'])
        : CommonData.replaceStr(
            phrase([
              '剩余<color=#0fffff>{0}</c>场战斗',
              '剩餘<color=#0fffff>{0}</c>場戰鬥',
              'Battles left: <color=#0fffff>{0}</c>',
            ]),
            Count,
          );
  }
}
