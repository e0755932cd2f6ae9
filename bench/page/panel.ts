import { step } from '../../src/engine/frame';
import { Node } from '../../src/engine/tree/node';
import { scenes } from '../../src/engine/tree/scenes';
import { Label } from '../../src/engine/widgets/Label';
import { Sprite } from '../../src/engine/widgets/Sprite';
import { median } from './median';
import { drawPicture, openScreen } from './screen';

const TIMES = 20;

/** Milliseconds of work until a panel shows for the first time, until it has hidden, and until it shows again. */
export async function measurePanel(count: number): Promise<{ first: number; hide: number; again: number }> {
  await openScreen();
  const times = { first: [] as number[], hide: [] as number[], again: [] as number[] };
  for (let time = 0; time < TIMES; time += 1) {
    const panel = buildPanel(count, time);
    times.first.push(await timeToShow(panel, true));
    times.hide.push(await timeToShow(panel, false));
    times.again.push(await timeToShow(panel, true));
    panel.destroy();
  }
  return { first: median(times.first), hide: median(times.hide), again: median(times.again) };
}

async function timeToShow(panel: Node, active: boolean): Promise<number> {
  await new Promise(requestAnimationFrame);
  const start = performance.now();
  panel.active = active;
  step(1 / 60);
  return performance.now() - start;
}

const frame = drawPicture([1, 1, 1, 1]);
const icon = drawPicture();

/** Rows of a frame, three icons and a text, as lists have them. */
function buildPanel(count: number, salt: number): Node {
  const panel = new Node();
  panel.active = false;
  for (let row = 0; row < count / 5; row += 1) {
    const back = add(panel, 0, row * 3);
    back.attach(Sprite, { picture: frame });
    back.resize(200, 20);
    for (const x of [10, 30, 50]) add(back, x, 0).attach(Sprite, { picture: icon });
    add(back, 90, 0).attach(Label, { text: `${salt} 怪物 ${row}` });
  }
  scenes.running.add(panel);
  return panel;
}

function add(parent: Node, x: number, y: number): Node {
  const node = new Node();
  node.moveTo(x, y);
  parent.add(node);
  return node;
}
