/*
 * Lays out the page of the player's own legion: its facts and notice, a field for a broadcast, and
 * the buttons that lead on. The component behind the page gets its labels by paths under 'panel',
 * and the popups and pages it opens by paths from the scene. Buttons call its methods by name, and
 * it fills in the texts, so the markup itself decides nothing.
 */
import { Arrange, at, call, EditBox, Label, type TextKey } from '#engine';
import { playerInfomation } from '../../../home/player/playerInfomation';
import { Box, Input, Text, TextButton } from '../../../ui/look';
import { MercenaryYD } from '../camp/MercenaryYD';
import { associationApply } from '../members/associationApply';
import { LegionMembers } from '../members/LegionMembers';
import { Page } from '../Page.layout';
import { associationSet } from './associationSet';
import { associationShow as OwnLegion } from './associationShow';

/**
 * Root of the nodes that lie outside this page, such as the popups, the title and the player bar.
 * They are looked up by name, so the names have to match those in the scene.
 */
const SCENE = '/Canvas/associationScene';

/**
 * Shared by the five buttons on the right, whose places are reckoned from it. "camp" and
 * "bounties" lie 66 apart, which is the height of 58 and a gap of 8. The column below is 190 high:
 * three times 58 and two gaps of 8. Another height here means new numbers there.
 */
const BUTTON = { width: 200, height: 58, size: 20 };

/**
 * The names inside "rightBg" matter beyond the layout: associationShow looks up "set" and
 * "shenqing" there to show or hide them by role, while "chengyuan" is left alone. The column has
 * anchorY 1, so its y of 45 is the top edge and it grows downwards from there.
 */
export function OwnPage() {
  return (
    <Page
      name="associationShow"
      logic={
        <OwnLegion
          Name={at('panel/Name', Label)}
          Id={at('panel/Id/value', Label)}
          Lev={at('panel/Lev/value', Label)}
          count={at('panel/count/value', Label)}
          Exp={at('panel/Exp/value', Label)}
          notice={at('panel/board/notice', Label)}
          rightBg={at('panel/rightBg')}
          radio={at('panel/radio', EditBox)}
          associationSet={at(`${SCENE}/associationSet`, associationSet)}
          LegionMembers={at(`${SCENE}/LegionMembers`, LegionMembers)}
          associationApply={at(`${SCENE}/associationApply`, associationApply)}
          camp={at(`${SCENE}/MercenaryYD`, MercenaryYD)}
          bountyMissions={at(`${SCENE}/jttaskScene`)}
          title={at(`${SCENE}/titleBackNode/Label`, Label)}
          playerBar={at(`${SCENE}/playerInfomation`, playerInfomation)}
        />
      }
    >
      <Text name="Name" look="heading" size={30} x={-110} y={158} width={500} height={44} />
      <Fact name="Id" caption={['编号:', '編號:', 'ID:']} x={-235} y={112} />
      <Fact name="Lev" caption="associationScene.lv" x={15} y={112} />
      <Fact name="count" caption="associationScene.member" x={-235} y={76} />
      <Fact name="Exp" caption={['经验:', '經驗:', 'EXP:']} x={15} y={76} />
      <Box name="board" x={-110} y={-36} width={510} height={170}>
        <Text look="heading" size={21} y={58} width={460} height={32} textKey="associationScene.gg" />
        <Text name="notice" size={20} y={-16} width={460} height={110} />
      </Box>
      <Input
        name="radio"
        x={-195}
        y={-164}
        width={340}
        placeholderKey={['对大家说点什么', '對大家說點什麼', 'Words for everybody']}
      />
      <TextButton
        name="speak"
        tone="blue"
        x={65}
        y={-164}
        width={164}
        height={58}
        size={20}
        textKey="associationScene.fsgb"
        click={call(OwnLegion, 'radio_btn')}
      />
      <TextButton
        name="camp"
        tone="orange"
        x={270}
        y={148}
        {...BUTTON}
        textKey={['佣兵营地', '傭兵營地', 'Mercenaries']}
        click={call(OwnLegion, 'goto_MercenaryYD_scene')}
      />
      <TextButton
        name="bounties"
        tone="orange"
        x={270}
        y={82}
        {...BUTTON}
        textKey="associationScene.sjrw"
        click={call(OwnLegion, 'gotoBtTaskScene')}
      />
      <node name="rightBg" x={270} y={45} anchorY={1} width={BUTTON.width} height={190}>
        <Arrange as="column" gapY={8} />
        <TextButton
          name="chengyuan"
          {...BUTTON}
          textKey="associationScene.btcy"
          click={call(OwnLegion, 'open_LegionMembers')}
        />
        <TextButton
          name="shenqing"
          {...BUTTON}
          textKey="associationScene.sqlb"
          click={call(OwnLegion, 'open_association_apply')}
        />
        <TextButton
          name="set"
          {...BUTTON}
          textKey="associationScene.btsz"
          click={call(OwnLegion, 'association_set')}
        />
      </node>
    </Page>
  );
}

/**
 * A caption with its value beside it. The name goes to the outer node and the text inside is
 * always called "value", which is why the paths read 'panel/Id/value' or 'panel/Exp/value'. The
 * caption is aligned right and the value left, so the two meet near the middle whatever their
 * length.
 */
function Fact({ caption, ...place }: { name: string; caption: TextKey; x: number; y: number }) {
  return (
    <node {...place}>
      <Text look="note" size={20} x={-62} width={100} height={30} align="right" textKey={caption} />
      <Text name="value" bold x={62} width={130} height={30} align="left" />
    </node>
  );
}
