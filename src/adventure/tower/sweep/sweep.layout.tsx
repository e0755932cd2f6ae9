import {
  Arrange,
  at,
  Button,
  type Children,
  call,
  DragonBones,
  Label,
  prefab,
  RichText,
  ScrollView,
  Sprite,
  type TextKey,
} from '#engine';
import { WhyNot } from '../../../ui/controls/WhyNot';
import { Box, Panel, Picture, PictureButton, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { beginNode as BeginNode } from './beginNode';
import { beginNodeForTestTower as BeginNodeForTestTower } from './beginNodeForTestTower';
import { bgMove as BgMove } from './bgMove';
import { getButton as GetButton } from './getButton';
import { ingNode as IngNode } from './ingNode';
import { petSwWorking as PetSwWorking } from './petSwWorking';
import { SweepingScene } from './SweepingScene';
import { SweepingSceneForTestTower } from './SweepingSceneForTestTower';
import { SwinfoBox } from './SwinfoBox';
import { SwinfoBoxForTestTower } from './SwinfoBoxForTestTower';
import { SwinfoItem } from './SwinfoItem';
import { SwinfoItemForTestTower } from './SwinfoItemForTestTower';
import { Places, Road, Walkers } from './team.layout';
import { winbgJS as WinbgJS } from './winbgJS';

const logWidth = 540;

// Where both kinds of the panel have their parts.
const parts = {
  boxLayout: at('panel/places/boxLayout'),
  meitem: prefab('prefabs/MEitem'),
  celabel: at('panel/places/power', Label),
  swinfoBox: at('panel', SwinfoBox),
  petworkingNode: at('panel/team', PetSwWorking),
  winbg: at('winbg', WinbgJS),
};
const logParts = {
  scrollView: at('log/scrollView', ScrollView),
  workItem: at('line'),
  spacing: 4,
  petSwWorkingNode: at('team', PetSwWorking),
  bgNode: at('road/land', BgMove),
  beginNode: at('begin', BeginNode),
  ingNode: at('way', IngNode),
  getButton: at('gain', GetButton),
};
const lineParts = { richText: at('text', RichText) };
const beginParts = { labelTili: at('stamina', Label), labelTime: at('time', Label) };

/** Sends a team up the tower. */
export function TowerSweep() {
  return (
    <Sweep
      logic={<SweepingSceneForTestTower {...parts} beginNode={at('panel/begin', BeginNodeForTestTower)} />}
      log={<SwinfoBoxForTestTower {...logParts} />}
      line={<SwinfoItemForTestTower {...lineParts} />}
    >
      <BeginNodeForTestTower {...beginParts} costLabel={at('times', Label)} />
      <PictureButton
        name="less"
        image="ui/minus"
        x={-76}
        y={78}
        click={call(BeginNodeForTestTower, 'onClickMinus')}
      />
      <Text name="times" look="heading" y={78} width={90} height={36} />
      <PictureButton
        name="more"
        image="ui/plus"
        x={76}
        y={78}
        click={call(BeginNodeForTestTower, 'onClickAdd')}
      />
    </Sweep>
  );
}

/** Sends a team into an adventure, on a scene with the older bars. */
export function AdventureSweep() {
  return (
    <Sweep
      logic={<SweepingScene {...parts} />}
      log={<SwinfoBox {...logParts} />}
      line={<SwinfoItem {...lineParts} />}
    >
      <BeginNode {...beginParts} />
    </Sweep>
  );
}

interface Parts {
  logic: Children;
  log: Children;
  line: Children;
  /** What tells of the start. */
  children: Children;
}

function Sweep({ logic, log, line, children }: Parts) {
  return (
    <Popup name="SweepingScene">
      {logic}
      <Panel
        name="panel"
        width={900}
        height={596}
        title={['派遣扫荡', '派遣掃蕩', 'Send a team']}
        close={call(SweepingScene, 'onClickBack')}
      >
        {log}
        <Places />
        <Road />
        <Box name="log" kind="board" x={-138} y={-142} width={logWidth} height={228}>
          <Scroll width={logWidth - 24} height={208} />
        </Box>
        <node name="line" active={false} width={logWidth - 40} height={36}>
          {line}
          <Text name="text" rich look="light" size={19} align="left" width={logWidth - 40} height={34} />
        </node>
        <node name="begin" active={false} x={274} y={-124}>
          {children}
          <Text
            name="hint"
            look="light"
            size={20}
            x={-412}
            y={-18}
            width={logWidth - 80}
            height={90}
            textKey={[
              '点击上方空位组建队伍，派它出发。你离开时，它也会继续前进。',
              '點擊上方空位組建隊伍，派它出發。你離開時，它也會繼續前進。',
              'Choose a team above and send it out. It goes on while you are away.',
            ]}
          />
          <Picture image="goods/ui_10002" x={-104} y={30} width={36} height={36} />
          <Text name="stamina" look="heading" size={22} align="left" x={-54} y={30} width={56} height={32} />
          <Picture image="ui/clock" x={-4} y={30} width={32} height={32} />
          <Text name="time" look="heading" size={20} align="left" x={70} y={30} width={110} height={32} />
          <TextButton
            name="shaoDangBtn"
            tone="orange"
            y={-26}
            width={220}
            click={call(SweepingScene, 'onClickStart')}
            textKey="TestTowerScene.kssd"
          />
        </node>
        <Way />
        <Gain />
        <Walkers />
        <PictureButton
          name="help"
          image="ui/button_round"
          x={-396}
          y={274}
          width={52}
          height={52}
          click={call(SweepingScene, 'onClickInfo')}
        >
          <Text look="button" text="?" y={2} width={40} height={40} />
        </PictureButton>
      </Panel>
      <Found />
    </Popup>
  );
}

/** The hourglass, and the chest that can be opened as soon as the time is up. */
function Way() {
  return (
    <node name="way" active={false} x={274} y={-104}>
      <IngNode
        labelTime={at('glass/time', Label)}
        bone={at('glass/bone', DragonBones)}
        glass={at('glass')}
        sdGainNode={at('chest')}
      />
      <node name="glass">
        <node name="bone" y={20}>
          <DragonBones />
        </node>
        <Text name="time" look="heading" y={-56} width={200} height={36} />
      </node>
      <PictureButton
        name="chest"
        image="newStageCopy/chest"
        y={6}
        click={call(SweepingScene, 'onClickShouhuo')}
      />
    </node>
  );
}

function Gain() {
  const textKey: TextKey = ['收获', '收穫', 'Collect'];
  return (
    <node name="gain" x={274} y={-218}>
      <GetButton nodelist={[at('ready'), at('empty')]} />
      <TextButton
        name="ready"
        active={false}
        width={220}
        click={call(SweepingScene, 'onClickShouhuo')}
        textKey={textKey}
      />
      <node name="empty" opacity={130} width={220} height={64}>
        <Sprite image="ui/button_clay" />
        <Button interactable={false} />
        <WhyNot
          reason={['队伍还没有带回东西', '隊伍還沒有帶回東西', 'Your team has brought nothing back yet']}
        />
        <Text look="button" y={4} width={190} height={36} textKey={textKey} />
      </node>
    </node>
  );
}

/** What the team has brought home. */
function Found() {
  return (
    <Popup name="winbg">
      <WinbgJS
        boxNode={at('panel')}
        items={at('panel/items')}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <Panel
        name="panel"
        width={680}
        height={270}
        title={['扫荡收获', '掃蕩收穫', 'What they found']}
        close={call(WinbgJS, 'onClose')}
      >
        <node name="items" height={110}>
          <Arrange gapX={12} fits />
        </node>
      </Panel>
    </Popup>
  );
}
