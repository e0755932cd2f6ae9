import { beforeAll, beforeEach, expect, test } from 'vitest';
import { at, Label, Node, RichText, ScrollView } from '#engine';
import { openStage, type Player } from '../../../test/play';
import { Canvas } from '../../core/scene';
import { Scroll } from '../look';
import { ChatInfoItem } from './ChatInfoItem';
import { infScrollView as InfScrollView } from './infScrollView';
import { ScrollItem } from './ScrollItem';
import { type ScrollEntry, scrollViewCom as ScrollViewCom } from './scrollViewCom';
import { svCancelTouch as SvCancelTouch } from './svCancelTouch';

interface Line extends ScrollEntry {
  text: string;
}

class LineItem extends ScrollItem<Line> {
  override itemDataAssignment({ text }: Line): void {
    this.node.need(Label).text = text;
  }
}

let player: Player;

beforeAll(async () => {
  player = await openStage({
    'Views.scene.tsx': async () => ({
      default: (
        <node>
          <Canvas>
            <node name="strip">
              <Scroll
                horizontal
                width={300}
                height={100}
                list={
                  <InfScrollView
                    itemTemplateNode={at('/Canvas/strip/cell')}
                    vertical={false}
                    left={20}
                    isScaleFx
                  />
                }
              />
              <node name="cell" active={false} width={95} height={95}>
                <Label />
              </node>
            </node>
            <node name="lines">
              <ScrollViewCom
                scrollView={at('scrollView')}
                itemsArr={[at('low'), at('high')]}
                Vertical
                gap_y={10}
                top={5}
              />
              <Scroll width={300} height={200} />
              <node name="low" width={300} height={40} anchorY={1}>
                <LineItem />
                <Label />
              </node>
              <node name="high" width={300} height={100} anchorY={1}>
                <LineItem />
                <Label />
              </node>
            </node>
          </Canvas>
        </node>
      ),
    }),
  });
});

beforeEach(() => player.opens('Views'));

const names = (count: number): string[] => Array.from({ length: count }, (_, at) => String(at));

/** What lies in the view, from its start to its end. */
function seen(view: Node): string[] {
  const { x, y, width, height } = view.worldBox;
  const cells = view.at('view/content').children.filter(({ shown, worldBox: box }) => {
    const isBeside = box.x >= x + width || box.x + box.width <= x;
    return shown && !isBeside && box.y < y + height && box.y + box.height > y;
  });
  const places = cells.map((cell) => ({ cell, place: cell.x - cell.y }));
  return places.sort((one, other) => one.place - other.place).flatMap(({ cell }) => player.texts(cell));
}

test('a list on a scroll view fills its rows by a function of its owner', async () => {
  const view = player.node('Canvas/strip/scrollView');
  const list = view.need<InfScrollView<string>>(InfScrollView);
  list.setItemUpdateFunc((row, index, text) => {
    row.need(Label).text = `${index}:${text}`;
  });
  list.initItems(['a', 'b']);
  await player.wait(0.1);
  expect(seen(view)).toEqual(['0:a', '1:b']);
  expect(view.at('view/content').width).toBe(20 + 5 + 2 * 100);

  list.initItems(names(1000));
  view.need(ScrollView).scrollToRight();
  await player.wait(0.1);
  expect(seen(view)).toEqual(['997:997', '998:998', '999:999']);
  expect(list.allItems).toHaveLength(6);
  const [middle, edge] = [998, 999].map((index) => view.at(`view/content/${index}`).scale);
  expect(edge).toBeLessThan(middle!);

  view.active = false;
  view.active = true;
  expect(seen(view)).toEqual([]);
  list.initItems(names(2));
  expect(seen(view)).toEqual(['0:0', '1:1']);
});

test('a list can have rows of several kinds, and change anywhere', async () => {
  const view = player.node('Canvas/lines/scrollView');
  const list = player.node('Canvas/lines').need<ScrollViewCom<Line>>(ScrollViewCom);
  const line = (text: string, key = 0): Line => ({ key, text });
  const shows = async (...texts: string[]): Promise<void> => {
    await player.wait(0.1);
    expect(seen(view)).toEqual(texts);
  };
  list.init();
  list.set_data(names(100).map((name) => line(name)));
  await shows('0', '1', '2', '3');
  expect(view.at('view/content').height).toBe(5 + 100 * 50 - 10);

  list.insert_data(1, [line('more', 1)]);
  await shows('0', 'more', '1');
  expect([list.get_Item(2)?.y, list.get_Item(2)?.data.index]).toEqual([-(5 + 50 + 110), 2]);
  list.remove_data(0);
  await shows('more', '1', '2');

  list.insert_data(101, [line('far')]);
  list.remove_data(100);
  expect([list.get_Length(), player.log.filter((text) => text.startsWith('无效的index'))]).toEqual([
    100,
    ['无效的index 101', '无效的index 100'],
  ]);

  list.append_data([line('last')]);
  list.scroll_to_end();
  await player.wait(2.1);
  await shows('97', '98', '99', 'last');
  expect(view.at('view/content').children.length).toBeLessThan(8);

  list.set_data([]);
  await shows();
  expect(view.at('view/content').height).toBe(0);
});

test('a scroll view that belongs to code cannot be dragged', async () => {
  const view = player.node('Canvas/lines/scrollView');
  const list = player.node('Canvas/lines').need<ScrollViewCom<Line>>(ScrollViewCom);
  list.init();
  list.set_data(names(100).map((text) => ({ key: 0, text })));
  view.attach(SvCancelTouch);
  await player.drag('Canvas/lines/scrollView', 0, 100);
  expect(view.need(ScrollView).offset.y).toBe(0);
  list.scroll_to_offset(300);
  expect(view.need(ScrollView).offset.y).toBe(300);
});

test.each([
  { ChannelId: 2, Message: '<color=#ff0000>你好</c>', shown: '【世界】<color=#ff0000>你好</c>' },
  { ChannelId: 1, Message: '<color=#ff0000>维护</c>', shown: '【系统】维护' },
])('a chat line reads $shown', ({ ChannelId, Message, shown }) => {
  const line = new Node();
  const richText = line.attach(RichText);
  line.attach(ChatInfoItem, { richText }).initData({ ChannelId, Message });
  expect(richText.words).toBe(shown);
});
