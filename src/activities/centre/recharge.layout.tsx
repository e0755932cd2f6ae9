import { Arrange, at, Clips, call, clip, Label, ProgressBar, prefab, Sprite } from '#engine';
import { Bar, Box, colors, Picture, Text, TextButton } from '../../ui/look';
import { Activity } from '../records';
import { actTypeMeiRiChongZhi as DailyRecharge } from './actTypeMeiRiChongZhi';
import { PAGE } from './page';
import { TimeLeft } from './TimeLeft';

const DAY = 76;
const GAP = 12;

const turn = clip('turn', { 0: { angle: 0 }, 5: { angle: -360 } }, { loop: true });

/** Today's gift, and below it those of all days. */
export function DailyRechargePage() {
  return (
    <node name={String(Activity.dailyRecharge)} active={false} {...PAGE}>
      <DailyRecharge
        goalLabel={at('today/goal', Label)}
        amountLabel={at('today/amount/text', Label)}
        timeLabel={at('time/text', Label)}
        timeNode={at('time')}
        giftNameLabel={at('today/giftName', Label)}
        giftNode={at('today/gift')}
        contentNode={at('today/content')}
        daysNode={at('days')}
        daysBar={at('bar', ProgressBar)}
        dayTemplate={at('day')}
        rechargeButton={at('today/recharge')}
        claimButton={at('today/claim')}
        claimedNode={at('today/claimed')}
        itemFac={prefab('prefabs/CharacterFactoryItem')}
      />
      <TimeLeft y={196} />
      <Today />
      <Bar name="bar" tone="orange" y={-110} width={6 * (DAY + GAP) + 8} height={20} />
      <node name="days" y={-110} width={7 * DAY + 6 * GAP} height={DAY}>
        <Arrange gapX={GAP} />
      </node>
      <Day />
    </node>
  );
}

function Today() {
  return (
    <Box name="today" y={62} width={PAGE.width - 16} height={216}>
      <Text name="goal" look="heading" x={-60} y={80} width={440} height={34} align="left" />
      <node name="amount" x={238} y={80} width={110} height={38}>
        <Sprite image="ui/pill" />
        <Text name="text" look="picture" size={24} color={colors.gold} width={90} height={32} />
      </node>
      <Picture image="ui/glow" x={-232} y={-6} width={190} height={190} />
      <node name="gift" x={-232} y={0} scale={1.3} />
      <Text name="giftName" bold size={20} x={-232} y={-78} width={170} height={30} />
      <node name="content" x={8} y={6} width={330} height={110} scale={0.8}>
        <Arrange gapX={8} />
      </node>
      <TextButton
        name="recharge"
        tone="orange"
        x={222}
        y={-62}
        width={150}
        textKey={['去充值', '去儲值', 'To the shop']}
        click={call(DailyRecharge, 'go_to_charge_btn')}
      />
      <TextButton
        name="claim"
        x={222}
        y={-62}
        width={150}
        textKey="AutoTrans.3001018"
        click={call(DailyRecharge, 'take_Btn')}
      />
      <node name="claimed" x={222} y={-62}>
        <Picture image="ui/check_mark" x={-50} width={40} height={40} />
        <Text look="note" x={22} width={100} height={30} textKey="AutoTrans.3002022" />
      </node>
    </Box>
  );
}

/** What the days of the strip are copies of. */
function Day() {
  return (
    <node name="day" active={false} width={DAY} height={DAY}>
      <node name="glow" width={140} height={140}>
        <Sprite image="home/rays" />
        <Clips clips={[turn]} playOnShow />
      </node>
      <node name="gift" />
      <Picture name="isTake" image="ui/check_mark" width={40} height={40} />
      <Text name="dayLabel" look="note" bold y={-58} width={DAY + GAP} height={24} />
    </node>
  );
}
