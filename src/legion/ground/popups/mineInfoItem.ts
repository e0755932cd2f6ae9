import {
  Component,
  harmless,
  type Label,
  type Node,
  type ProgressBar,
  type RichText,
  type Sprite,
} from '#engine';
import { CommonData } from '../../../core/CommonData';
import { showHead } from '../../../ui/cells/refill';
import type { GarrisonMember, Gatherer } from '../records';

interface Side {
  /** Of others one only learns who they are. */
  IsAlly: boolean;
}

/** Somebody who gathers in a mine, with the server's time when he began and when he will be done. */
type GathererRow = Gatherer & Side & { sTime: number; eTime: number };

/** Somebody who guards a camp, or walks about. */
export type GuardRow = GarrisonMember & Side;

export type PersonRow = GathererRow | GuardRow;

/** A player on a tile of the war map: what he has gathered, or how healthy he is. */
export class mineInfoItem extends Component {
  head!: Sprite;
  lvLabel!: Label;
  NameRichtext!: RichText;
  ZdlRichtext!: RichText;
  hpProgressBar!: ProgressBar;
  hpLable!: Label;
  /** What he carries, or his health, and how much it can be. */
  bagLoad!: Label;
  selectButton!: Node;

  private work: GathererRow | null = null;

  override onLoad(): void {
    this.every(1, () => this.showWork());
  }

  initData(row: PersonRow): void {
    showHead(this.head, row);
    this.ZdlRichtext.text = row.CE;
    this.showPerson(row);
    this.selectButton.active = row.IsAlly;
  }

  onSelectBtn(): void {
    this.selectButton.angle = this.selectButton.angle === 180 ? 270 : 180;
  }

  protected showPerson(row: PersonRow): void {
    const { Level, AbbName, Name, IsAlly } = row;
    this.lvLabel.text = Level;
    this.NameRichtext.text = CommonData.replaceStr(
      '<color=#DCECF8>【 {0} 】</color><color=#DCECF8> {1}</color>',
      harmless(AbbName),
      harmless(Name),
    );
    this.bagLoad.node.active = IsAlly;
    this.work = 'sTime' in row ? row : null;
    if ('sTime' in row) {
      this.bagLoad.text = `${row.CurProduct}/${row.ProductLimit}`;
      this.showWork();
    } else this.showHealth(row);
  }

  private showHealth({ CurHp, Hp }: GuardRow): void {
    const share = CurHp > 0 ? CurHp / Hp : 0;
    this.bagLoad.text = `${CurHp}/${Hp}`;
    this.hpLable.text = share > 0 ? `${(share * 100).toFixed(2)}%` : `0/${Hp}`;
    this.hpProgressBar.progress = share;
  }

  private showWork(): void {
    if (!this.work) return;
    const { sTime, eTime } = this.work;
    const length = eTime - sTime;
    const share = (CommonData.get_server_CurTime() - sTime + 1) / length;
    this.hpProgressBar.progress = length > 0 ? Math.min(1, share) : 0;
    if (length <= 0) this.hpLable.text = '';
    else this.hpLable.text = share >= 1 ? '00:00:00' : CommonData.getTimeFormate(eTime);
  }
}
