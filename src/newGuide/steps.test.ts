import { expect, test } from 'vitest';
import { allRows, table } from '../../sandbox/rows';
import { guideData } from './anchors/guideData';
import { type GuideStepRow, StepType } from './records';

const HOME = 'Home_tribal_scene';
const talks: number[] = [StepType.talk, StepType.dialog, StepType.question];

const files = Object.keys(import.meta.glob('../**/*.scene.tsx'));
const scenes = new Set(files.map((file) => file.slice(file.lastIndexOf('/') + 1, -'.scene.tsx'.length)));

/** A path from the root, members, and what their value is compared with. */
const EXPRESSION =
  /^(Canvas|Game)[\w /]*(\.\w+(\[\d+\]|\(("[^"]+"|\d+)\))?)*( (==|!=|>=|<=|>|<) (true|false|\d+|"[^"]*"))?$/;

test('the anchors are expressions where they do not look for themselves', () => {
  const { nodeFunc, conFunc } = guideData;
  const anchors = [...Object.entries(nodeFunc), ...Object.entries(conFunc)];
  expect(anchors.filter(([, anchor]) => typeof anchor === 'string' && !EXPRESSION.test(anchor))).toEqual([]);
});

test('steps name scenes, anchors and lines that there are', () => {
  const { nodeFunc, conFunc, showFunc } = guideData;
  const isKnown = (anchors: object, name: string) => name in anchors || EXPRESSION.test(name);

  const faultsOf = ({ type, startScene, endScene, guideNode, endcon, specialop, dialogs }: GuideStepRow) => {
    const lines: number[] = dialogs ? JSON.parse(dialogs) : [];
    return [
      !scenes.has(endScene) && 'it can never end',
      startScene && !scenes.has(startScene) && `no scene ${startScene}`,
      guideNode && !isKnown(nodeFunc, guideNode) && `no target ${guideNode}`,
      endcon && !isKnown(conFunc, endcon) && `no condition ${endcon}`,
      specialop && !(specialop in showFunc) && `no show ${specialop}`,
      talks.includes(type) && lines.length === 0 && 'nobody speaks',
      ...lines.map((line) => !table('UserGuidDialogData')[line] && `no line ${line}`),
    ].filter(Boolean);
  };
  const rows = [...allRows('NewUserGuidData'), ...allRows('SpUserGuidData')];
  expect(rows.flatMap((row) => faultsOf(row).map((fault) => `${row.id}: ${fault}`))).toEqual([]);
});

test('whoever comes back goes on at home, from a position of its own', () => {
  const rows = allRows('NewUserGuidData');
  const positions = rows.filter(({ big }) => big > 0).map(({ big, small }) => `${big}/${small}`);
  expect(new Set(positions).size).toBe(positions.length);
  const starts = rows.filter((_row, index) => index === 0 || rows[index - 1]!.savetype === 1);
  expect(starts.filter(({ startScene, big }) => startScene !== HOME || big === 0)).toEqual([]);
  // What the game leaves out for beginners comes back with the third part.
  expect(rows.at(-1)!.big).toBeGreaterThan(2);
});
