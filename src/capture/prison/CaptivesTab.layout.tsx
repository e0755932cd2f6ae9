import { at, call, Label, ProgressBar, RichText, ScrollView, Sprite } from '#engine';
import { UserItem } from '../../ui/cells/UserItem';
import { HeadLayout } from '../../ui/cells/UserItem.prefab';
import { Bar, Box, Picture, Scroll, Text, TextButton } from '../../ui/look';
import { prisonLayer1 as Captives } from './prisonLayer1';
import { prisonLayer1Item as Captive } from './prisonLayer1Item';
import { piliangConfig } from './ransom/piliangConfig';
import { shujinConfig } from './ransom/shujinConfig';

const WIDTH = 800;

export function CaptivesTab() {
  return (
    <node name="prisonLayer1">
      <Captives
        jyCountLabel={at('detained', Label)}
        lgCountLabel={at('working', Label)}
        scrollView={at('scrollView', ScrollView)}
        prefabNode={at('/row')}
        emptyNode={at('empty')}
        shujinConfig={at('/shujinConfig', shujinConfig)}
        piliangConfig={at('/piliangConfig', piliangConfig)}
      />
      <Text name="detained" look="heading" size={20} x={60} y={194} width={220} height={34} />
      <Text name="working" look="heading" size={20} x={285} y={194} width={220} height={34} />
      <Scroll y={-6} width={WIDTH} height={342} />
      <node name="empty" active={false}>
        <Picture image="ui/person" y={34} width={130} height={130} opacity={120} />
        <Text look="heading" y={-62} width={600} height={40} textKey="AutoTrans.D4012017" />
      </node>
      <TextButton
        name="release"
        tone="clay"
        x={-120}
        y={-209}
        width={220}
        height={54}
        size={23}
        textKey={['全部释放', '全部釋放', 'Release all']}
        click={call(Captives, 'onClickRelease')}
      />
      <TextButton
        name="set"
        tone="orange"
        x={120}
        y={-209}
        width={220}
        height={54}
        size={23}
        textKey={['批量设置赎金', '批量設定贖金', 'Ransom for all']}
        click={call(Captives, 'onClickSet')}
      />
    </node>
  );
}

/** What the rows are copies of. */
export function CaptiveRow() {
  return (
    <Box name="row" kind="row" active={false} width={780} height={104}>
      <Captive
        headIcon={at('head', UserItem)}
        nameLabel={at('name', Label)}
        timeLabel={at('since', Label)}
        timeTip={at('left/tip', Label)}
        timeLabel2={at('left/time', Label)}
        progressBar={at('left/bar', ProgressBar)}
        typeNodeList={[at('set'), at('ransom'), at('detained'), at('working')]}
        shujingIcon={at('ransom/icon', Sprite)}
        shujingCount={at('ransom/count', Label)}
        laogaiLabel={at('working/text', RichText)}
      />
      <HeadLayout name="head" size={80} x={-336} />
      <Text name="name" look="heading" size={22} x={-180} y={26} width={210} height={32} align="left" />
      <Text name="since" look="note" size={17} x={-180} y={-2} width={210} height={24} align="left" />
      <Text
        name="detained"
        size={18}
        bold
        color="#c25e0c"
        x={-180}
        y={-28}
        width={210}
        height={26}
        align="left"
        textKey="AutoTrans.D4012003"
      />
      <Box name="working" kind="board" x={-180} y={-30} width={210} height={32}>
        <Text name="text" rich look="light" size={16} width={196} height={24} />
      </Box>
      <node name="left" x={30}>
        <Text name="tip" look="note" size={17} y={28} width={180} height={24} />
        <Bar name="bar" tone="orange" width={180} height={24} />
        <Text name="time" look="picture" size={18} width={170} height={24} />
      </node>
      <TextButton
        name="set"
        tone="orange"
        x={200}
        width={140}
        height={56}
        size={20}
        textKey={['设置赎金', '設定贖金', 'Ransom']}
        click={call(Captive, 'onClickSet')}
      />
      <node name="ransom" x={200}>
        <Text look="note" size={17} y={28} width={130} height={24} textKey="AutoTrans.D4012008" />
        <Picture name="icon" x={-38} y={-8} width={42} height={42} />
        <Text name="count" look="heading" size={21} x={26} y={-8} width={84} height={30} align="left" />
      </node>
      <TextButton
        name="release"
        tone="clay"
        x={328}
        width={110}
        height={56}
        size={20}
        textKey="AutoTrans.D4012007"
        click={call(Captive, 'onClickRelease')}
      />
    </Box>
  );
}
