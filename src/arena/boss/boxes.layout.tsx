import { Align, Arrange, at, Button, call, Label, prefab, ScrollView, Sprite, type TextKey } from '#engine';
import { Box, Panel, Picture, Popup, Scroll, Text } from '../../ui/look';
import { bossFinishBox as BossFinishBox } from './bossFinishBox';
import { tfReward as TfReward } from './tfReward';
import { tfRewardItem as TfRewardItem } from './tfRewardItem';

const REWARD = { width: 640, height: 96 };

export function Rewards() {
  return (
    <Popup name="tfReward">
      <TfReward
        scrollView={at('box/scrollView', ScrollView)}
        tfRewardItem={at('templates/tfRewardItem')}
        leftButton={at('box/tabs')}
      />
      <Panel
        name="box"
        width={740}
        height={560}
        title={['讨伐奖励', '討伐獎勵', 'Rewards']}
        close={call(TfReward, 'close_Btn')}
      >
        <node name="tabs" y={196}>
          <Tab
            x={-130}
            textKey={['讨伐成功', '討伐成功', 'Boss beaten']}
            click={call(TfReward, 'winClickButton')}
          />
          <Tab
            x={130}
            textKey={['讨伐失败', '討伐失敗', 'Boss escaped']}
            click={call(TfReward, 'loseClickButton')}
          />
        </node>
        <Scroll y={-42} width={REWARD.width} height={390} />
      </Panel>
      <node name="templates" active={false}>
        <RewardRow />
      </node>
    </Popup>
  );
}

function Tab({ x, textKey, click }: { x: number; textKey: TextKey; click: ReturnType<typeof call> }) {
  return (
    <node x={x} width={230} height={56}>
      <Sprite image="ui/tab_on" />
      <Button click={[click]} />
      <Picture name="sprite" image="ui/tab_off" width={230} height={56} />
      <Text name="label" size={22} bold y={2} width={200} height={32} textKey={textKey} />
    </node>
  );
}

function RewardRow() {
  return (
    <Box name="tfRewardItem" kind="row" {...REWARD}>
      <TfRewardItem
        numOne={at('first')}
        numOutOne={at('ranks')}
        rankNum={at('ranks/text', Label)}
        lastHurt={at('last')}
        layout={at('goods')}
        getgood={prefab('prefabs/getgood')}
      />
      <Picture name="first" image="rankSp/ui_icon_no1" x={-225} width={62} height={62} />
      <node name="ranks" x={-225}>
        <Text name="text" look="heading" width={150} height={40} />
      </node>
      <node name="last" x={-225}>
        <Picture image="boss/last" y={12} width={48} height={48} />
        <Text
          look="note"
          size={17}
          y={-28}
          width={150}
          height={24}
          textKey={['最后一击', '最後一擊', 'Final blow']}
        />
      </node>
      <node name="goods" x={75} width={420} height={80}>
        <Arrange gapX={14} scaled />
      </node>
    </Box>
  );
}

/** In English not "final blow", which is what brings a reward: the boss may still live, or have got away. */
export const LAST_HIT = ['最后一击', '最後一擊', 'Last hit'] as const;

export function Ending() {
  return (
    <Popup name="bossFinishBox">
      <BossFinishBox
        bg={at('bg')}
        titleFrame={at('box/emblem', Sprite)}
        titleSpriteFrame={['boss/beaten', 'boss/escaped']}
        titleLabel={at('box/title/text', Label)}
        headPic={at('box/head', Sprite)}
        myLevel={at('box/level', Label)}
        myName={at('box/name', Label)}
        myDamage={at('box/damage', Label)}
        myRanking={at('box/rank', Label)}
        lastKill={at('box/last')}
        layout={at('box/goods')}
        getgoods={prefab('prefabs/getgood')}
        waiting={at('box/waiting')}
      />
      <node name="bg" width={960} height={640}>
        <Align left={0} right={0} top={0} bottom={0} />
      </node>
      <Panel
        name="box"
        width={600}
        height={480}
        title={['首领被打败了！', '首領被打敗了！', 'The boss is beaten!']}
      >
        <Picture name="emblem" y={140} width={110} height={110} />
        <Picture name="head" x={-205} y={40} width={76} height={76} />
        <Text name="name" look="heading" x={-60} y={56} width={190} height={32} align="left" />
        <Text name="level" look="note" x={-50} y={26} width={210} height={26} align="left" />
        <node name="last" x={170} y={142}>
          <Picture image="boss/last" width={56} height={56} />
          <Text look="note" y={-40} width={130} height={24} textKey={LAST_HIT} />
        </node>
        <Text
          look="note"
          x={92}
          y={56}
          width={90}
          height={26}
          align="left"
          textKey={['伤害', '傷害', 'Damage']}
        />
        <Text name="damage" look="heading" x={184} y={56} width={112} height={32} align="right" />
        <Text
          look="note"
          x={92}
          y={24}
          width={90}
          height={26}
          align="left"
          textKey={['排名', '排名', 'Rank']}
        />
        <Text name="rank" look="heading" x={178} y={24} width={130} height={32} align="right" />
        <Box kind="box_dark" y={-80} width={500} height={120} />
        <node name="goods" y={-80} width={470} height={84}>
          <Arrange gapX={16} scaled />
        </node>
        <Text
          name="waiting"
          look="note"
          y={-80}
          width={470}
          height={60}
          textKey={[
            '还有人在战斗，排名可能会变',
            '還有人在戰鬥，排名可能會變',
            'Others are still fighting, so ranks may change',
          ]}
        />
        <Text
          look="note"
          y={-168}
          width={500}
          height={28}
          textKey={['奖励会通过邮件发放', '獎勵會透過郵件發放', 'Your reward comes by mail']}
        />
      </Panel>
      <Text look="picture" y={-270} width={500} height={30} textKey="AutoTrans.3002034" />
    </Popup>
  );
}
