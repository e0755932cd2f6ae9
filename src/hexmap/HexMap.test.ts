/*
 * Plays the world map and its editor on a stage, with taps, drags and mouse moves at places of the
 * screen, and checks what stands, what is seen and where the camera looks. The tests share one
 * stage; `opens` enters a scene and puts its map into `map`, so it has to come before the helpers
 * that read the map. No file touches the disk: a save ends up in `saved`, and a load is handed
 * `chosen`.
 */
import { beforeAll, expect, test } from 'vitest';
import { openStage, type Player } from '../../test/play';
import { screen } from '../engine/screen';
import { mouseMove } from '../engine/touch/desk';
import type { Cell } from './cells';
import type { mapMgr } from './mapMgr';

const [MAP, PANEL] = ['Canvas/mapMgr', 'Canvas/buildingPanel'];

let player: Player;
let map: mapMgr;
let saved = '';
/**
 * What the next file choice yields; null is a choice that was called off, which leaves the map as
 * it is.
 */
let chosen: string | null = null;

beforeAll(async () => {
  player = await openStage({
    'HexMap.scene.tsx': () => import('./HexMap.scene'),
    'HexEditor.scene.tsx': () => import('./editor/HexEditor.scene'),
  });
  Object.assign(player.host, {
    saveFile: (_name: string, text: string) => {
      saved = text;
    },
    chooseFile: async () => chosen,
  });
});

/**
 * Half a second is more than the 0.2 the editor's panel needs to slide in, so its buttons are at
 * rest when a test taps them.
 */
async function opens(scene: string): Promise<void> {
  await player.opens(scene);
  await player.wait(0.5);
  map = player.component(MAP, 'mapMgr');
}

/**
 * Holds only for the camera as it stands now: after a drag or a zoom the place has to be asked for
 * again.
 */
function placeOf(cell: Cell): [x: number, y: number] {
  const { x, y } = map.gridPosToWorldPos(cell);
  const seen = map.board.toScreen(x, y);
  return [seen.x, seen.y];
}

/**
 * The mouse has to move first, because the editor builds on the cell that the cursor was last over
 * and not where the tap lands.
 */
async function clicks(cell: Cell): Promise<void> {
  mouseMove(...placeOf(cell));
  await player.tapAt(...placeOf(cell));
}

const standing = () => [...map.buildings.all].map(({ type, cell }) => `${type}: ${cell.x},${cell.y}`);

test('buildings are placed and removed with the mouse, and the file brings them back', async () => {
  await opens('HexEditor');
  const choose = (kind: number) => player.tap(player.node(`${PANEL}/content/buildings`).children[kind]!);
  await choose(0);
  // No mouse move has come before this tap, so the cursor has no cell yet and nothing may be
  // built.
  await player.tapAt(...placeOf({ x: 0, y: 0 }));
  expect(standing()).toEqual([]);
  await clicks({ x: 0, y: 0 });
  // Any cell in common is one too many; the next one is free.
  await choose(2);
  await clicks({ x: 4, y: 0 });
  await clicks({ x: 5, y: 0 });
  // Over the panel the map is not the topmost node, so the cursor stays on 5,0; the panel also
  // stops the touch, or the tap would build below it.
  mouseMove(...centre(`${PANEL}/content/operation`));
  await player.tapAt(...centre(`${PANEL}/content/operation`));
  expect(map.rod.cell).toEqual({ x: 5, y: 0 });
  expect(standing()).toEqual(['0: 0,0', '2: 5,0']);

  await player.tap(`${PANEL}/content/save`);
  expect(saved).toHaveLength(1200 * 1200);
  // The file runs column by column, 1200 characters each, and the middle cell is 600 columns and
  // 600 rows from the corner. So 3,0 is found at 603 * 1200 + 600.
  const at = (x: number, y: number) => saved[(600 + x) * 1200 + 600 + y];
  // A letter marks only a building's own cell; the others that it covers are written "1", like the
  // corner that lies off the land.
  expect([at(0, 0), at(3, 0), at(0, 4), at(5, 0), at(-600, -600)]).toEqual(['A', '1', '0', 'C', '1']);

  await player.tap(`${PANEL}/content/remove`);
  // 1,1 is not the building's own cell but one that it covers, and that is enough to remove the
  // whole of it.
  await clicks({ x: 1, y: 1 });
  expect(standing()).toEqual(['2: 5,0']);
  const loads = async (text: string | null) => {
    chosen = text;
    await player.tap(`${PANEL}/content/load`);
    await player.wait(0.1);
    return standing();
  };
  // An empty text is refused as well: no characters left over is not fewer than half of none.
  for (const other of [null, '', 'Dear chief, this is a letter.'])
    expect(await loads(other)).toEqual(['2: 5,0']);
  await player.sees('这不是地图文件');
  // Loading clears the map first; otherwise the second round would find its cells taken by the
  // first.
  for (let time = 0; time < 2; time += 1) expect(await loads(saved)).toEqual(['0: 0,0', '2: 5,0']);
  // A short file, with broken lines and signs that stand for nothing.
  expect(await loads(`${saved.slice(0, 600 * 1200 + 600)}\r\n Z\n3`)).toEqual(['3: 0,2']);
});

