import { Arrange, Component, copy, Label, type Node, type ScrollView } from '#engine';
import type { RelicAttr } from './records';
import { attributeName, attributeText } from './relic';

export interface AttributeLine {
  now: RelicAttr;
  /** What it will be one level higher. */
  next?: RelicAttr;
}

/** Lists what units raise. */
export class RelicAttributes extends Component {
  scrollView!: ScrollView;
  /** What the lines are copies of: "name", "value" and "next". */
  line!: Node;
  /** Shows while there is none. */
  none!: Node;

  initData(lines: readonly AttributeLine[]): void {
    const list = this.scrollView.content!;
    this.none.active = lines.length === 0;
    list.destroyChildren();
    for (const { now, next } of lines) {
      const line = copy(this.line);
      line.active = true;
      line.at('name', Label).text = attributeName(now);
      line.at('value', Label).text = attributeText(now);
      line.at('next').active = Boolean(next);
      if (next) line.at('next/value', Label).text = attributeText(next);
      list.add(line);
    }
    // What will rise is to be in sight.
    list.need(Arrange).arrange();
    const rising = lines.findIndex(({ next }) => next);
    this.scrollView.scrollTo({ y: Math.max(0, rising) * this.line.height });
  }
}
