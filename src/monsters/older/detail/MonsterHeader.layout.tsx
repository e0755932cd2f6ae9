/** What both older screens about a monster have: the fields of a `MonsterHeader`, and where they stand. */

import { at, type Children, Label, ProgressBar, RichText, Spine, Sprite } from '#engine';
import { attackKinds } from '../../../ui/cells/cell-look';
import { Bar, Box, Picture, Text } from '../../../ui/look';
import { TAB } from '../../detail/tab-size';
import { barRect } from './barRect';
import { HeightBar } from './barRect.layout';

/**
 * Indexes of the four attribute rows. They become the names of the row nodes in `Attributes`, and
 * `headerFields` builds its paths from the same numbers, so that `sheet/2/value` is found. One
 * more index here also asks for one more name and value in `showStats`.
 */
const stats = [0, 1, 2, 3];
const WIDTH = 330;

/**
 * The paths start at the node that holds the component and follow the `name` of the nodes in
 * `Portrait` and `Attributes`, so a node renamed there needs its path changed here too.
 * `rankValues` and `rankLabel` come from the same list because `showStats` pairs them by index.
 * The order of `attackFrames` matters as well: the attack type of a monster, less 1, picks from
 * it.
 */
export const headerFields = {
  proSprite: at('portrait/rarity', Sprite),
  nameLabel: at('portrait/name', Label),
  ceLabel: at('portrait/power', Label),
  processBar: at('portrait/bar', ProgressBar),
  barLabel: at('portrait/bar/label', Label),
  typeLabel: at('portrait/role/label', Label),
  bone: at('portrait/stage/ground/bone', Spine),
  attackIcon: at('portrait/attack', Sprite),
  attackFrames: [...attackKinds, 'monsterFrame/MFFH_2'],
  flyNode: at('sheet/flight', barRect),
  attackNode: at('sheet/reach', barRect),
  rankValues: stats.map((stat) => at(`sheet/${stat}/value`, RichText)),
  rankLabel: stats.map((stat) => at(`sheet/${stat}/name`, Label)),
};

/**
 * Children land inside the `portrait` node, after its own parts, so a path to one of them begins
 * with `portrait/`.
 */
export function Portrait({ children }: { children: Children }) {
  return (
    <Box name="portrait" x={-286} y={55} width={WIDTH} height={TAB.height}>
      <Picture name="rarity" x={122} y={214} scale={0.9} />
      <Text name="name" look="heading" x={-8} y={214} width={190} height={36} />
      <Box name="stage" kind="box_dark" y={48} width={WIDTH - 30} height={220}>
        <node name="ground" y={-8} scale={1.3}>
          <node name="bone">
            <Spine />
          </node>
        </node>
      </Box>
      <Picture name="attack" x={128} y={130} width={40} height={40} />
      <node name="role" x={-104} y={136} width={92} height={30}>
        <Sprite image="ui/pill" />
        <Text name="label" look="picture" size={17} width={80} height={24} />
      </node>
      <Picture image="ui/battle" x={-70} y={-86} width={34} height={34} />
      <Text name="power" look="heading" align="left" x={40} y={-86} width={170} height={34} />
      <Bar name="bar" y={-126} width={WIDTH - 40} height={32}>
        <Text name="label" look="picture" size={19} y={1} width={WIDTH - 60} height={26} />
      </Bar>
      {children}
    </Box>
  );
}

/**
 * Rows step down by 54 from 206, so row 3 stands at 206 - 54 * 3 = 44, and a height of 48 leaves 6
 * between neighbours. Children land inside `sheet`, which is why a screen that adds skills finds
 * them under `sheet/skills`.
 */
export function Attributes({ children }: { children?: Children }) {
  return (
    <Box name="sheet" x={105} y={55} {...TAB}>
      {stats.map((stat) => (
        <Box name={String(stat)} kind="row" y={206 - 54 * stat} width={400} height={48}>
          <Text name="name" align="left" size={20} x={-85} width={200} height={32} />
          <Text name="value" rich align="left" bold x={100} width={170} height={32} />
        </Box>
      ))}
      <Text look="note" align="left" y={-4} width={380} height={26} textKey="PetScene.fxgd" />
      <HeightBar name="flight" y={-36} />
      <Text look="note" align="left" y={-72} width={380} height={26} textKey="PetScene.gjgd" />
      <HeightBar name="reach" y={-104} />
      {children}
    </Box>
  );
}
