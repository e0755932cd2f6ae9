import { animate, type Label, random, to, wait } from '#engine';
import { phrase } from '../../texts/phrases';
import { FloatingSign } from './FloatingSign';
import { type HpLabelKind, HpLabelType } from './HpLabelType';

/** How the letters of a number look. */
type Font = Pick<Label, 'size' | 'color'>;

interface Kind {
  /** Its place in `fontlist`. */
  font: number;
  text(value: number): string;
}

const damage = (value: number) => (value < 0 ? `${value}` : `-${value}`);
const critical = (value: number) => phrase(['暴击', '暴擊', 'Crit ']) + value;

const kinds: Record<HpLabelKind, Kind> = {
  [HpLabelType.NOMAL]: { font: 0, text: damage },
  [HpLabelType.CRIT]: { font: 1, text: critical },
  [HpLabelType.BIGSKILL]: { font: 2, text: damage },
  [HpLabelType.ADDHP]: { font: 3, text: (value) => `+${value}` },
  [HpLabelType.MISS]: { font: 4, text: () => phrase(['闪避', '閃避', 'Dodge']) },
  [HpLabelType.BIGCRIT]: { font: 5, text: critical },
  [HpLabelType.Block]: { font: 0, text: (value) => phrase(['格挡', '格擋', 'Block ']) + value },
  [HpLabelType.MianYi]: { font: 4, text: () => phrase(['免疫', '免疫', 'Immune']) },
};

/** Of the letters with their outline, as a share of their size. */
const HEIGHT = 0.95;

/** What a unit has lost or won, or why it has lost nothing. */
export class subHpLabel2 extends FloatingSign {
  label!: Label;
  fontlist: Font[] = [];

  init(value: number, kind: HpLabelKind, done: () => void): void {
    const { node, label } = this;
    const { font, text } = kinds[kind];
    // Its last number is not to be laid out in the new letters.
    label.text = '';
    Object.assign(label, this.fontlist[font], { text: text(value) });
    // Side by side, so that several can be read at a time.
    this.float(label.node.width, HEIGHT * label.size, random() * 61 - 30);
    animate(node, wait(0.4), to(0.6, { opacity: 0 }), done);
  }
}
