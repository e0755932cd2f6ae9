import { at, Button, Clips, call, Label, Mask, prefab, RichText, Spine, Sprite } from '#engine';
import { Canvas, Game } from '../../../core/scene';
import { popupClips } from '../../../ui/boxes/popup-clips';
import { slideBtn as SlideBtn } from '../../../ui/controls/slideBtn';
import { scrollViewCom as ScrollViewCom } from '../../../ui/lists/scrollViewCom';
import { Box, Panel, Picture, PictureButton, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { Badge, badgeParts } from '../badge.layout';
import { DetailsFrame, detailParts } from '../details.layout';
import { ChapterHeader, headerParts } from '../header.layout';
import { Lands, SideSwitch } from '../pages.layout';
import { copyId } from '../places';
import { chgTaskItem as ChgTaskItem } from './chgTaskItem';
import { copyBuyTimesBox as CopyBuyTimesBox } from './copyBuyTimesBox';
import { copyDetailBox as CopyDetailBox } from './copyDetailBox';
import { copyHeadMenu as CopyHeadMenu } from './copyHeadMenu';
import { newCopy as NewCopy } from './newCopy';
import { sectionItem as SectionItem, type SectionRow } from './sectionItem';
import { stageBossItem as StageBossItem } from './stageBossItem';

const logic = at('/Game', NewCopy);
const menu = { width: 330, height: 210 };

export default (
  <node>
    <Canvas>
      <Lands lands={[8, 6, 10]} idOf={copyId} eliteIdOf={(chapter, place) => 100 + copyId(chapter, place)} />
      <SideSwitch />
      <Badge>
        <StageBossItem {...badgeParts} />
      </Badge>
      <Header />
      <Details />
      <TryShop />
    </Canvas>
    <Game>
      <NewCopy
        stageMapList={[at('/Canvas/lands/normal'), at('/Canvas/lands/elite')]}
        stageBossItem={at('/Canvas/stageBossItem')}
        playerSke={at('/Canvas/lands/player', Spine)}
        headBox={at('/Canvas/copyHeadBox', CopyHeadMenu)}
        swtichModeBtn={at('/Canvas/side/slideBtn', SlideBtn)}
        DetailBox={at('/Canvas/copyDetailBox')}
        copyBuyTimesBox={at('/Canvas/copyBuyTimesBox', CopyBuyTimesBox)}
      />
    </Game>
  </node>
);

/** A tap on the name of the chapter opens the menu below it. */
function Header() {
  return (
    <ChapterHeader previous={call(logic, 'onClickPre')} next={call(logic, 'onClickNext')}>
      <CopyHeadMenu
        {...headerParts}
        stageInfoBox={at('menu/box')}
        secSv={at('menu/box/scrollView', ScrollViewCom<SectionRow>)}
      />
      <node name="menu" y={-28} anchorY={1} {...menu}>
        <Mask />
        <Box name="box" kind="board" y={110} {...menu}>
          <Scroll
            width={menu.width - 24}
            height={menu.height - 24}
            list={
              <ScrollViewCom
                scrollView={at('.')}
                itemsArr={[at('/Canvas/copyHeadBox/row'), at('/Canvas/copyHeadBox/current')]}
                Vertical
                gap_y={4}
              />
            }
          />
        </Box>
      </node>
      <MenuRow name="row" kind="row" />
      <MenuRow name="current" kind="row_selected" />
      <node name="open" width={300} height={50}>
        <Button click={[call(CopyHeadMenu, 'onClickPopupMenu')]} zoom={1} />
      </node>
    </ChapterHeader>
  );
}

function MenuRow({ name, kind }: { name: string; kind: 'row' | 'row_selected' }) {
  return (
    <Box name={name} kind={kind} active={false} anchorY={1} width={menu.width - 24} height={46}>
      <SectionItem seclabel={at('title', Label)} />
      <Button click={[call(SectionItem, 'onClickSecItem')]} zoom={1} />
      <Text name="title" size={19} y={-23} width={menu.width - 50} height={30} />
    </Box>
  );
}

function Details() {
  const slots = [92, 0, -92];
  return (
    <DetailsFrame
      logic={
        <CopyDetailBox
          {...detailParts}
          chgTaskList={slots.map((_, index) => at(`content/right/tasks/${index}`))}
          taskItem={at('content/right/task')}
          curNoneTaskTips={at('content/right/none')}
          desLabel={at('content/right/about', Label)}
          addBtn={at('content/add')}
          enterNode={at('content/enterBtn')}
          continueNode={at('content/continue')}
        />
      }
    >
      <Box name="right" kind="box" x={204} y={22} width={384} height={356}>
        <Text name="about" look="note" y={148} width={356} height={50} />
        <node name="tasks" y={-28}>
          {slots.map((y, index) => (
            <node name={String(index)} y={y} />
          ))}
        </node>
        <Text
          name="none"
          look="note"
          width={340}
          height={40}
          textKey={['没有挑战任务', '沒有挑戰任務', 'No challenges here']}
        />
        <TaskRow />
      </Box>
      <PictureButton
        name="add"
        image="ui/plus"
        x={-110}
        y={-196}
        width={40}
        height={40}
        click={call(CopyDetailBox, 'add_Btn')}
      />
      <node name="shop" x={-186} y={-196} width={90} height={40}>
        <Button click={[call(CopyDetailBox, 'openShop')]} />
      </node>
      <TextButton
        name="continue"
        tone="green"
        x={250}
        y={-196}
        width={220}
        click={call(CopyDetailBox, 'Enter')}
        textKey={['继续', '繼續', 'Continue']}
      />
    </DetailsFrame>
  );
}

function TaskRow() {
  return (
    <node name="task" active={false} width={360} height={84}>
      <Sprite image="ui/row" />
      <ChgTaskItem
        starIcon={at('star')}
        nameLabel={at('name', RichText)}
        awardNode={at('award')}
        isTake={at('taken')}
        awardCount={at('count', Label)}
        itemPrefab={prefab('prefabs/CharacterFactoryItem')}
        bgSp={at('.', Sprite)}
        bgSpFrame={['ui/row_selected', 'ui/row']}
      />
      <Picture image="ui/star_empty" x={-152} width={36} height={36} />
      <Picture name="star" image="ui/star" x={-152} width={36} height={36} />
      <Text name="name" rich size={18} align="left" x={-26} width={200} height={60} maxWidth={200} />
      <node name="award" x={118} />
      <Text name="count" look="picture" size={16} x={140} y={-22} width={60} height={24} />
      <Picture name="taken" image="ui/check_mark" x={118} width={44} height={44} />
    </node>
  );
}

function TryShop() {
  return (
    <Popup name="copyBuyTimesBox">
      <CopyBuyTimesBox
        boxNode={at('content')}
        bg={at('content', Clips)}
        moneyLabel={at('content/price', Label)}
        remainTimesLabel={at('content/board/left', RichText)}
      />
      <Panel
        name="content"
        width={500}
        height={300}
        title={['购买次数', '購買次數', 'Buy a try']}
        close={call(CopyBuyTimesBox, 'close_Btn')}
      >
        <Clips clips={popupClips} />
        <Picture image="goods/ui_10001" x={-40} y={52} width={56} height={56} />
        <Text name="price" look="heading" align="left" x={50} y={52} width={110} height={40} />
        <Box name="board" kind="board" y={-12} width={400} height={46}>
          <Text name="left" rich look="light" size={18} width={380} height={30} />
        </Box>
        <TextButton y={-84} click={call(CopyBuyTimesBox, 'ok_Btn')} textKey={['购买', '購買', 'Buy']} />
      </Panel>
    </Popup>
  );
}
