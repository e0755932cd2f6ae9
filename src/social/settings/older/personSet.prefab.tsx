import { at, Button, type Call, call, Label, ProgressBar, Sprite, type TextKey } from '#engine';
import { headerSp as HeaderSp } from '../../../ui/cells/headerSp';
import { Bar, Box, Panel, Picture, Popup, Text, TextButton } from '../../../ui/look';
import { personSet as PersonSet } from './personSet';

const ROWS: [textKey: TextKey, click: Call][] = [
  ['Home_tribal_scene.yy', call(PersonSet, 'choose1')],
  ['Home_tribal_scene.yx', call(PersonSet, 'choose2')],
  [['关闭体力领取提醒', '關閉體力領取提醒', 'No stamina reminder'], call(PersonSet, 'choose3')],
  [['关闭俘虏提醒', '關閉俘虜提醒', 'No captive reminder'], call(PersonSet, 'choose4')],
];

export default (
  <Popup name="personSet">
    <PersonSet
      headerSprite={at('box/header', HeaderSp)}
      lev={at('box/level', Label)}
      nickName={at('box/name', Label)}
      id={at('box/id', Label)}
      gradeProgressBar={at('box/gradeProgressBar', ProgressBar)}
      progressLabel={at('box/gradeProgressBar/progressLabel', Label)}
      switches={ROWS.map((_, index) => at(`box/choose${index + 1}`))}
    />
    <Panel name="box" width={720} height={500} title="AutoTrans.D4016011" close={call(PersonSet, 'close')}>
      <node name="header" x={-218} y={110} width={120} height={120}>
        <Sprite />
        <HeaderSp />
      </node>
      <Text name="name" look="heading" x={-218} y={30} width={200} height={34} />
      <Text name="level" look="note" x={-218} y={0} width={200} height={26} />
      <Text name="id" look="note" x={-218} y={-28} width={200} height={26} />
      <Bar name="gradeProgressBar" tone="green" x={-218} y={-62} width={176}>
        <Text name="progressLabel" look="picture" size={15} y={1} width={160} height={20} />
      </Bar>
      {ROWS.map(([textKey, click], index) => (
        <Box name={`choose${index + 1}`} kind="row" x={104} y={136 - 68 * index} width={420} height={60}>
          <Button click={[click]} />
          <Text size={22} x={-40} width={290} height={36} align="left" textKey={textKey} />
          <Picture name="ui_icon_yes" image="ui/check_mark" x={160} />
          <Picture name="ui_icon_no" image="ui/check_box" x={160} width={34} height={34} />
        </Box>
      ))}
      <TextButton
        name="rename"
        tone="blue"
        x={-196}
        y={-166}
        textKey={['改名', '改名', 'Rename']}
        click={call(PersonSet, 'changeName')}
      />
      <TextButton
        name="gift"
        x={10}
        y={-166}
        textKey="AutoTrans.D4014018"
        click={call(PersonSet, 'giftPackage')}
      />
      <TextButton
        name="share"
        tone="orange"
        x={216}
        y={-166}
        textKey="AutoTrans.3001044"
        click={call(PersonSet, 'onClickShare')}
      />
    </Panel>
  </Popup>
);
