import { beforeEach, expect, test } from 'vitest';
import { NodeHost } from '../../../test/node-host';
import { build } from '../layout/build';
import { copy } from '../layout/copy';
import type { NodeElement } from '../layout/element';
import { setHost } from '../platform/current-host';
import { scenes } from '../tree/scenes';
import { Label } from '../widgets/Label';
import { PLAIN } from './font';
import { harmless, readMarkup } from './markup';
import { refreshPhrases, setPhrases } from './phrases';

beforeEach(() => {
  setHost(
    new NodeHost({ now: () => 0, random: () => 0, request: () => Promise.reject(new Error('offline')) }),
  );
});

const make = (layout: unknown) => build(layout as NodeElement);

/** The lines as the player sees them. */
function linesOf(label: Label): string[] {
  const lines = new Map<number, string>();
  for (const { baseline, text } of label.block?.runs ?? []) {
    lines.set(baseline, (lines.get(baseline) ?? '') + text);
  }
  return [...lines.values()];
}

test.each([
  ['Chinese anywhere', '勇敢的怪兽部落', 100, ['勇敢的怪兽', '部落']],
  ['not before closing signs', '勇敢的怪兽，部落', 100, ['勇敢的怪', '兽，部落']],
  ['not behind opening signs', '勇敢的怪（兽）', 100, ['勇敢的怪', '（兽）']],
  ['Latin at blanks', 'the brave  monster', 100, ['the brave', 'monster']],
  ['a word that is too long for any line', 'monstertribes', 100, ['monstertr', 'ibes']],
  ['at line breaks, empty lines too', '怪\n\n兽', 0, ['怪', '兽']],
])('lines break: %s', (_, text, maxWidth, lines) => {
  const label = make(
    <node>
      <Label size={20} maxWidth={maxWidth} text={text} />
    </node>,
  ).need(Label);
  expect(linesOf(label)).toEqual(lines);
});

test.each([
  ['left', 0],
  ['center', 10],
  ['right', 20],
] as const)('a short line stands %s below a long one', (align, x) => {
  const label = make(
    <node>
      <Label size={20} text={'怪兽\n怪'} />
    </node>,
  ).need(Label);
  label.align = align;
  const [long, short] = label.block!.runs;
  expect([long!.x, short!.x, short!.baseline - long!.baseline]).toEqual([0, x, 25]);
});

test('a label gives its node the size of its text at once, as far as the node has none', () => {
  const root = make(
    <node>
      <node name="free">
        <Label text="怪兽" size={20} />
      </node>
      <node name="column" width={60}>
        <Label text="怪兽部落" size={20} />
      </node>
      <node name="box" width={60} height={20}>
        <Label text="怪兽部落" size={20} />
      </node>
    </node>,
  );
  const [free, column, box] = root.getAllBelow(Label);
  const sizes = () => root.children.map(({ width, height }) => [width, height]);
  expect(sizes()).toEqual([
    [40, 25],
    [60, 50],
    [60, 20],
  ]);
  expect([free, column, box].map((label) => linesOf(label!))).toEqual([
    ['怪兽'],
    ['怪兽部', '落'],
    ['怪兽部落'],
  ]);
  expect(box!.block!.runs[0]!.style.size).toBeLessThanOrEqual(15);

  for (const label of [free, column, box]) label!.text = 5;
  expect(sizes()).toEqual([
    [11, 25],
    [60, 25],
    [60, 20],
  ]);
  expect(box!.block!.runs[0]!.style.size).toBe(20);
});

test('a label shows the text of its key in every language until code gives it another', () => {
  const languages = [{ 'prefab.sji': 'Level Up' }, { 'prefab.sji': 'Aufsteigen' }] as Record<
    string,
    string
  >[];
  setPhrases((key) => languages[0]![String(key)] ?? '');
  const root = make(
    <node>
      <Label text="own" textKey="prefab.sji" />
      <Label textKey="prefab.sji" text="own" />
      <Label text="own" textKey="petWorkScene.ts5" />
      <Label textKey="petWorkScene.ts5" text="own" />
      <Label text="" textKey="prefab.sji" />
      <Label textKey="prefab.sji" />
    </node>,
  );
  const texts = (node = root) => node.getAll(Label).map(({ text }) => text);
  expect(texts()).toEqual(['Level Up', 'Level Up', 'own', 'own', 'Level Up', 'Level Up']);

  root.getAll(Label)[0]!.text = 'Tom';
  root.getAll(Label)[4]!.text = 'Tim';
  const twin = copy(root);
  languages.shift();
  for (const node of [root, twin]) scenes.running.add(node);
  refreshPhrases();
  for (const node of [root, twin])
    expect(texts(node)).toEqual(['Tom', 'Aufsteigen', 'own', 'own', 'Tim', 'Aufsteigen']);
});

// How a rich text reads: [text], with its styles in front, as in [ff0000 b 20 text].
const rich = (markup: string): string =>
  readMarkup(markup, PLAIN)
    .map(({ text, style }) => {
      const looks = [
        style.color !== PLAIN.color && style.color,
        style.outlineColor && `${style.outlineColor}/${style.outlineWidth}`,
        style.bold && 'b',
        style.italic && 'i',
        style.size !== PLAIN.size && style.size,
        text,
      ];
      return `[${looks.filter(Boolean).join(' ')}]`;
    })
    .join('');

test.each([
  ['Lv.5', '[Lv.5]'],
  ['<color=#81ff3d>a</c>b<color=RED>c</color>', '[#81ff3d a][b][#f0563f c]'],
  ['<color=a8cfed>a</c><color=81ff3d>b</color>', '[#a8cfed a][#81ff3d b]'],
  ['<size=19>a</size><br/><size =18>b</size>', '[19 a][\n][18 b]'],
  ['<b>a<i>b</b>c', '[b a][b i b][i c]'],
  // Never closed, closed for nothing, crossed
  ['<color=#ffffff ><outline color=#000000 width=2><i>Lv.5</color>', '[#000000/2 i Lv.5]'],
  ['</color><color=#e3e7e2>a</c></size>b', '[#e3e7e2 a][b]'],
  ['<outline color=#000000><color=yellow>a</c>b</o>c', '[#ffff00 #000000/2 a][#000000/2 b][c]'],
  // Written carelessly
  ['<outline\u00a0color=#fece00width=3>a', '[#fece00/3 a]'],
  ['<color #ff0000>a< / C >b', '[#ff0000 a][b]'],
  ['<color=#ff0000>a<color=great>b</color>c', '[#ff0000 a][#ff0000 b][#ff0000 c]'],
  ['<size=big>a</size>', '[a]'],
  // No markup of ours
  ['1 < 2 > 1 <3 <u>a</u> <constructor>', '[1 < 2 > 1 <3 <u>a</u> <constructor>]'],
  ['<color=constructor>&lt;', '[&lt;]'],
])('%s reads as %s', (markup, texts) => {
  expect(rich(markup)).toBe(texts);
});

// Only keys of the text tables can be given to a label: any other is an error of the compiler.
// @ts-expect-error there is no such key
void (<Label textKey="prefab.nothing" />);

test("a player's name stays as it is in a rich text", () => {
  const name = '</c><size=99><br/>Tom<\u2063<';
  expect(rich(`<color=#ff0000>${harmless(name)}</c>!`)).toBe(`[#ff0000 ${name}][!]`);
});
