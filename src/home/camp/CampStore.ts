import {
  Component,
  clock,
  type Label,
  type Node,
  type ProgressBar,
  type RichText,
  type Sprite,
} from '#engine';
import { CommonData } from '../../core/CommonData';
import { phrase } from '../../texts/phrases';
import type { CampReply } from './records';

export type Stock = Pick<CampReply, 'WareHouse' | 'Produce'>;

const LINE = '{0}<color=green>{1}/{2}</color>';

/** The experience that a camp has gathered, and the button that hands it out. It grows while the player looks on. */
export class CampStore extends Component {
  /** What is in store, and what comes in an hour. */
  label1!: RichText;
  label2!: RichText;
  bar!: ProgressBar;
  /** The button, and what stands in its place while nobody trains. */
  kelingqu!: Node;
  kelingquNo!: Node;
  kelingqu_sp!: Sprite;
  kelingqu_label!: Label;

  /** How much fits in. */
  room = 0;
  isTraining = false;

  /** What the server has told, and when. */
  private stock: Stock = { WareHouse: 0, Produce: 0 };
  private time = 0;
  /** How much of it has been counted. */
  private counted = 0;

  override onLoad(): void {
    this.every(1, () => {
      if (this.time) this.refresh();
    });
  }

  data_init({ WareHouse, Produce }: Stock): void {
    this.stock = { WareHouse, Produce };
    this.time = clock.now();
    this.counted = WareHouse;
    this.label2.text = line(phrase('petWorkScene.sd'), Produce, 'h');
    this.refresh();
  }

  refresh(): void {
    const { amount, room } = this;
    this.label1.text = line(
      phrase('petWorkScene.ccl'),
      CommonData.getValueStr(amount),
      CommonData.getValueStr(room),
    );
    this.bar.progress = room > 0 ? amount / room : 1;
    this.kelingqu.active = this.isTraining;
    this.kelingquNo.active = !this.isTraining;
    this.kelingqu_sp.grey = amount === 0;
    this.kelingqu_label.text = phrase(
      amount === 0 ? ['训练中', '訓練中', 'In training'] : ['领取成果', '領取成果', 'Collect'],
    );
  }

  /** What has come in since it was asked last. */
  countGrowth(): number {
    const growth = this.amount - this.counted;
    this.counted += growth;
    return growth;
  }

  /** The server counts the same way. */
  private get amount(): number {
    const { WareHouse, Produce } = this.stock;
    const grown = WareHouse + (Produce * (clock.now() - this.time)) / 3_600_000;
    return Math.floor(Math.max(WareHouse, Math.min(this.room, grown)));
  }
}

/** A line of the camp's board: a name, and a value out of a whole. */
export function line(name: string, value: number | string, whole: number | string): string {
  return CommonData.replaceStr(LINE, name, value, whole);
}
