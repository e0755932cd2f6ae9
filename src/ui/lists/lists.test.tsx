import { beforeAll, beforeEach, expect, test } from 'vitest';
import { Arrange, at, Component, Label, ScrollView } from '#engine';
import { openStage, type Player } from '../../../test/play';
import { Canvas, Game } from '../../core/scene';
import { Scroll } from '../look';
import { ItemRow } from './ItemRow';
import { ListLayer } from './ListLayer';

const VIEW = 400;
const ROW = 50;
const GAP = 10;
const SIGNS = 'Canvas/signs';
const VIEW_PATH = `${SIGNS}/scrollView`;

let fills = 0;
let taps: string[] = [];

class Sign extends Component {
  initData(text: string): void {
    this.node.need(Label).text = text;
    fills += 1;
  }
}

class SignRow extends ItemRow<string, Sign> {
  protected override readonly itemType = Sign;
  override readonly itemCount = 2;

  override onTap(_item: Sign, text: string): void {
    taps.push(text);
  }
}

class SignList extends ListLayer<string> {}

let player: Player;
let list: SignList;

beforeAll(async () => {
  player = await openStage({
    'Signs.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <node name="signs">
              <SignList
                scrollView={at('scrollView', ScrollView)}
                petTableViewCell={at('row')}
                spacing={GAP}
              />
              <Scroll width={300} height={VIEW} />
              <node name="row" active={false} width={300} height={ROW}>
                <SignRow prefabItem={at('/Canvas/signs/item')} />
                <Arrange />
              </node>
              <node name="item" active={false} width={150} height={ROW}>
                <Sign />
                <Label />
              </node>
            </node>
          </Canvas>
          <Game />
        </node>
      ),
    }),
  });
});

beforeEach(async () => {
  await player.opens('Signs');
  list = player.node(SIGNS).need(SignList);
  fills = 0;
  taps = [];
});

/** "0", "1", "2" and so on. */
function names(count: number): string[] {
  return Array.from({ length: count }, (_, at) => String(at));
}

/** What the player sees of the list, from top to bottom, rows that are cut off included. */
function seen(): string[] {
  const { offset } = list.scrollView;
  const rows = list.allItems.filter(({ y }) => y + ROW / 2 > -offset.y - VIEW && y - ROW / 2 < -offset.y);
  return rows.sort((one, other) => other.y - one.y).flatMap((row) => player.texts(row));
}

/** What there is to see at this place, by the rule where each row lies. */
function expected(count: number): string[] {
  const top = list.scrollView.offset.y;
  const isSeen = (row: number): boolean => {
    const start = row * ROW + (row + 1) * GAP;
    return start + ROW > top && start < top + VIEW;
  };
  return names(count).filter((name) => isSeen(Math.floor(Number(name) / 2)));
}

test.each([0, 1, 3, 16, 10_000])(
  'of %i entries those in the view are there, wherever it goes',
  async (count) => {
    list.setAllMonster(names(count));
    expect(list.allItems).toHaveLength(8);
    expect(list.scrollView.content?.height).toBe(Math.ceil(count / 2) * (ROW + GAP) + GAP);
    const { y: end } = list.scrollView.maxOffset;
    for (const y of [0, 35, 900, end, end - 70, end / 2, end / 2 - 400, 0]) {
      list.scrollView.scrollTo({ y });
      await player.wait(0.1);
      expect(seen()).toEqual(expected(count));
    }
    expect(list.allItems).toHaveLength(8);
  },
);

test('there are as many rows as it takes to fill the view', async () => {
  list.spawnCount = 1;
  list.setAllMonster(names(100));
  for (const y of [0, 35, 900]) {
    list.scrollView.scrollTo({ y });
    await player.wait(0.1);
    expect(seen()).toEqual(expected(100));
  }
});

test('a long list costs what a short one costs', async () => {
  const cost = async (count: number): Promise<number[]> => {
    const costs: number[] = [];
    const note = (): void => {
      costs.push(fills);
      fills = 0;
    };
    list.setAllMonster(names(count));
    note();
    await player.drag(VIEW_PATH, 0, 150);
    await player.wait(2);
    note();
    list.setAllMonster(names(count));
    await player.wait(2);
    note();
    return costs;
  };
  const short = await cost(100);
  await player.opens('Signs');
  list = player.node(SIGNS).need(SignList);
  expect(await cost(10_000)).toEqual(short);
});

test('a list that shrinks or grows stays where it is, as far as it reaches', async () => {
  list.setAllMonster(names(200));
  list.scrollView.scrollTo({ y: 2000 });
  await player.wait(0.1);
  for (const [count, place] of [
    [190, 2000],
    [60, 30 * (ROW + GAP) + GAP - VIEW],
    [4, 0],
    [300, 0],
  ] as const) {
    list.currentArray = names(count);
    list.initList();
    expect([list.scrollView.offset.y, seen()]).toEqual([place, expected(count)]);
  }
});

test('a tap selects what lies under the finger from start to end, even one that trembles', async () => {
  list.setAllMonster(names(30));
  await player.tap('1');
  await player.tap('2');
  await player.drag('0', -6, 0);
  await player.drag('0', 6, 0);
  await player.drag('0', 0, 6);
  await player.drag('1', -100, 0);
  await player.drag('2', 0, 20);
  expect(taps).toEqual(['1', '2', '0', '0', '0']);
});

test.each([0, 10, 20, 500])('another list, of %i entries, begins at its start', async (count) => {
  list.setAllMonster(names(1000));
  list.scrollView.scrollToBottom();
  await player.wait(0.1);
  list.setAllMonster(names(count));
  await player.wait(0.1);
  expect(seen()).toEqual(expected(count));
  await player.wait(1);
  expect([list.scrollView.offset.y, seen()]).toEqual([0, expected(count)]);
});
