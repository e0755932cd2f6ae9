import { Align, Arrange, at, Button, call, Label, type NodeAttributes, RichText, Sprite } from '#engine';
import { Backdrop, Picture, Scroll, Text } from '../../ui/look';
import { Gear } from './gear.layout';
import type { techInfoLayer } from './techInfoLayer';
import { techSkill as TechSkill } from './techSkill';
import type { Line, TreePlan } from './tree-plans';

/** How far apart the techs stand, and the room above and below them. */
const LANE = 220;
const TIER = 158;
const MARGIN = 76;
const WIDTH = 960;
const NODE = 96;
/** The room for its name below a tech. */
const NAME = 30;
const LINK = 16;

/** The tree of a branch, for the class that fills it. */
export function TechTree({
  as: Layer,
  plan: { places, links },
  ...place
}: NodeAttributes & { as: typeof techInfoLayer; plan: TreePlan }) {
  const lastTier = Math.max(...places.map(([tier]) => tier));
  const height = 2 * MARGIN + lastTier * TIER;
  const top = height / 2 - MARGIN;
  const tree = 'scrollView/view/content/tree';
  return (
    <node active={false} width={WIDTH} height={640} {...place}>
      <Align top={0} bottom={0} />
      <Layer
        linkSprite={links.map((_link, index) => at(`${tree}/link${index}`, Sprite))}
        skillFrame={places.map((_place, index) => at(`${tree}/frame${index}`))}
        techSkill={at('techSkill')}
      />
      <Backdrop image="home/tech/slate" />
      <Scroll width={WIDTH} height={544} edges={{ top: 70, bottom: 26 }}>
        <Arrange as="column" fits />
        <node name="tree" width={WIDTH} height={height}>
          {links.map((line, index) => (
            <Link name={`link${index}`} line={line} top={top} />
          ))}
          {places.map(([tier, lane], index) => (
            <node name={`frame${index}`} x={lane * LANE} y={top - tier * TIER} />
          ))}
        </node>
      </Scroll>
      <TechNode />
    </node>
  );
}

function Link({ name, line: [from, to], top }: { name: string; line: Line; top: number }) {
  const [tier, lane] = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
  const length = Math.abs(from[0] - to[0]) * TIER + Math.abs(from[1] - to[1]) * LANE;
  const size = { width: length + LINK, height: LINK };
  return (
    <node name={name} x={lane * LANE} y={top - tier * TIER} angle={from[1] === to[1] ? 90 : 0} {...size}>
      <Sprite image="home/tech/link" />
      <Picture name="New Sprite" active={false} image="home/tech/link_lit" {...size} />
    </node>
  );
}

/** What the techs of a tree are copies of. */
function TechNode() {
  return (
    <node
      name="techSkill"
      active={false}
      width={NODE + 40}
      height={NODE + NAME}
      anchorY={(NODE / 2 + NAME) / (NODE + NAME)}
    >
      <TechSkill
        nameLabel={at('name', Label)}
        levelRichText={at('level', RichText)}
        skillImg={at('icon', Sprite)}
        work={at('yanjiu')}
        workTimeLabel={at('yanjiu/time', Label)}
        blackImg={at('locked')}
      />
      <Button click={[call(TechSkill, 'onClickBack')]} />
      <Picture image="home/tech/node" width={NODE} height={NODE} />
      <Picture name="icon" width={NODE * 0.84} height={NODE * 0.84} />
      <Picture name="locked" image="home/tech/node_locked" width={NODE * 0.9} height={NODE * 0.9} />
      <Text name="name" look="picture" size={19} y={-62} width={200} height={26} />
      <Text name="level" look="picture" rich size={17} y={-32} width={100} height={24} />
      <node name="yanjiu">
        <Gear x={40} y={34} />
        <Text name="time" look="picture" size={19} y={6} width={130} height={28} />
      </node>
    </node>
  );
}
