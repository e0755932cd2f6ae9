import {
  Arrange,
  at,
  Button,
  type Children,
  Clips,
  call,
  Label,
  prefab,
  ScrollView,
  type TextKey,
} from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { WhyNot } from '../../ui/controls/WhyNot';
import { Box, Panel, PictureButton, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { TowerBox } from './TowerBox';
import { TowerTries } from './TowerTries';
import { towerDuplicatesBox as TowerDuplicatesBox } from './towerDuplicatesBox';
import { towerInfoBox as TowerInfoBox } from './towerInfoBox';

const width = 780;
const inner = width - 90;

/** Where both boxes have their parts. */
const parts = {
  boxNode: at('bg'),
  bg: at('bg', Clips),
  titleLabel: at('bg/title/text', Label),
  contentLabel: at('bg/about/text', Label),
  consumeLabel: at('bg/cost', Label),
  monster: at('bg/guards/cells'),
  props: at('bg/finds/scrollView/view/content'),
  MEitem: prefab('prefabs/newMonsItem'),
  getgood: prefab('prefabs/CharacterFactoryItem'),
};

/** What a floor is about, with the ways to take it. */
export function FloorBox() {
  return (
    <Frame
      name="towerDuplicatesBox"
      logic={
        <TowerDuplicatesBox
          {...parts}
          saodanNode={at('bg/sweep', Button)}
          sv={at('bg/finds/scrollView', ScrollView)}
        />
      }
    >
      <Tries x={-128} y={-186} />
      <TextButton
        name="sweep"
        tone="blue"
        x={62}
        y={-186}
        width={140}
        click={call(TowerDuplicatesBox, 'goSaoDan')}
        textKey={['扫荡', '掃蕩', 'Sweep']}
      >
        <WhyNot reason={['通关后才能扫荡', '通關後才能掃蕩', 'Clear this floor first']} />
      </TextButton>
      <TextButton
        name="fight"
        tone="orange"
        x={240}
        y={-186}
        width={200}
        click={call(TowerDuplicatesBox, 'go_btn')}
        textKey="TestTowerScene.lktz"
      />
    </Frame>
  );
}

/** What a whole tower is about. */
export function AboutTower() {
  return (
    <Frame name="towerInfoBox" logic={<TowerInfoBox {...parts} countLabel={at('bg/perDay', Label)} />}>
      <Text
        look="note"
        size={20}
        align="right"
        x={60}
        y={-186}
        width={170}
        height={34}
        textKey={['每日次数：', '每日次數：', 'Tries a day:']}
      />
      <Text name="perDay" look="heading" size={24} align="left" x={185} y={-186} width={60} height={34} />
    </Frame>
  );
}

function Frame({ name, logic, children }: { name: string; logic: Children; children: Children }) {
  return (
    <Popup name={name}>
      {logic}
      <Panel name="bg" width={width} height={540} title={['', '', '']} close={call(TowerBox, 'close_btn')}>
        <Clips clips={popupClips} />
        <Box name="about" kind="board" y={186} width={inner} height={66}>
          <Text name="text" look="light" size={20} width={inner - 30} height={54} />
        </Box>
        <Cells name="guards" y={78} textKey="TestTowerScene.zn">
          <node name="cells" x={46} scale={0.9} height={120}>
            <Arrange gapX={14} fits scaled />
          </node>
        </Cells>
        <Cells name="finds" y={-66} textKey="TestTowerScene.kndl">
          <Scroll horizontal x={46} width={inner - 130} height={120}>
            <Arrange gapX={10} padding={4} fits />
          </Scroll>
        </Cells>
        <Text
          look="note"
          size={20}
          align="right"
          x={-330}
          y={-186}
          width={100}
          height={34}
          textKey="TestTowerScene.xh"
        />
        <Text name="cost" look="heading" size={24} align="left" x={-252} y={-186} width={46} height={34} />
        {children}
      </Panel>
    </Popup>
  );
}

function Cells({
  textKey,
  children,
  ...place
}: {
  name: string;
  y: number;
  textKey: TextKey;
  children: Children;
}) {
  return (
    <Box {...place} width={inner} height={138}>
      <Text size={20} bold x={-inner / 2 + 52} width={92} height={110} textKey={textKey} />
      {children}
    </Box>
  );
}

/** How many tries are left, and more of them to buy. */
export function Tries({ x, y }: { x: number; y: number }) {
  return (
    <node name="tries" x={x} y={y} width={200} height={48}>
      <TowerTries countLabel={at('count', Label)} />
      <Text
        look="note"
        size={20}
        align="right"
        x={-40}
        width={130}
        height={34}
        textKey="TestTowerScene.sycs"
      />
      <Text name="count" look="heading" size={24} x={48} width={40} height={34} />
      <PictureButton
        name="add"
        image="ui/plus"
        x={88}
        width={40}
        height={40}
        click={call(TowerTries, 'add_Btn')}
      />
    </node>
  );
}