test('the cursor shows what has changed below it, and hides with the panel', async () => {
  await opens('HexEditor');
  // Inactive children are left out because the cursor keeps its spare labels for later instead of
  // destroying them.
  const colours = () => {
    const items = map.rod.node.children.filter(({ active }) => active);
    return new Set(items.map((item) => item.at('posLabel').color));
  };
  const [free, taken, stopped] = ['#ffffff', '#00ff00', '#ff0000'];
  mouseMove(...placeOf({ x: 0, y: 0 }));
  expect(colours()).toEqual(new Set([free]));
  await player.tap(player.node(`${PANEL}/content/buildings`).children[2]!);
  // The mouse has not moved: choosing a building is enough to draw the cursor anew.
  expect(colours()).toEqual(new Set([taken]));
  await clicks({ x: 0, y: 0 });
  // The new building covers just the cells that the cursor shows, so all of them turn from taken
  // to stopped.
  expect(colours()).toEqual(new Set([stopped]));
  await player.tap(`${PANEL}/content/hide`);
  expect(map.rod.node.shown).toBe(false);
});

test('nobody loses a map that he has not saved', async () => {
  const { CommonData } = await import('../core/CommonData');
  CommonData.initBackGroundFunction();
  await opens('HexEditor');
  await player.tap(player.node(`${PANEL}/content/buildings`).children[3]!);
  await clicks({ x: 0, y: 0 });
  // Below the small map nothing leads away.
  await player.tap('Canvas/posRender');
  await player.wait(0.5);
  // The tap goes by place, not by node, so the open small map gets it: it closes, and the back
  // button below asks nothing.
  await player.tapAt(...centre('Canvas/back'));
  await player.wait(0.5);
  expect([player.isShown('Canvas/miniMap'), player.isShown('Canvas/loadNodeT/PromptBox')]).toEqual([
    false,
    false,
  ]);
  player.leaves(7200);
  await player.wait(1);
  await player.tap('Canvas/back');
  await player.sees('改动还没有保存');
  await player.tap('取消');
  await player.wait(0.5);
  expect([player.scene, standing()]).toEqual(['HexEditor', ['3: 0,0']]);

  // Saving resets `hasChanged`, so the way back no longer asks.
  await player.tap(`${PANEL}/content/save`);
  await player.tap('Canvas/back');
  expect(player.isShown('Canvas/loadNodeT/PromptBox')).toBe(false);
  await player.sees('敬请期待');
});

test('a finger that moves drags the map, and does not build', async () => {
  await opens('HexEditor');
  await player.tap(player.node(`${PANEL}/content/buildings`).children[3]!);
  const [x, y] = placeOf({ x: 2, y: 2 });
  mouseMove(x, y);
  const { x: before } = map.getCameraWatchPos();
  // A single pixel already counts as a drag, so the end of this touch does not build. The camera
  // goes against the finger, hence one less.
  await player.drag(MAP, 1, 0);
  expect(map.getCameraWatchPos().x).toBeCloseTo(before - 1);
  // Also up and down, where the land is foreshortened.
  const [left, low] = centre(MAP);
  // Compares the point of the land under the finger before and after, since on a tilted board 90
  // pixels of screen are not 90 of land.
  const grabbed = map.scrPosToMapWorldPos(left, low);
  await player.drag(MAP, 0, 90);
  expect(map.scrPosToMapWorldPos(left, low + 90)!.y).toBeCloseTo(grabbed!.y);
  map.CameraSetToPos({ x: 0, y: 0 });
  expect(standing()).toEqual([]);
  await clicks({ x: 2, y: 2 });
  expect(standing()).toEqual(['3: 2,2']);

  // It ends where the land ends.
  map.CameraSetToPos({ x: 26_990, y: 0 });
  // A step that would take the camera out of the land's outline is dropped, so 300 to the left
  // cannot carry it from 26,990 to 27,290.
  await player.drag(MAP, -300, 0);
  expect(map.getCameraWatchPos().x).toBeLessThan(27_000);
});

