import { Arrange, at, Button, type Call, call, Label, Sprite, type TextKey, Toggle } from '#engine';
import { Box, CheckBox, Panel, Picture, Popup, Text } from '../../ui/look';
import { newPersonSet as Settings } from './newPersonSet';
import { noticeSwitch as NoticeSwitch } from './noticeSwitch';

const [WIDTH, HEIGHT] = [460, 64];

export default (
  <Popup name="newPersonSet">
    <Settings
      boxNode={at('box')}
      choose1={at('box/rows/music/switch', Toggle)}
      choose2={at('box/rows/effects/switch', Toggle)}
      notice1={at('box/rows/stamina/switch', NoticeSwitch)}
      notice2={at('box/rows/captives/switch', NoticeSwitch)}
      UserId={at('box/id', Label)}
    />
    <Panel name="box" width={620} height={460} title="AutoTrans.D4016011" close={call(Settings, 'onClose')}>
      <node name="rows" width={WIDTH} y={12}>
        <Arrange as="column" gapY={10} fits />
        <SoundRow name="music" textKey="Home_tribal_scene.yy" change={call(Settings, 'onChoose1Click')} />
        <SoundRow name="effects" textKey="Home_tribal_scene.yx" change={call(Settings, 'onChoose2Click')} />
        <NoticeRow name="stamina" textKey="Home_tribal_scene.ts21" click={call(Settings, 'onNotice1Click')} />
        <NoticeRow
          name="captives"
          textKey="Home_tribal_scene.ts22"
          click={call(Settings, 'onNotice2Click')}
        />
      </node>
      <Text name="id" look="note" y={-176} width={300} height={28} />
    </Panel>
  </Popup>
);

function SoundRow({ name, textKey, change }: { name: string; textKey: TextKey; change: Call }) {
  return (
    <Box name={name} kind="row" width={WIDTH} height={HEIGHT}>
      <Text size={24} x={-60} width={290} height={36} align="left" textKey={textKey} />
      <CheckBox name="switch" x={164} change={change} />
    </Box>
  );
}

function NoticeRow({ name, textKey, click }: { name: string; textKey: TextKey; click: Call }) {
  return (
    <Box name={name} kind="row" width={WIDTH} height={HEIGHT}>
      <Text size={24} x={-60} width={290} height={36} align="left" textKey={textKey} />
      <Picture name="track" image="ui/progress_track" x={150} width={130} height={46} />
      <node name="switch" x={150} width={130} height={56}>
        <Button click={[click]} />
        <NoticeSwitch knob={at('knob')} label={at('knob/text', Label)} />
        <node name="knob" x={-33.5} width={62} height={44}>
          <Sprite image="ui/button_green" />
          <Text name="text" look="button" size={20} y={3} width={50} height={28} />
        </node>
      </node>
    </Box>
  );
}
