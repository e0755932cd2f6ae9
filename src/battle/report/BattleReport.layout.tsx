import { Align, at, Button, Clips, call, clip, Label, Sprite } from '#engine';
import type { BossDamageItem } from '../../core/records';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Box, Picture, Scroll, Text } from '../../ui/look';
import { newBattleLogic as BattleLogic } from '../newBattleLogic';
import { BattleReport as Report } from './BattleReport';
import { hurtReportItem as HurtReportItem } from './hurtReportItem';

const WIDTH = 330;
const ROW = 40;

const glows = clip('reportTX', {
  0: { scale: 1 },
  0.15: { scale: 1.12, ease: 'quadOut' },
  0.4: { scale: 1 },
});

/** Below the player's own team and the bar of his relics. The battle shows it where it is needed. */
export function BattleReport() {
  return (
    <node name="BattleReportBtn" active={false} width={190} height={46}>
      <Align left={12} top={168} />
      <Clips clips={[glows]} />
      <Report
        battle={at('/Game', BattleLogic)}
        myHurt={at('own/value', Label)}
        battleReport={at('list')}
        scrollView={at('list/scrollView', InfScrollView<BossDamageItem>)}
        btnframe={at('button', Sprite)}
        bgSpriteFrame={['ui/button_clay', 'ui/button_blue']}
        btnLabel={at('button/text', Label)}
      />
      <node name="button" width={190} height={52}>
        <Sprite image="ui/button_blue" />
        <Button click={[call(Report, 'open_BattleReport_Btn')]} />
        <Text name="text" look="button" size={20} y={3} width={160} height={30} textKey="WorldBoss.ozb" />
      </node>
      <node name="own" x={180} width={150} height={36}>
        <Sprite image="ui/pill" />
        <Picture image="ui/battle" x={-56} width={30} height={30} />
        <Text name="value" look="picture" text="0" x={14} width={104} height={28} />
      </node>
      <Box name="list" kind="board" active={false} x={(WIDTH - 190) / 2} y={-106} width={WIDTH} height={150}>
        <Scroll
          width={WIDTH - 24}
          height={130}
          list={<InfScrollView itemTemplateNode={at('/Canvas/BattleReportBtn/row')} spacing={4} />}
        />
      </Box>
      <Row />
    </node>
  );
}

function Row() {
  return (
    <node name="row" active={false} width={WIDTH - 24} height={ROW}>
      <HurtReportItem
        headPic={at('head', Sprite)}
        myLevel={at('level', Label)}
        myName={at('name', Label)}
        myDamage={at('damage', Label)}
        normalHurt={at('hit')}
        finallyHurt={at('lastHit')}
      />
      <Picture name="head" x={-130} width={36} height={36} />
      <Text name="level" look="picture" size={15} x={-118} y={-13} width={34} height={20} />
      <Text name="name" look="light" size={18} x={-42} width={126} height={28} align="left" />
      <Text name="damage" look="picture" size={18} x={62} width={88} height={26} align="right" />
      <Picture name="hit" image="ui/battle" x={130} width={28} height={28} />
      <Picture name="lastHit" image="ui/dead" x={130} width={32} height={32} />
    </node>
  );
}
