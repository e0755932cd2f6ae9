import { Arrange, at, Button, Clips, call, DragonBones, Label, ProgressBar, Sprite } from '#engine';
import { Cover } from '../../ui/boxes/Cover';
import { popupClips } from '../../ui/boxes/popup-clips';
import { Bar, Box, Panel, Picture, Popup, Text, TextButton, Title } from '../../ui/look';
import { bulidtext as BulidText } from './bulidtext';
import { cityBulidScene as CityBulidScene } from './cityBulidScene';

const WIDTH = 390;

export default (
  <Popup name="cityBulidScene">
    <CityBulidScene
      bg={at('bg', Clips)}
      titleLabel={at('bg/title/text', Label)}
      ageLabel={at('bg/levels/age', Label)}
      newLabel={at('bg/levels/new', Label)}
      contentLabel={at('bg/content', Label)}
      leftNode={at('bg/conditions/rows')}
      leftNode2={at('bg/gains')}
      bulidtext={at('condition')}
      bulidUpText={at('gain')}
      bulidButton={at('bg/build', Button)}
      jhButton={at('bg/evolve', Button)}
      gpb={at('bg/gpb')}
      gradeProgressBar={at('bg/gpb/bar', ProgressBar)}
      cover={at('cover')}
      jz={at('cover/jz', DragonBones)}
    />
    <Panel name="bg" width={840} height={560} close={call(CityBulidScene, 'close_scene')}>
      <Clips clips={popupClips} />
      <Title y={266} />
      <Text name="content" look="heading" x={-172} y={200} width={WIDTH} height={36} />
      <Box name="conditions" kind="board" x={-172} y={-28} width={WIDTH + 16} height={400}>
        <node name="rows" y={190} anchorY={1} width={WIDTH}>
          <Arrange as="column" gapY={2} fits />
        </node>
      </Box>
      <node name="levels" x={212} y={150}>
        <Text name="age" look="heading" size={22} x={-94} width={130} height={60} />
        <Picture image="ui/arrow_right" scale={0.6} />
        <Text name="new" look="heading" size={22} x={94} width={130} height={60} />
      </node>
      <node name="gains" x={212} y={90} anchorY={1} width={310}>
        <Arrange as="column" gapY={8} fits />
      </node>
      <TextButton
        name="build"
        x={212}
        y={-190}
        textKey="PetScene.sj"
        click={call(CityBulidScene, 'bulid_confirm_button')}
      />
      <TextButton
        name="evolve"
        tone="orange"
        x={212}
        y={-190}
        textKey="Home_tribal_scene.ts29"
        click={call(CityBulidScene, 'jinghua_city_button')}
      />
      <node name="gpb" x={212} y={-190} active={false}>
        <Bar name="bar" tone="orange" width={290} />
      </node>
    </Panel>
    <node name="condition" active={false} width={WIDTH} height={52}>
      <BulidText
        sp={at('mark', Sprite)}
        leftLab={at('caption', Label)}
        icon={at('icon', Sprite)}
        midLabe={at('value', Label)}
        bg={at('bg')}
        spSpriteFrame={['ui/check_mark', 'ui/warning']}
      />
      <Picture name="mark" x={-176} width={32} height={32} />
      <Text name="caption" look="light" size={20} x={-58} width={190} height={46} align="left" />
      <Picture name="bg" image="ui/pill" x={118} width={150} height={40} />
      <Picture name="icon" x={62} width={34} height={34} />
      <Text name="value" look="picture" size={19} x={128} width={96} height={32} />
    </node>
    <Box name="gain" active={false} width={310} height={52}>
      <Text name="leftLab" size={19} x={-68} width={150} height={40} align="left" />
      <Text name="midLab" size={20} bold x={80} width={130} height={32} />
    </Box>
    <node name="cover" active={false} width={960} height={640}>
      <Cover />
      <node name="jz">
        <DragonBones path="Copy/door/door" />
      </node>
    </node>
  </Popup>
);
