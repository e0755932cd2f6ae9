import { Arrange, at, Button, call, Mask, Sprite } from '#engine';
import { WhyNot } from '../../ui/controls/WhyNot';
import { Box, PictureButton, TextButton } from '../../ui/look';
import { GrowUpAttri } from '../../ui/monsters/growUpAttri.layout';
import { TAB } from '../detail/tab-size';
import { BonusDialog } from './detailDialog.layout';
import { newMonsterTotem as NewMonsterTotem } from './newMonsterTotem';
import { skillInfoItem } from './skillInfoItem';
import { SetBonus } from './skillInfoItem.layout';
import { TotemGains } from './TotemGains';
import { totemItemPos } from './totemItemPos';
import { TotemRing, totemPlaces } from './totemItemPos.layout';

const bonuses = [158, 67, -25];

export function TotemsTab() {
  return (
    <node name="monsterTotem" active={false} {...TAB}>
      <NewMonsterTotem
        totemList={totemPlaces.map((place) => at(`tutengdiwen/${place}`, totemItemPos))}
        skillList={bonuses.map((_, index) => at(`bonuses/${index}`, skillInfoItem))}
        detailDialog={at('detailDialog')}
        gains={at('gains', TotemGains)}
        takeOff={at('takeOff', Button)}
      />
      <Box name="ground" kind="box_dark" y={84} width={TAB.width} height={320} />
      <TotemRing name="tutengdiwen" x={-50} y={86} />
      <node name="bonuses" x={168}>
        {bonuses.map((y, index) => (
          <SetBonus name={String(index)} y={y} size={76} />
        ))}
      </node>
      <Gains />
      <TextButton
        name="takeOff"
        tone="clay"
        y={-228}
        width={170}
        height={46}
        size={20}
        textKey="AutoTrans.D3004023"
        click={call(NewMonsterTotem, 'onClickAllTakeAway')}
      >
        <WhyNot reason={['没有佩戴图腾', '沒有佩戴圖騰', 'It wears no totems']} />
      </TextButton>
      <BonusDialog x={-18} />
    </node>
  );
}

/** The list of attributes shows five lines, until it is pulled up over the ring. */
function Gains() {
  const { width, height } = TAB;
  const bottom = -204.5;
  const room = height / 2 - bottom;
  return (
    <node name="gains">
      <TotemGains
        attContentList={at('view/list/lines')}
        growUpAttri={at('growUpAttri')}
        jiaoTouBtn={at('arrow')}
      />
      <node name="view" anchorY={0} y={bottom} width={width} height={room}>
        <Mask />
        <node name="list" y={-bottom}>
          <node name="lines" anchorY={1} width={width} height={124}>
            <Sprite image="ui/box" />
            <Arrange as="column" padding={7} fits />
          </node>
        </node>
      </node>
      <PictureButton
        name="arrow"
        active={false}
        image="ui/arrow_up"
        x={width / 2 - 24}
        width={36}
        height={36}
        click={call(TotemGains, 'onMoveRect2')}
      />
      <GrowUpAttri active={false} bare look="note" width={width - 60} height={22} />
    </node>
  );
}
