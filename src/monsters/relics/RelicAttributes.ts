import { Component, copy, Label, type Node } from '#engine';
import type { RelicAttr } from './records';
import { attributeName, attributeText } from './relic';

export interface AttributeLine {
  now: RelicAttr;
  /** What it will be one level higher. */
  next?: RelicAttr;
}

/** Lists what units raise. */
export class RelicAttributes extends Component {
  list!: Node;
  /** What the lines are copies of: "name", "value" and "next". */
  line!: Node;
  /** Shows while there is none. */
  none!: Node;

  initData(lines: readonly AttributeLine[]): void {
    this.none.active = lines.length === 0;
    this.list.destroyChildren();
    for (const { now, next } of lines) {
      const line = copy(this.line);
      line.active = true;
      line.at('name', Label).text = attributeName(now);
      line.at('value', Label).text = attributeText(now);
      line.at('next').active = Boolean(next);
      if (next) line.at('next/value', Label).text = attributeText(next);
      this.list.add(line);
    }
  }
}
