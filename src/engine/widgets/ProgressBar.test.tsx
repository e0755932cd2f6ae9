import { expect, test } from 'vitest';
import { build } from '../layout/build';
import { copy } from '../layout/copy';
import { at, type NodeElement } from '../layout/element';
import { Component } from '../tree/component';
import { ProgressBar } from './ProgressBar';

/** Gives its node a size after all else stands, as a picture does. */
class Late extends Component {
  private _wide = 0;
  get wide(): number {
    return this._wide;
  }
  set wide(width: number) {
    this._wide = width;
    this.node.fit(width, 10);
  }
}

const layout = (
  <node>
    <ProgressBar bar={at('bar')} progress={0.5} />
    <node name="bar">
      <Late wide={200} />
    </node>
  </node>
) as NodeElement;

test('the bar is as long as its share of the whole, in copies too', () => {
  const node = build(layout);
  const bar = node.need(ProgressBar);
  const shown = [0.25, 2, -1, 0 / 0].map((progress) => {
    bar.progress = progress;
    return node.at('bar').width;
  });
  expect(shown).toEqual([50, 200, 0, 0]);
  bar.progress = 0.1;
  const twin = copy(node);
  expect(twin.at('bar').width).toBe(20);
  twin.need(ProgressBar).progress = 1;
  expect(twin.at('bar').width).toBe(200);
});
