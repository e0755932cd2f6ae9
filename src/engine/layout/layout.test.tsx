import { expect, test } from 'vitest';
import { Component } from '../tree/component';
import { Node } from '../tree/node';
import { build } from './build';
import { copy } from './copy';
import { at, type BoundCall, call, type NodeElement } from './element';
import { react } from './react';

class Key extends Component {
  click: BoundCall[] = [];
  caption = '';
  get length(): number {
    return this.caption.length;
  }
}

class Question extends Component {
  boxNode: Node | null = null;
  first!: Key;
  keys: Key[] = [];
  answers: string[] = [];
  onAnswer(key: Key, text: string): void {
    this.answers.push(`${key.caption} ${text}`);
  }
}

/** Gives its node a size, as pictures and texts do. */
class Picture extends Component {
  static readonly copied = ['name'];
  private _name = '';
  get name(): string {
    return this._name;
  }
  set name(name: string) {
    this._name = name;
    this.node.fit(20, 10);
  }
}

const layout = (
  <node name="Question" active={false}>
    <Question
      boxNode={at('box')}
      first={at('box/yes', Key)}
      keys={[at('box/yes', Key), at('/box/no', Key)]}
    />
    <node name="box" width={300} height={200}>
      <node name="yes">
        <Key caption="Yes" click={[call(Question, 'onAnswer', '1')]} />
      </node>
      <node name="no">
        <Key caption="No" click={[call(at('/', Question), 'onAnswer', '0')]} />
      </node>
    </node>
  </node>
) as NodeElement;

test('references and calls of a layout lead to its live nodes, and those of a copy into the copy', () => {
  const original = build(layout);
  original.need(Question).first.caption = 'Yes!';
  const twin = copy(original);
  for (const root of [original, twin]) {
    const question = root.need(Question);
    expect(question.boxNode).toBe(root.at('box'));
    expect(question.keys).toEqual([root.at('box/yes', Key), root.at('box/no', Key)]);
    for (const key of question.keys) react(key.click, key);
    expect(question.answers).toEqual(['Yes! 1', 'No 0']);
  }
  expect(twin.active).toBe(false);
});

test('a copy has the size and the components that code gave the original', () => {
  const original = new Node();
  original.attach(Picture, { name: 'yes' });
  original.attach(Key, { caption: 'Yes' });
  original.width = 300;
  const twin = copy(original);
  expect([twin.width, twin.need(Key).caption]).toEqual([300, 'Yes']);
});

// A wrong binding is an error of the compiler. Where it finds none, the line above is one.
void [
  // @ts-expect-error a node is no Key
  () => <Question first={at('box')} />,
  // @ts-expect-error a Question is no Key
  () => <Question first={at('box', Question)} />,
  // @ts-expect-error there is no such method
  () => <Key click={[call(Question, 'onNothing')]} />,
  // @ts-expect-error there is no such field
  () => <Key colour="red" />,
  // @ts-expect-error this one can only be read
  () => <Key length={3} />,
];
