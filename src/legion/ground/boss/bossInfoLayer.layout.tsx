import { at, call, Label, ProgressBar, ScrollView, Spine, Sprite } from '#engine';
import { MEDALS } from '../../../ui/cells/medal';
import { Bar, Box, colors, Panel, Picture, Popup, Scroll, Text, TextButton } from '../../../ui/look';
import { bossInfoLayer as BossInfoLayer } from './bossInfoLayer';
import { bossRankItem as HurtItem } from './bossRankItem';
import { bossRankViewCell as HurtRow } from './bossRankViewCell';
import { jishaLayer as JishaLayer } from './jishaLayer';
import { EndRewards } from './jishaLayer.layout';
import { rankLayer as RankLayer } from './rankLayer';
import { RankRewards } from './rankLayer.layout';

const BOSS = { x: -214, width: 372 };
const LIST = { x: 204, width: 410, row: 52 };

export function BossBox() {
  return (
    <Popup name="bossInfoLayer">
      <BossInfoLayer
        boxNode={at('box')}
        timeLabel={at('box/boss/time', Label)}
        hpProgressBar={at('box/boss/health', ProgressBar)}
        hpLable={at('box/boss/percent', Label)}
        bagLoad={at('box/boss/health/text', Label)}
        bossSp={at('box/boss/figure', Spine)}
        rankLayer={at('rankLayer', RankLayer)}
        jishaLayer={at('jishaLayer', JishaLayer)}
        scrollView={at('box/scrollView', ScrollView)}
        petTableViewCell={at('row')}
      />
      <Panel
        name="box"
        y={-20}
        width={900}
        height={560}
        title={['兵团首领', '兵團首領', 'Legion boss']}
        close={call(BossInfoLayer, 'onClose')}
      >
        <Boss />
        <Text
          look="heading"
          size={22}
          x={LIST.x}
          y={190}
          width={LIST.width}
          height={32}
          textKey={['伤害排行', '傷害排行', 'Damage ranking']}
        />
        <Scroll x={LIST.x} y={12} width={LIST.width} height={318} />
        <TextButton
          name="attack"
          tone="red"
          x={LIST.x}
          y={-190}
          width={240}
          textKey={['进攻', '進攻', 'Attack']}
          click={call(BossInfoLayer, 'onClickActBtn')}
        />
      </Panel>
      <Row />
      <RankRewards />
      <EndRewards />
    </Popup>
  );
}

/** He stands above his health, and below it is told what he is worth. */
function Boss() {
  const { width } = BOSS;
  const button = { y: -186, width: 116, height: 60, size: 18, tone: 'orange' } as const;
  return (
    <Box name="boss" kind="box_dark" x={BOSS.x} y={0} width={width} height={440}>
      <node name="figure" y={-52} scale={1.6}>
        <Spine />
      </node>
      <Text name="time" size={19} y={194} width={width - 30} height={28} />
      <Text name="percent" bold y={-74} width={width - 40} height={28} color={colors.bad} />
      <Bar name="health" tone="red" y={-108} width={width - 40} height={34}>
        <Text name="text" look="picture" size={18} width={width - 70} height={26} />
      </Bar>
      <TextButton
        name="rank"
        x={-120}
        {...button}
        textKey={['排名奖励', '排名獎勵', 'Rank rewards']}
        click={call(BossInfoLayer, 'onClickRankBtn')}
      />
      <TextButton
        name="kill"
        x={0}
        {...button}
        textKey="AutoTrans.3dd2cb0"
        click={call(BossInfoLayer, 'onClickKillBtn')}
      />
      <TextButton
        name="lastBlow"
        x={120}
        {...button}
        textKey="AutoTrans.3dcd3c8"
        click={call(BossInfoLayer, 'onClickEndKillBtn')}
      />
    </Box>
  );
}

/** What the rows are copies of. */
function Row() {
  const { width, row: height } = LIST;
  return (
    <node name="row" active={false} width={width} height={height}>
      <HurtRow prefabItem={at('item')} />
      <Box name="item" kind="board" active={false} width={width} height={height}>
        <HurtItem
          rankSp={at('medal', Sprite)}
          rankFrame={MEDALS}
          rankLabel={at('rank', Label)}
          Label1={at('name', Label)}
          Label2={at('damage', Label)}
        />
        <Picture name="medal" x={-176} width={40} height={40} />
        <Text name="rank" look="light" bold x={-176} width={46} height={32} />
        <Text name="name" look="light" size={19} x={-72} width={150} height={30} align="left" />
        <Text name="damage" look="light" size={18} x={98} width={186} height={30} align="right" />
      </Box>
    </node>
  );
}
