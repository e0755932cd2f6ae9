import { Arrange, at, call, Label, ProgressBar, prefab, ScrollView } from '#engine';
import { totemItem } from '../../../ui/cells/totemItem';
import { TotemLayout } from '../../../ui/cells/totemItem.prefab';
import { Bar, Box, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { totemUpLevelScene as UpScene } from './totemUpLevelScene';
import { totemUpTableViewCell as Row } from './totemUpTableViewCell';

const SIDE = 300;

export default (
  <Popup name="totemUpLevelScene">
    <UpScene
      boxNode={at('bg')}
      scrollView={at('bg/list/scrollView', ScrollView)}
      petTableViewCell={at('row')}
      totemItem={at('bg/info/totemItem', totemItem)}
      totemName={at('bg/info/name', Label)}
      nextLevel={at('bg/info/next')}
      nextLevelLabel={at('bg/info/next/level', Label)}
      progressBar={at('bg/info/bar', ProgressBar)}
      progressLabel={at('bg/info/bar/label', Label)}
      sunLabel={at('bg/price/value', Label)}
    />
    <Panel name="bg" width={860} height={540} title="PetScene.ttqh" close={call(UpScene, 'onClose')}>
      <Box name="info" x={-222} y={60} width={SIDE} height={270}>
        <TotemLayout y={62} />
        <Text name="name" look="heading" y={-18} width={SIDE - 30} height={34} />
        <node name="next" y={-52}>
          <Picture image="ui/arrow_up" x={-34} width={24} height={24} />
          <Text name="level" bold color={colors.good} x={16} width={80} height={30} />
        </node>
        <Bar name="bar" y={-94} width={SIDE - 40}>
          <Text name="label" look="picture" size={18} y={1} width={SIDE - 80} height={24} />
        </Bar>
      </Box>
      <Box name="price" kind="box_dark" x={-222} y={-112} width={190} height={48}>
        <Picture image="goods/ui_10004" x={-68} width={42} height={42} />
        <Text name="value" look="picture" size={24} x={20} width={126} height={32} />
      </Box>
      <TextButton
        name="ok"
        x={-222}
        y={-184}
        width={220}
        textKey="PetScene.qhua2"
        click={call(UpScene, 'onClickOk')}
      />
      <Box name="list" kind="box_dark" x={160} y={-6} width={430} height={420}>
        <Scroll width={424} height={404} />
      </Box>
    </Panel>
    <node name="row" active={false} width={412} height={100}>
      <Row prefabItem={prefab('prefabs/totemItem')} />
      <Arrange gapX={4} />
    </node>
  </Popup>
);
