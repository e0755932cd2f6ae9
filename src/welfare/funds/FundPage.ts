import { Component, type Node, type RichText } from '#engine';
import { CommonData } from '../../core/CommonData';
import type { ConstantName, TextId } from '../../core/tables/rows';
import { readList } from '../../core/tables/tables';
import type { infScrollView } from '../../ui/lists/infScrollView';
import { type FundReply, type FundRow, GiftState } from '../records';
import type { welfareLayer } from '../welfareLayer';
import { type FundEntry, FundItem } from './FundItem';

/** What can be claimed comes first, and what was claimed last. */
const order = [GiftState.claimable, GiftState.notMet, GiftState.claimed] as number[];

/** A fund: what it costs and pays, and how far the player has come with it. */
export abstract class FundPage<Row extends FundRow> extends Component {
  sceneLayer!: welfareLayer;
  titleName!: RichText;
  /** Shows until the fund is bought, and the other one from then on. */
  btnLayer!: Node;
  labelLayer!: Node;
  richText!: RichText;
  scrollView!: infScrollView<FundEntry<Row>>;

  protected abstract readonly tab: number;
  /** The store's. */
  protected abstract readonly product: number;
  protected abstract readonly title: ConstantName;
  protected abstract rowOf(id: number): Row | undefined;
  /** What the progress counts. */
  protected abstract unit(): string;

  override onLoad(): void {
    this.scrollView.setItemUpdateFunc((row, _index, entry) => {
      row.need<FundItem<Row>>(FundItem).initData(entry);
    });
  }

  initData(fund: FundReply): void {
    const { IsBuy, CurCount, MaxCount, GrowUpFundLv } = fund;
    const lines = readList<string | TextId>(CommonData.getConstantData(this.title));
    this.titleName.text = lines.map(wordsOf).join('\r\n');
    this.btnLayer.active = !IsBuy;
    this.labelLayer.active = IsBuy;
    this.richText.text = `${CurCount}/${MaxCount}\u00a0${this.unit()}`;
    const entries = fund.Items.flatMap((item) => {
      const cfg = this.rowOf(item.Id);
      return cfg ? { ...item, cfg, GrowUpFundLv } : [];
    });
    this.scrollView.initItems(
      entries.sort((one, other) => order.indexOf(one.State) - order.indexOf(other.State)),
    );
    this.sceneLayer.updataSelectLayerRed(entries.some(({ State }) => State === GiftState.claimable));
  }

  onClickBuy(): void {
    this.sceneLayer.buy(this.tab, this.product);
  }
}

/** The constant has the words themselves, or their ids. */
function wordsOf(line: string | TextId): string {
  return typeof line === 'number' ? CommonData.set_lg_func(line) : line;
}
