import { Align, at, Button, call, Label, ScrollView, Sprite, type TextKey } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { Cover } from '../../ui/boxes/Cover';
import { EvenLetters } from '../../ui/controls/EvenLetters';
import { BackButton, Box, Picture, PictureButton, Text } from '../../ui/look';
import { AboutTower, FloorBox, Tries } from './boxes.layout';
import { Storey } from './storey.layout';
import { TowerSweep } from './sweep/sweep.layout';
import { TestTowerScene as TowerScene } from './TestTowerScene';
import { towerInfoBox as TowerInfoBox } from './towerInfoBox';

const land = { width: 1500, height: 720 };

export default (
  <node>
    <Canvas coversBars panels={['helpInfomationBox', 'rewardedBox']}>
      <node name="TestTowerScene" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
        <TowerScene
          scrollView={at('scrollView', ScrollView)}
          towerTableViewCell={at('storey')}
          roof={at('scrollView/view/content/roof')}
          backgroundSp={at('land/background', Sprite)}
          backgroundSpritemFrame={[1, 2, 3].map((tower) => `tower/land_${tower}`)}
          sky={at('land/background/tiankong')}
          allButton={at('side/towers')}
          selectSpritemFrame={['ui/tab_off', 'ui/tab_on']}
          contentLabel={at('side/about/text', Label)}
          towerInfoBox={at('towerInfoBox', TowerInfoBox)}
          sweeping={at('SweepingScene')}
        />
        <Land />
        <Floors />
        <Storey box="/Canvas/TestTowerScene/towerDuplicatesBox" />
        <BackButton click={call(TowerScene, 'close_btn')} />
        <Side />
        <Corner />
        <FloorBox />
        <AboutTower />
        <TowerSweep />
      </node>
    </Canvas>
    <Game />
  </node>
);

/** It hangs on the lower edge of the screen, as wide as that, and goes down as the player climbs. */
function Land() {
  return (
    <node name="land" height={0}>
      <Align bottom={0} />
      <node name="background" anchorY={0} {...land}>
        <Cover width={land.width} height={Number.POSITIVE_INFINITY} />
        <Sprite image="tower/land_1" />
        <node name="tiankong" anchorY={0} y={land.height - 1} width={land.width}>
          <Sprite image="tower/sky" />
          <Wonders />
        </node>
      </node>
    </node>
  );
}

/** What the player meets on the way up, from the land to the stars. */
function Wonders() {
  const sights: [image: string, x: number, y: number, scale?: number][] = [
    ['cloud', -420, 160, 1.3],
    ['cloud', 400, 420],
    ['isle', -430, 760],
    ['cloud', 520, 1060, 1.5],
    ['isle', 420, 1500, 0.8],
    ['cloud', -380, 1700],
    ['cloud', 360, 2150, 1.2],
    ['isle', -400, 2500, 1.1],
    ['stars', 0, 3000],
    ['moon', 420, 3350],
    ['stars', 0, 3600],
    ['planet', -410, 3950],
    ['stars', 0, 4200],
    ['stars', 0, 4800],
    ['planet', 430, 5100, 1.3],
    ['stars', 0, 5400],
  ];
  return (
    <node name="sights">
      {sights.map(([image, x, y, scale = 1]) => (
        <Picture image={`tower/${image}`} x={x} y={y} scale={scale} />
      ))}
    </node>
  );
}

function Floors() {
  return (
    <node name="scrollView">
      <Align left={0} right={0} top={0} bottom={0} />
      <ScrollView content={at('view/content')} />
      <node name="view">
        <Align left={0} right={0} top={0} bottom={0} />
        <node name="content" anchorY={1}>
          <Picture name="roof" image="tower/roof" anchorY={0} />
        </node>
      </node>
    </node>
  );
}

/** The three towers, and how many tries are left in the chosen one. */
function Side() {
  return (
    <node name="side" width={240} height={400}>
      <Align left={8} top={110} />
      <node name="towers">
        <EvenLetters />
        <Tab y={160} click={call(TowerScene, 'click_first_button')} textKey="TestTowerScene.mfsl" />
        <Tab y={92} click={call(TowerScene, 'click_second_button')} textKey="TestTowerScene.zzxy" />
        <Tab y={24} click={call(TowerScene, 'click_third_button')} textKey="TestTowerScene.tkzc" />
      </node>
      <Box name="about" y={-66} width={240} height={100}>
        <Text name="text" look="heading" size={24} y={22} width={190} height={34} />
        <Tries x={0} y={-20} />
      </Box>
    </node>
  );
}

function Tab({ y, click, textKey }: { y: number; click: ReturnType<typeof call>; textKey: TextKey }) {
  return (
    <node y={y} width={200} height={60}>
      <Button click={[click]} />
      <node name="sp" width={200} height={60}>
        <Sprite image="ui/tab_off" />
      </node>
      <Text name="Label" look="button" size={24} y={3} width={170} height={36} textKey={textKey} />
    </node>
  );
}

function Corner() {
  return (
    <node name="corner" width={130} height={400}>
      <Align right={14} top={20} />
      <PictureButton
        name="help"
        image="ui/button_round"
        x={32}
        y={168}
        click={call(TowerScene, 'open_info_box')}
      >
        <Text look="button" text="?" y={2} width={40} height={40} />
      </PictureButton>
      <PictureButton
        name="about"
        image="tower/about"
        x={-40}
        y={168}
        click={call(TowerScene, 'open_towerInfo_box')}
      />
      <PictureButton name="sweep" image="tower/sweep" y={70} click={call(TowerScene, 'goSaoDan')}>
        <Text look="picture" size={18} y={-40} width={140} height={28} textKey="TestTowerScene.kssd" />
      </PictureButton>
    </node>
  );
}
