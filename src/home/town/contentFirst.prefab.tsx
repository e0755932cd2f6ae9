import {
  at,
  Button,
  type Call,
  type Children,
  Clips,
  call,
  clip,
  Label,
  type NodeAttributes,
  Spine,
  Sprite,
} from '#engine';
import { Picture, Text } from '../../ui/look';
import { BuildingFigure, type Site, TownBuilding } from './building.layout';
import { buliding as Buliding } from './buliding';
import { cityItem } from './cityItem';
import { contentFirst as ContentFirst } from './contentFirst';
import { Harvest } from './Harvest';
import { TownTouch } from './TownTouch';
import { upSpeedForTech as UpSpeedForTech } from './upSpeedForTech';
import { StaminaVisitor } from './visitors/getTili.layout';

const collect = (id: number, what: string, x: number) => ({
  bubble: { image: `home/collect_${what}`, x, click: call(Harvest, 'onClickCollect', String(id)) },
  gathers: true,
});

/** From the far ones to the near ones. */
const sites: readonly Site[] = [
  { id: 3, x: 112, y: 284, scale: 0.8 },
  { id: 6, x: 322, y: 296, scale: 0.8 },
  { id: 5, x: 536, y: 285, scale: 0.8 },
  { id: 11, x: 812, y: 293, scale: 0.8, top: 152 },
  { id: 2, x: 1002, y: 283, scale: 0.8, top: 160, roof: 20 },
  { id: 1, x: 1200, y: 288, scale: 1.15, top: 210, roof: 2 },
  { id: 8, x: 1404, y: 284, scale: 0.8, top: 140 },
  { id: 10, x: 1624, y: 294, scale: 0.8, top: 130 },
  { id: 16, x: 1842, y: 283, scale: 0.8, top: 190 },
  { id: 18, x: 2058, y: 294, scale: 0.8, top: 130 },
  { id: 17, x: 2284, y: 285, scale: 0.8 },
  { id: 9, x: 150, y: 144, scale: 0.92 },
  { id: 14, x: 398, y: 154, scale: 0.92, roof: 150, ...collect(14, 'stone', 31) },
  { id: 13, x: 640, y: 140, scale: 0.92, roof: 150, ...collect(13, 'wood', 34) },
  { id: 12, x: 968, y: 150, scale: 0.92, roof: 150, ...collect(12, 'sun', -61) },
  {
    id: 4,
    x: 1432,
    y: 149,
    scale: 0.92,
    roof: 150,
    bubble: { image: 'home/collect_exp', x: 82, click: call(ContentFirst, 'go_to_wuli') },
  },
  {
    id: 15,
    x: 1690,
    y: 140,
    scale: 0.92,
    roof: 150,
    bubble: { image: 'home/idle_research', x: 43, click: call(cityItem, 'gotoKeji') },
  },
  { id: 7, x: 1948, y: 154, scale: 0.92, roof: 170 },
  { id: 19, x: 2218, y: 145, scale: 0.92 },
];

/** The order in which they get touches, with the construction sign in the place where others look for it. */
const ORDER = [1, 11, 2, 8, 10, 16, 18, 14, 13, 12, 4, 15, 'buliding', 7, 19, 9, 3, 5, 6, 17, 'buliding2'];

/** Places are measured from the lower left corner of the town. */
export default (
  <node name="contentFirst" width={2400} height={640} anchorX={0} anchorY={0}>
    <Sprite image="homeScene/amphibious1" />
    <ContentFirst
      helpingSpriteFrame={['home/help_friend', 'home/speed_friend']}
      jsButton={at('buliding', Button)}
      cityList={ORDER.map((name) => at(String(name)))}
      constructionSign={at('buliding', Buliding)}
      researchSign={at('buliding2', UpSpeedForTech)}
    />
    <TownTouch />
    <Harvest />
    <node name="figures">
      {sites.map((site) => (
        <BuildingFigure {...site} />
      ))}
    </node>
    <node name="scaffold" active={false}>
      <Spine path="home/scaffold/scaffold" animation="animation" loop />
    </node>
    <StaminaVisitor />
    <Passer figure="home/bird/bird" y={500} seconds={38} />
    <Passer figure="home/butterfly/butterfly" y={236} seconds={95} />
    <Picture name="front" image="home/town/front" anchorX={0} anchorY={0} />
    {sites.map((site) => (
      <TownBuilding {...site} />
    ))}
    <Sign name="buliding" image="home/hammer" click={call(ContentFirst, 'open_prompt_box')}>
      <Buliding
        bulidingLabel={at('board/Label', Label)}
        timeLabel={at('board/timelabel', Label)}
        builders={at('/scaffold')}
      />
    </Sign>
    <Sign name="buliding2" image="home/flask" click={call(UpSpeedForTech, 'onClickSpeedUp')}>
      <UpSpeedForTech timeLabel={at('board/timelabel', Label)} />
    </Sign>
  </node>
);

/** Flies over the town again and again, up and down on its way. */
function Passer({ figure, y, seconds }: { figure: string; y: number; seconds: number }) {
  const way = clip(
    'pass',
    {
      0: { x: -100, y },
      [seconds * 0.3]: { y: y + 60, ease: 'sineInOut' },
      [seconds * 0.7]: { y: y - 30, ease: 'sineInOut' },
      [seconds]: { x: 2500, y },
    },
    { loop: true },
  );
  return (
    <node name="passer">
      <Spine path={figure} animation="animation" loop />
      <Clips clips={[way]} playOnShow />
    </node>
  );
}

/** A wooden sign over a building, with what is under way in it. A tap makes that faster. */
function Sign({
  image,
  click,
  children,
  ...place
}: NodeAttributes & { image: string; click: Call; children: Children }) {
  return (
    <node width={224} height={80} anchorY={0} active={false} {...place}>
      {children}
      <Sprite image="home/sign" />
      <Button click={[click]} />
      <node name="board" y={47}>
        <Picture image={image} x={-80} />
        <Text
          name="Label"
          look="light"
          size={18}
          x={26}
          y={14}
          width={150}
          height={26}
          textKey={['正在研究', '正在研究', 'Research']}
        />
        <Text name="timelabel" look="picture" size={24} x={26} y={-12} width={150} height={30} />
      </node>
    </node>
  );
}
