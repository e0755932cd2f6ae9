/*
 * Lays out the information box about a kind of monster: cell and description on top, two height
 * bars, three skill rows, and the ways to obtain it. `MonsterDeatilInfomationBox` gets its parts
 * by path and fills or hides them; the layout holds no data of its own.
 */
import { Arrange, at, call, Label, prefab, RichText, Sprite } from '#engine';
import { Box, Panel, Picture, Popup, Text, Title } from '../../../ui/look';
import { barRect } from './barRect';
import { HeightBar } from './barRect.layout';
import { monsterDeatilInfomationBox as MonsterDeatilInfomationBox } from './monsterDeatilInfomationBox';

/**
 * Slots count from 0, matching the index that `initSkill` receives. Three rows of 60 with two gaps
 * of 5 fill the height of 190.
 */
const skills = [0, 1, 2];
/**
 * Room for four names: 4 * 134 and three gaps of 8 make the width of 560. The component hides
 * labels that are left over, and names beyond the fourth are not shown.
 */
const ways = [0, 1, 2, 3];

/**
 * Structure matters to the component here. A skill label must remain a direct child of its row,
 * because the row is hidden through the label's parent, and heading and names share `gain` so that
 * they vanish together.
 */
export default (
  <Popup name="monsterDeatilInfomationBox">
    <MonsterDeatilInfomationBox
      boxNode={at('bg')}
      header={at('bg/header')}
      MEitem={prefab('prefabs/CharacterFactoryItem')}
      nameLabel={at('bg/title/text', Label)}
      contentLabel={at('bg/description', Label)}
      flyBright={at('bg/flight', barRect)}
      attackBright={at('bg/reach', barRect)}
      skillIcons={skills.map((slot) => at(`bg/skills/${slot}/icon`, Sprite))}
      skillLabels={skills.map((slot) => at(`bg/skills/${slot}/label`, RichText))}
      tjLayout={ways.map((way) => at(`bg/gain/ways/${way}`, Label))}
      gainInfoNode={at('bg/gain')}
    />
    <Panel name="bg" width={660} height={600} close={call(MonsterDeatilInfomationBox, 'onClose')}>
      <Title y={286} />
      <node name="header" x={-230} y={180} />
      <Text name="description" size={20} align="left" x={50} y={180} width={420} height={100} />
      <Text look="note" align="left" x={-205} y={100} width={150} height={28} textKey="PetScene.fxgd" />
      <HeightBar name="flight" x={80} y={100} />
      <Text look="note" align="left" x={-205} y={58} width={150} height={28} textKey="PetScene.gjgd" />
      <HeightBar name="reach" x={80} y={58} />
      <node name="skills" y={-62} width={560} height={190}>
        <Arrange as="column" gapY={5} />
        {skills.map((slot) => (
          <Box name={String(slot)} kind="row" width={560} height={60}>
            <Picture name="icon" x={-246} width={48} height={48} />
            <Text name="label" rich size={18} align="left" x={32} width={480} height={50} />
          </Box>
        ))}
      </node>
      <node name="gain" y={-208}>
        <Text look="heading" size={20} y={32} width={560} height={26} textKey="prefab.hqtj" />
        <node name="ways" y={-12} width={560} height={50}>
          <Arrange gapX={8} fits />
          {ways.map((way) => (
            <Text name={String(way)} look="note" width={134} height={48} />
          ))}
        </node>
      </node>
    </Panel>
  </Popup>
);
