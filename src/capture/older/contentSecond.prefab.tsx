import { at, call, DragonBones, Label, RichText, Spine, Sprite } from '#engine';
import { BuildingFigure, type Site } from '../../home/town/building.layout';
import { Building } from '../../home/town/records';
import { Box, Picture, PictureButton, RedDot, Text } from '../../ui/look';
import { fengbeiFirst as FengbeiFirst } from './fengbeiFirst';

const sites: readonly Site[] = [
  { id: Building.prison, x: 560, y: 200, scale: 1.1 },
  { id: Building.shop, x: 960, y: 200, scale: 1.1 },
];

/** The middle of a building, above its foot: its ring opens round it. */
const MIDDLE = 120;

const PLACES = [0, 1, 2, 3, 4];

/** The town of the second era, as far as it is known. Places are measured from its lower left corner. */
export default (
  <node name="contentSecond" width={2400} height={640} anchorX={0} anchorY={0}>
    <Sprite image="homeScene/amphibious1" />
    <node name="figures">
      {sites.map((site) => (
        <BuildingFigure {...site} />
      ))}
    </node>
    {sites.map((site) => (
      <Fengbei {...site} />
    ))}
  </node>
);

function Fengbei({ id, x, y }: Site) {
  const name = String(id);
  return (
    <node name={name} x={x} y={y + MIDDLE} width={230} height={270}>
      <FengbeiFirst
        dragonBones={at(`/figures/${name}`, Spine)}
        caption={at('spBG/name', RichText)}
        plate={at('spBG/plate')}
        newsMark={at('sp')}
        suoBG={at('suoBG')}
        suoBones={at('suoBones', DragonBones)}
        nuliNode={PLACES.map((place) => at(`heads/${place}`, Sprite))}
        info={at('info')}
        infoLabel={at('info/text', Label)}
        radar={at('radar')}
      />
      <Picture name="suoBG" image="home/locked" y={-30} active={false} />
      <node name="suoBones" y={-30} active={false}>
        <DragonBones path="homeScene/Home_amphibious_scene/kaisuo/kaisuo" />
      </node>
      <node name="spBG" y={-MIDDLE}>
        <Picture name="plate" image="home/name" y={-6} />
        <Text name="name" look="picture" rich size={18} y={-6} />
      </node>
      <RedDot name="sp" y={10 - MIDDLE} scale={0.85} />
      <node name="heads" y={-44 - MIDDLE}>
        {PLACES.map((place) => (
          <Picture name={String(place)} x={50 * (place - 2)} width={44} height={44} active={false} />
        ))}
      </node>
      <PictureButton
        name="radar"
        image="ui/button_round"
        x={196}
        y={-60}
        width={72}
        height={72}
        active={false}
        click={call(FengbeiFirst, 'gotoRadarScene')}
      >
        <Picture image="ui/battle" y={4} width={40} height={40} />
        <Text look="picture" size={16} y={-34} width={100} height={24} textKey="Home_tribal_scene.bznl" />
      </PictureButton>
      <Box name="info" kind="board" y={130} width={320} height={76} active={false}>
        <Text name="text" look="light" size={17} width={296} height={60} />
      </Box>
    </node>
  );
}
