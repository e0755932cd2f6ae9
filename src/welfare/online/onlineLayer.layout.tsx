import { Arrange, at, call, Label, prefab } from '#engine';
import { infScrollView as InfScrollView } from '../../ui/lists/infScrollView';
import { Box, Scroll, Text, TextButton } from '../../ui/look';
import { welfareLayer as WelfareLayer } from '../welfareLayer';
import { type OnlineGift, onlineItem as OnlineItem } from './onlineItem';
import { onlineLayer as OnlineLayer } from './onlineLayer';

const WIDTH = 810;

export function OnlinePage() {
  return (
    <node name="onlineLayer" active={false}>
      <OnlineLayer
        sceneLayer={at('/', WelfareLayer)}
        scrollView={at('scrollView', InfScrollView<OnlineGift>)}
        time={at('head/time', Label)}
        titleTime={at('head/next')}
        titleLabel={at('head/tomorrow')}
      />
      <Box name="head" kind="board" y={172} width={WIDTH} height={50}>
        <Text
          name="next"
          look="light"
          x={-90}
          width={340}
          height={34}
          align="right"
          textKey={['下一份奖励:', '下一份獎勵:', 'The next gift comes in']}
        />
        <Text name="time" look="light" color="#ffe133" bold x={200} width={220} height={34} align="left" />
        <Text
          name="tomorrow"
          look="light"
          active={false}
          width={WIDTH - 40}
          height={34}
          textKey={[
            '今天的奖励都已解锁，明天再来吧！',
            '今天的獎勵都已解鎖，明天再來吧！',
            'All gifts of today are unlocked. Come back tomorrow for more!',
          ]}
        />
      </Box>
      <Scroll
        y={-30}
        width={WIDTH}
        height={338}
        list={<InfScrollView itemTemplateNode={at('/templates/onlineItem')} spacing={4} />}
      />
    </node>
  );
}

export function GiftTemplate() {
  return (
    <Box name="onlineItem" kind="row" width={WIDTH - 10} height={104}>
      <OnlineItem
        sceneLayer={at('/', WelfareLayer)}
        label1={at('minutes', Label)}
        goodsItem={at('goods')}
        btn={at('claim')}
        label2={at('state', Label)}
        newItems={prefab('prefabs/CharacterFactoryItem')}
      />
      <Text name="minutes" look="heading" size={22} x={-300} width={170} height={70} />
      <node name="goods" x={0} width={400} height={84}>
        <Arrange gapX={10} scaled />
      </node>
      <Text name="state" look="note" size={20} x={305} width={150} height={34} />
      <TextButton
        name="claim"
        x={305}
        width={144}
        height={60}
        size={22}
        textKey={['领取', '領取', 'Claim']}
        click={call(OnlineItem, 'onClickBtn')}
      />
    </Box>
  );
}
