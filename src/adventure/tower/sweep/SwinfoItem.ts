import type { RichText } from '#engine';
import { CommonData } from '../../../core/CommonData';
import type { RewardEntry } from '../../../core/records';
import { ItemId } from '../../../core/tables/ids';
import type { TextId } from '../../../core/tables/rows';
import { tables } from '../../../core/tables/tables';
import { phrase } from '../../../texts/phrases';
import { BoxRow } from '../../../ui/lists/BoxRow';
import type { SweepEvent, SweepLogEntry } from './records';

/** The event at which the team finds one of these. */
const FIND = 2;
const FINDS = [
  [ItemId.sun, 'CopyGrid.Coin'],
  [10003, 'CopyGrid.Exp'],
  [ItemId.diamonds, 'CopyGrid.Diamond'],
] as const;

/** A line of the log of a team that was sent out. */
export class SwinfoItem extends BoxRow<SweepLogEntry> {
  richText!: RichText;

  override initData(line: SweepLogEntry): void {
    this.richText.text = this.formatStr(line);
  }

  private formatStr(line: SweepLogEntry): string {
    switch (line.state) {
      case 'start':
        return phrase('ChatRoom.ts22');
      case 'end':
        return phrase('ChatRoom.ts23');
      case 'walking':
        return this.wayStr(line.index, line.Grid);
      case 'event':
        return this.eventStr(line.event);
    }
  }

  protected wayStr(index: number, points = 0): string {
    return CommonData.replaceStr(phrase('ChatRoom.ts24'), green(index), green(points));
  }

  protected eventStr({ Id, GetGoods = [] }: SweepEvent): string {
    const row = tables.SweepingData[Id];
    if (!row) return '';
    const { value1, value2, value3, value4, value5 } = row;
    const values = row.type === FIND ? foundIn(GetGoods) : [value1, value2, value3, value4, value5];
    return fill(
      row.desId,
      values.filter((value) => value !== undefined),
    );
  }
}

function foundIn(goods: readonly RewardEntry[]): (number | string)[] {
  for (const [id, name] of FINDS) {
    const found = goods.findLast(({ Id }) => Id === id);
    if (found && found.Count !== 0) return [found.Count ?? 1, phrase(name)];
  }
  return [];
}

/** The places of these texts are counted from 1. */
function fill(text: TextId, values: readonly (number | string)[]): string {
  return values.reduce<string>(
    (line, value, at) => line.replace(`{${at + 1}}`, () => green(value)),
    CommonData.set_lg_func(text),
  );
}

function green(value: number | string): string {
  return `<color=green>${value}</color>`;
}