test('only some of the world is drawn, however far away and high the camera looks', async () => {
  await opens('HexMap');
  map.cameraZoom(800);
  await player.wait(0.1);
  const { left, right, top, bottom } = map.groundMap.drawn;
  // The bounds are counted in tiles, so the product is how many are drawn.
  expect((right - left) * (bottom - top)).toBeLessThan(3000);
  expect(map.scrPosToGridPos(screen.width / 2, screen.height)).not.toBeNull();
});

test('the player goes from cell to cell through the fog, and finds himself again', async () => {
  await opens('HexMap');
  const readout = () => player.texts(player.node('Canvas/posRender'));
  const fogAt = (cell: Cell) => map.fogMap.layer('fog').get(map.fogMap.tileAt(map.gridPosToWorldPos(cell)));
  expect(readout()).toEqual(['0,2']);
  // Fog is cleared 8 tiles to each side: from column 0 that reaches 8 but not 9, and one step to
  // the right frees 9 too.
  expect([fogAt({ x: 8, y: 2 }), fogAt({ x: 9, y: 2 })]).toEqual([0, 1]);
  await player.tap('Canvas/steps/step2');
  await player.wait(0.1);
  expect(readout()).toEqual(['1,1']);
  expect(fogAt({ x: 9, y: 2 })).toBe(0);
  // "D" is three letters after "A", so this is template 3. It takes the cell above the player, and
  // the step up has to fail.
  map.buildFunc({ x: 1, y: 0 }, 'D');
  await player.tap('Canvas/steps/step1');
  expect(readout()).toEqual(['1,1']);

  expect(player.isShown('Canvas/arrow/content')).toBe(false);
  map.CameraSetToPos({ x: 6000, y: 0 });
  await player.wait(0.1);
  // A precision of -1 lets the angle be up to 5 degrees off.
  expect(player.node('Canvas/arrow/content/arrow').angle).toBeCloseTo(90, -1);
  await player.tap('Canvas/arrow/content');
  await player.wait(0.1);
  expect(readout()).toEqual(['1,1']);
});

test('the small map shows what stands, leads elsewhere and closes beside the land', async () => {
  await opens('HexMap');
  map.buildFunc({ x: 3, y: 2 }, 'D');
  const marks = () =>
    player
      .node('Canvas/miniMap/content')
      .children.filter(({ name, active }) => active && name === 'building');
  await player.tap('Canvas/posRender');
  await player.wait(0.3);
  expect(marks()).toHaveLength(1);
  const [x, y] = centre('Canvas/miniMap/content/land');
  await player.tapAt(x + 100, y);
  // The land is 432 wide on the small map, so 100 from its middle is 100/432 of the whole width.
  expect(map.getCameraWatchPos().x).toBeCloseTo((100 / 432) * map.groundMap.size.width);
  expect(player.isShown('Canvas/miniMap')).toBe(true);
  // 300 is beyond the 216 of half the small land. The second tap comes while the small map may
  // still be closing and must do no harm.
  await player.tapAt(x + 300, y);
  await player.tapAt(x + 300, y);
  await player.wait(0.3);
  expect(player.isShown('Canvas/miniMap')).toBe(false);
  map.removeFunc({ x: 3, y: 2 });
  await player.tap('Canvas/posRender');
  await player.wait(0.5);
  expect(marks()).toEqual([]);
});

function centre(path: string): [x: number, y: number] {
  const { x, y, width, height } = player.node(path).worldBox;
  return [x + width / 2, y + height / 2];
}
