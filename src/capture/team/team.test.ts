/*
 * Opens the MosterDoubtful panel with prepared formations and checks what taps do to the team. The
 * first test follows one team into a fight whose promise it settles by hand, the second compares
 * the saved order with the order of battle. Both read the cells only after the panel has loaded.
 */
import { expect, test } from 'vitest';
import { arriveHome } from '../../../test/arrive-home';
import type { MCItem } from '../../ui/cells/MCItem';
import type { ChoicePet } from '../../ui/monsters/lvupTableViewCell';
import type { MosterDoubtful } from './MosterDoubtful';

const PANEL = 'Canvas/loadNode/MosterDoubtful';
const BOX = `${PANEL}/box`;

test('a team is chosen from the grid, and goes to battle once', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  const { Scut } = await import('../../core/net/Scut');
  const { Data } = await player.during(Scut.ask({ ActionId: 2002 }));
  const [first, second] = Data.Items;
  // The added monster is of the same kind as the second but has its own id. The saved id 12345
  // belongs to no monster, so `initData` drops it and the team begins with the first alone.
  const data = { pets: [...Data.Items, { ...second!, Id: 9999 }], saveList: [first!.Id, 12345] };
  const fights: number[][] = [];
  const answers: (() => void)[] = [];
  const fight = (ids: number[]) => {
    fights.push(ids);
    // The fight stays unfinished until the test calls the stored function, so a second start meets
    // a running one.
    return new Promise<void>((done) => answers.push(done));
  };
  const canvas = player.node('Canvas');
  await player.during(KovData.panelLoadFunc(canvas, 'prefabs/MosterDoubtful', 'initData', data));
  await player.during(KovData.panelLoadFunc(canvas, 'prefabs/MosterDoubtful', 'set_gotoFighting_fun', fight));
  await player.wait(0.5);
  const team = player.component<MosterDoubtful>(PANEL, 'MosterDoubtful');
  const cells = player.node(`${BOX}/list/scrollView/view/content`).children.flatMap((row) => row.children);
  const cellsOf = (kind: number) =>
    cells.filter((cell) => cell.need<MCItem>('MCItem').getData()?.MonsterId === kind);

  const [one, twin] = cellsOf(second!.MonsterId);
  await player.tap(one!);
  await player.tap(twin!);
  await player.sees('无法添加相同怪兽上场');
  // The saved monster and one of the two alike; the other is refused because its MonsterId is
  // already in the team.
  expect(team.bzPetInfoArray).toHaveLength(2);

  await player.tap(`${BOX}/fight`);
  // Two monsters leave room for more, so the panel asks before it fights.
  await player.tap('Canvas/loadNodeT/PromptBox/bg/type1/confirm');
  await player.wait(0.5);
  await player.tap(`${BOX}/fight`);
  await player.tap('Canvas/loadNodeT/PromptBox/bg/type1/confirm');
  // Two confirmations give a single call, since the first fight has not settled yet.
  expect(fights).toEqual([team.bzPetInfoArray.map(({ Id }) => Id)]);

  answers[0]?.();
  await player.wait(0.5);
  await player.tap(`${BOX}/team/place0`);
  // After the first tap the remaining monster moves up to place 0, so the second tap empties the
  // team.
  await player.tap(`${BOX}/team/place0`);
  await player.tap(`${BOX}/team/place4`);
  await player.sees('级开启下一阵位');
  await player.tap(`${BOX}/fight`);
  await player.sees('请上怪兽进行战斗哦');
});

test('a team keeps its order until the grid changes it, and then lines up as for battle', async () => {
  const player = await arriveHome();
  const { KovData } = await import('../../core/KovData');
  const { Scut } = await import('../../core/net/Scut');
  const { tables } = await import('../../core/tables/tables');
  const { Data } = await player.during(Scut.ask({ ActionId: 2002 }));
  // Sorted by `site`, so the first kind stands foremost in the line-up and the last one at its
  // end.
  const kinds = Object.entries(tables.MonsterData)
    .flatMap(([id, row]) => (row ? { MonsterId: Number(id), site: row.site } : []))
    .sort((one, other) => one.site - other.site);
  const [near, second, far] = [kinds[0]!, kinds[1]!, kinds.at(-1)!];
  // The ids follow this array: far is 1, near is 2 and second is 3.
  const pets = [far, near, second].map(({ MonsterId }, index) => ({
    ...Data.Items[0]!,
    Id: index + 1,
    MonsterId,
  }));
  const team = () => player.component<MosterDoubtful>(PANEL, 'MosterDoubtful').bzPetInfoArray;
  const canvas = player.node('Canvas');
  const formation = { pets, saveList: [1, 2, 3] };
  await player.during(KovData.panelLoadFunc(canvas, 'prefabs/MosterDoubtful', 'initData', formation));
  await player.wait(0.5);
  // A saved team is taken over as it is, though its first monster has the highest `site`.
  expect(team().map(({ Id }) => Id)).toEqual([1, 2, 3]);
  const cells = player.node(`${BOX}/list/scrollView/view/content`).children.flatMap((row) => row.children);
  await player.tap(cells.find((cell) => cell.need<MCItem<ChoicePet>>('MCItem').getData()?.Id === 3)!);
  // Taking out 3 through the grid also sorts the rest, so near (2) now comes before far (1).
  expect(team().map(({ Id }) => Id)).toEqual([2, 1]);
});
