import { animate, by, Component, type Label, random, screen, stopMotions, to, wait } from '#engine';
import { phrase } from '../../texts/phrases';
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

/** How far below the top the lowest number of a tall unit begins, so that some more fit below the clock. */
const FROM_TOP = 210;

/** A number that floats up over a unit, at any battle speed for a second. */
export class subHpLabel2 extends Component {
  label!: Label;
  fontlist: Font[] = [];

  init(value: number, kind: HpLabelKind, done: () => void): void {
    const { node, label } = this;
    const { font, text } = kinds[kind];
    // Its last number is not to be laid out in the new letters.
    label.text = '';
    Object.assign(label, this.fontlist[font], { text: text(value) });
    // Side by side, so that several can be read at a time.
    const x = random() * 61 - 30;
    // Over a boss there is no room below the clock.
    const low = Math.min(0, screen.height - FROM_TOP - (node.parent?.toScreen(0, 0).y ?? 0));
    node.moveTo(x, low + x / 3);
    node.opacity = 255;
    stopMotions(node);
    animate(node, by(1, { y: 40 + low - node.y }));
    animate(node, wait(0.4), to(0.6, { opacity: 0 }), done);
  }

  /** Makes room for the next one. */
  rise(): void {
    animate(this.node, by(0.1, { y: 0.8 * this.label.size }));
  }
}
