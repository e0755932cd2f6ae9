import { Arrange, at, Button, Clips, call, clip, Label, prefab, Sprite } from '#engine';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Picture, Scroll, Text } from '../../ui/look';
import type { CurActItem } from '../records';
import { actBXItem as ChestRow } from './actBXItem';
import { actType1 as ChestPath } from './actType1';
import { ChestSide } from './ChestSide';
import { PAGE } from './page';

const ROW = { width: PAGE.width, height: 148 };
const CHEST = { width: 108, height: 101 };
/** How far a chest stands from the middle of the path. */
const AWAY = 236;

/** Closed and open, of the activities 3, 4 and 1. */
const chests = [3, 4, 6].flatMap((chest) => [`hydbx/bao${chest}`, `hydbx/open${chest}`]);

const turn = clip('sunRotation', { 0: { angle: 0 }, 8: { angle: -360 } }, { loop: true });
const hop = clip(
  'bxUpAndDownThreePXAnimation',
  { 0: { y: 0 }, 0.45: { y: 7, ease: 'sineInOut' }, 0.9: { y: 0, ease: 'sineInOut' } },
  { loop: true },
);

/** The chests of the activity that the node is named by. */
export function Chests({ activity }: { activity: number }) {
  return (
    <node name={String(activity)} active={false} {...PAGE}>
      <ChestPath list={at('scrollView', InfScrollView<CurActItem>)} />
      <Scroll {...PAGE} list={<InfScrollView itemTemplateNode={at('/chestRow')} spacing={0} top={6} />} />
    </node>
  );
}

/** What the rows are copies of. */
export function ChestTemplate() {
  return (
    <node name="chestRow" active={false} {...ROW}>
      <ChestRow
        sides={[at('left', ChestSide), at('right', ChestSide)]}
        chestFrames={chests}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <Side name="left" to={1} />
      <Side name="right" to={-1} />
    </node>
  );
}

/** The path leads on to the other side: 1 is right, -1 left. */
function Side({ name, to }: { name: string; to: 1 | -1 }) {
  return (
    <node name={name} {...ROW}>
      <ChestSide
        chest={at('bxNode/bxSp', Sprite)}
        hop={at('bxNode/bxSp', Clips)}
        sun={at('bxNode/sunSp', Clips)}
        goalLabel={at('bxNode/levelSp/text', Label)}
        trail={at('luSp')}
        goods={at('propNode')}
      />
      <Picture image={`activity/sight${to === 1 ? 0 : 1}`} x={to * 248} y={-2} />
      <Picture name="luSp" image="activity/trail" y={-74} scaleX={to} />
      <node name="bxNode" x={-to * AWAY} y={8} {...CHEST}>
        <Button click={[call(ChestRow, 'onClickBaoXiang')]} />
        <node name="sunSp" width={196} height={196}>
          <Sprite image="home/rays" />
          <Clips clips={[turn]} />
        </node>
        <node name="bxSp" {...CHEST}>
          <Sprite image={chests[0]} />
          <Clips clips={[hop]} />
        </node>
        <node name="levelSp" x={to * 278} y={36} width={400} height={34}>
          <Text
            name="text"
            look="heading"
            size={23}
            width={400}
            height={32}
            align={to === 1 ? 'left' : 'right'}
          />
        </node>
      </node>
      <node
        name="propNode"
        x={to * 42}
        y={-14}
        width={480}
        height={80}
        scale={0.84}
        angle={to === 1 ? 0 : 180}
      >
        <Arrange gapX={6} scaled />
      </node>
    </node>
  );
}
