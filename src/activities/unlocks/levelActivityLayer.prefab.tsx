import { Arrange, at, Button, Clips, call, clip, Label, prefab, RichText, ScrollView, Sprite } from '#engine';
import { Box, Panel, Picture, Popup, RedDot, Scroll, Text, TextButton } from '../../ui/look';
import { LABtnLayer } from './LABtnLayer';
import { LAInfoLayer } from './LAInfoLayer';
import { LaBtnItem } from './LaBtnItem';
import { levelActivityLayer as LevelActivityLayer } from './levelActivityLayer';

const WIDTH = 900;
const Y = -30;

/** The box comes in from the right. */
const clips = [
  clip('rigthToLeft', {}, { below: { box: { 0: { x: WIDTH }, 0.3: { x: 0, ease: 'sineOut' } } } }),
];

export default (
  <Popup name="levelActivityLayer">
    <LevelActivityLayer
      boxNode={at('box')}
      infoLayer={at('box/infoLayer')}
      BtnLayer={at('box/BtnLayer')}
      loadNodeInPrefab={at('loadNodeInPrefab')}
    />
    <Clips clips={clips} />
    <Panel name="box" y={Y} width={WIDTH} height={544}>
      <Box name="BtnLayer" kind="box_dark" y={176} width={816} height={124}>
        <LABtnLayer scrollView={at('scrollView', ScrollView)} MCItem={at('/LaBtnItem')} spacing={6} />
        <Scroll horizontal width={800} height={116} />
      </Box>
      <node name="infoLayer" y={-70} width={816} height={350}>
        <LAInfoLayer
          title={at('title', RichText)}
          des={at('des', Label)}
          title2={at('title2', RichText)}
          sp={at('picture', Sprite)}
          rigth_btn={at('claim')}
          rigth_ScrollView1={at('tasks', ScrollView)}
          rigth_ScrollView2={at('gift', ScrollView)}
          taskItem={at('/taskItem')}
          newItems={prefab('prefabs/CharacterFactoryItem')}
          gotoBtn={at('go')}
          levelActivityLayer={at('/', LevelActivityLayer)}
        />
        <Text name="title" rich bold size={24} x={-205} y={150} width={390} height={36} align="left" />
        <Text name="des" x={-205} y={102} width={390} height={58} align="left" />
        <Picture name="picture" x={-205} y={-18} width={280} height={150} />
        <Text name="title2" rich size={20} x={-205} y={-122} width={390} height={54} align="left" />
        <Text
          look="heading"
          size={22}
          x={205}
          y={150}
          width={390}
          height={34}
          textKey="associationScene.rw"
        />
        <Scroll name="tasks" x={205} y={88} width={390} height={96}>
          <Arrange as="column" gapY={4} fits />
        </Scroll>
        <Text
          look="heading"
          size={22}
          x={205}
          y={22}
          width={390}
          height={34}
          textKey={['奖励', '獎勵', 'Rewards']}
        />
        <Scroll name="gift" horizontal x={205} y={-42} width={390} height={90}>
          <Arrange as="row" gapX={10} fits />
        </Scroll>
        <TextButton
          name="go"
          active={false}
          tone="blue"
          x={110}
          y={-128}
          width={170}
          height={60}
          textKey="prefab.qwang"
          click={call(LAInfoLayer, 'set_item_click')}
        />
        <TextButton
          name="claim"
          active={false}
          x={300}
          y={-128}
          width={170}
          height={60}
          textKey="AutoTrans.3001018"
          click={call(LAInfoLayer, 'onClickBtn')}
        />
      </node>
    </Panel>
    <node name="loadNodeInPrefab" width={960} height={640} />
    <node name="LaBtnItem" active={false} width={92} height={112}>
      <LaBtnItem
        icon={at('icon', Sprite)}
        nameOfBtn={at('name', Label)}
        sp={at('red')}
        sp2={at('done')}
        lvLabel={at('level', Label)}
      />
      <Button click={[call(LaBtnItem, 'click_ok_button')]} />
      <Picture name="icon" y={14} width={72} height={72} />
      <Text name="name" look="picture" size={15} lineHeight={17} y={-41} width={92} height={34} />
      <Text name="level" look="picture" size={15} y={-10} width={88} height={22} />
      <Picture name="done" image="ui/check_mark" x={26} y={-4} width={34} height={34} active={false} />
      <RedDot name="red" x={32} y={44} />
    </node>
    <Box name="taskItem" kind="row" active={false} width={380} height={50}>
      <Text name="label" size={20} x={-50} width={250} height={34} align="left" />
      <Text name="richText" rich size={20} x={126} width={100} height={34} align="right" />
    </Box>
  </Popup>
);
