import { expect, test } from 'vitest';
import { NodeHost } from '../../../test/node-host';
import type { TextFieldOptions } from '../host';
import { build } from '../layout/build';
import type { NodeElement } from '../layout/element';
import { setHost } from '../platform/current-host';
import { show } from '../tree/life';
import { Node } from '../tree/node';
import { EditBox } from './EditBox';

/** A box with a log of all that happens to it. */
function open(layout: unknown): { box: EditBox; happened: string[] } {
  const root = build(layout as NodeElement);
  const box = root.need(EditBox);
  const happened: string[] = [];
  for (const kind of ['begin', 'change', 'enter', 'end'] as const) {
    box[kind].push(({ text }) => happened.push(`${kind} ${text}`));
  }
  const scene = new Node();
  scene.add(root);
  show(scene);
  return { box, happened };
}

function plainHost(): NodeHost {
  return new NodeHost({ now: () => 0, random: () => 0, request: () => Promise.reject(new Error('offline')) });
}

test.each([
  ['up to the limit', { limit: 4 }, '', '12345', '1234'],
  ['no half signs', { limit: 4 }, '', '123🐉', '123'],
  ['less of a text that code made too long', { limit: 2 }, 'Tommy', 'Tomm', 'Tomm'],
  ['no more of it', { limit: 2 }, 'Tommy', 'Tommy!', 'Tommy'],
  ['digits alone for a number', { kind: 'number' as const }, '', '-1.5x', '15'],
])('typing gives %s', (_, fields, before, typed, text) => {
  setHost(plainHost());
  const { box } = open(
    <node width={200} height={40}>
      <EditBox {...fields} text={before} />
    </node>,
  );
  box.type(typed);
  expect(box.text).toBe(text);
});

test('a box tells of the editing by the player alone, and shows what has become of the text', () => {
  let field: TextFieldOptions | undefined;
  const shown: string[] = [];
  const host = Object.assign(plainHost(), {
    openTextField(options: TextFieldOptions) {
      field = options;
      const show = (text: string): void => void shown.push(text);
      return { show, place() {}, focus() {}, rest: options.onLeave, close() {} };
    },
  });
  setHost(host);
  const { box, happened } = open(
    <node width={200} height={40}>
      <EditBox text="a" placeholder="name" />
    </node>,
  );
  box.change.push(() => {
    if (box.text.length > 2) box.text = box.text.slice(0, 2);
  });
  box.text = 'b';
  box.node.emit('touchEnd');
  field?.onType('bcd');
  field?.onEnter();
  expect(happened).toEqual(['begin b', 'change bcd', 'enter bc', 'end bc']);
  expect(shown.at(-1)).toBe('bc');
  expect(box.words).toBe('bc');

  box.edit();
  box.node.active = false;
  expect(happened.slice(4)).toEqual(['begin bc', 'end bc']);
});
