import { Component, Label, type Node, type Prefab } from '#engine';
import { AudioMng } from '../../core/AudioMng';
import { CommonData } from '../../core/CommonData';
import { OneAtATime } from '../../core/common/OneAtATime';
import type { GoodsEntry } from '../../core/records';
import { readList, tables } from '../../core/tables/tables';
import { showGoods } from '../../ui/information/show-goods';
import { claimEntry } from '../centre/claim';
import { type CurActItem, EntryState } from '../records';

/** The kind of the rows that can be claimed. They say so in place of their goal. */
const CLAIMABLE = 1;

/** A goal of an activity, with what it is paid with. */
export class actDayItem extends Component {
  goods!: Node;
  /** Show the goal: the first one plainly, the others with a title for levels and for power. */
  goals: readonly Node[] = [];
  itemFac!: Prefab;
  /** Of the letters, by the row's kind. */
  colors: readonly string[] = [];

  private entry!: CurActItem;
  private readonly claims = new OneAtATime();

  show_sevenDay(entry: CurActItem, kind: number): void {
    this.show(entry, kind, 0, 'label');
  }

  show_actLevel(entry: CurActItem, kind: number): void {
    this.show(entry, kind, 1, 'title');
  }

  show_actCE(entry: CurActItem, kind: number): void {
    this.show(entry, kind, 2, 'title');
  }

  onClickBtn(): void {
    const { Id, State } = this.entry;
    if (State !== EntryState.claimable) return;
    AudioMng.running.playButton();
    this.claims.run(() => claimEntry(Id, CommonData.getActPage()));
  }

  private show(entry: CurActItem, kind: number, goal: number, colored: string): void {
    const row = tables.actKData[entry.Id];
    this.entry = entry;
    showGoods(this, this.goods, this.itemFac, readList<GoodsEntry>(row?.value3), kind === CLAIMABLE);
    const shown = this.goals[kind === CLAIMABLE ? 0 : goal]!;
    for (const one of this.goals) one.active = one === shown;
    if (kind === CLAIMABLE) return;
    const text = CommonData.set_lg_func(row?.DesId ?? 0);
    shown.at('label', Label).text = text.replace(/\d+/g, (amount) => CommonData.toThousands(Number(amount)));
    shown.at(colored, Label).color = this.colors[kind]!;
  }
}
