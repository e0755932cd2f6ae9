import { Align, Arrange, at, Button, call, Label, prefab, ScrollView, Spine } from '#engine';
import { Canvas, Game } from '../../core/scene';
import { slideBtn as SlideBtn } from '../../ui/controls/slideBtn';
import { Backdrop, Panel, Picture, PictureButton, Popup, Text } from '../../ui/look';
import { Badge, badgeParts } from './badge.layout';
import { ChapterList } from './ChapterList';
import { copyHeadBox as CopyHeadBox } from './copyHeadBox';
import { StageDetails } from './details.layout';
import { ChapterHeader, headerParts } from './header.layout';
import { newStateCopy as NewStateCopy } from './newStateCopy';
import { Lands, SideSwitch } from './pages.layout';
import { chapterCount, eliteStageId, stageId } from './places';
import { StarRewardLayer } from './StarRewardLayer';
import { stageBossItem2 as StageBossItem2 } from './stageBossItem2';
import { newSaodangLayer as NewSaodangLayer } from './sweep/newSaodangLayer';
import { Sweep } from './sweep/sweep.layout';

export default (
  <node>
    <Canvas>
      <NewStateCopy
        stageMapList={[at('lands/normal'), at('lands/elite')]}
        stageBossItem={at('stageBossItem')}
        playerSke={at('lands/player', Spine)}
        headBox={at('copyHeadBox', CopyHeadBox)}
        swtichModeBtnN={at('side/slideBtn', SlideBtn)}
        fightNode={at('fightNode')}
        rewardNode={at('rewardNode')}
        guang={at('rewardNode/glow')}
        rewardLabel={at('rewardNode/stars', Label)}
        rewardLayerNode={at('rewardLayerNode', StarRewardLayer)}
        DetailBox={at('copyDetailBox')}
        saodangLayerNode={at('saodangLayerNode', NewSaodangLayer)}
        captureLayer={at('chapterChooseLayer', ChapterList)}
      />
      <Lands
        lands={Array.from({ length: chapterCount }, (_, index) => index + 1)}
        idOf={stageId}
        eliteIdOf={(chapter, place) => eliteStageId(chapter, place / 3)}
      />
      <ChapterHeader previous={call(NewStateCopy, 'onClickPre')} next={call(NewStateCopy, 'onClickNext')}>
        <CopyHeadBox {...headerParts} />
      </ChapterHeader>
      <Chest />
      <SideSwitch />
      <node name="fightNode" width={170} height={130}>
        <Align right={16} bottom={12} />
        <PictureButton
          name="jingong_wenz"
          image="newStageCopy/fight"
          click={call(NewStateCopy, 'onClickFight')}
        />
      </node>
      <Badge>
        <StageBossItem2 {...badgeParts} />
      </Badge>
      <ChapterChoice />
      <StageDetails />
      <Sweep />
      <ChestPreview />
    </Canvas>
    <Game />
  </node>
);

function Chest() {
  return (
    <node name="rewardNode" width={110} height={120}>
      <Align right={20} top={76} />
      <Picture name="glow" image="ui/glow" y={10} width={150} height={150} />
      <PictureButton image="newStageCopy/chest" y={12} click={call(NewStateCopy, 'onClickReward')} />
      <Picture image="ui/star" x={-26} y={-44} width={30} height={30} />
      <Text name="stars" look="picture" align="left" x={24} y={-44} width={64} height={28} />
    </node>
  );
}

/** The tutorial looks for it, and for the first card in it. */
function ChapterChoice() {
  return (
    <node name="chapterChooseLayer" width={960} height={640}>
      <ChapterList scroll={at('New ScrollView', ScrollView)} captureItemPre={prefab('prefabs/CaptureItem')} />
      <Align left={0} right={0} top={0} bottom={0} />
      {/* No touch reaches the map below. */}
      <Button zoom={1} />
      <Backdrop image="newStageCopy/table" />
      <node name="New ScrollView" y={-14} height={400}>
        <Align left={0} right={0} />
        <ScrollView content={at('view/content')} horizontal vertical={false} />
        <node name="view" height={400}>
          <Align left={0} right={0} />
          <node name="content" anchorX={0} height={400}>
            <Arrange gapX={10} padding={40} fits />
          </node>
        </node>
      </node>
    </node>
  );
}

function ChestPreview() {
  return (
    <Popup name="rewardLayerNode">
      <StarRewardLayer
        boxNode={at('panel')}
        tip1={at('panel/missing')}
        tip2={at('panel/taken')}
        itemList={at('panel/items')}
        itemPrefab={prefab('prefabs/CharacterFactoryItem')}
      />
      <Panel name="panel" width={560} height={300} title={['星星宝箱', '星星寶箱', 'Star chest']}>
        <node name="items" y={14} height={110}>
          <Arrange gapX={14} fits />
        </node>
        <Text
          name="missing"
          y={-86}
          width={470}
          height={32}
          textKey={[
            '集齐本章全部星星即可领取',
            '集齊本章全部星星即可領取',
            'Get all the stars of this chapter to open it',
          ]}
        />
        <Text
          name="taken"
          y={-86}
          width={470}
          height={32}
          textKey={['宝箱已领取', '寶箱已領取', 'You have already opened it']}
        />
      </Panel>
    </Popup>
  );
}
