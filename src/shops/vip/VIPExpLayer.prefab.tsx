import { at, call, Label } from '#engine';
import { Box, Panel, Popup, Text, TextButton } from '../../ui/look';
import { VIPExpLayer } from './VIPExpLayer';

export default (
  <Popup name="VIPExpLayer">
    <VIPExpLayer
      boxNode={at('box')}
      label1={at('box/days', Label)}
      label3={at('box/today/gain', Label)}
      label4={at('box/tomorrow', Label)}
    />
    <Panel
      name="box"
      width={500}
      height={360}
      title={['会员经验', '會員經驗', 'VIP experience']}
      close={call(VIPExpLayer, 'onClose')}
    >
      <Text name="days" look="heading" y={96} width={400} height={40} />
      <Box name="today" kind="board" y={28} width={410} height={84}>
        <Text
          name="words"
          look="light"
          size={18}
          y={20}
          width={380}
          height={26}
          textKey={['今日获得', '今日獲得', 'Today you gain']}
        />
        <Text name="gain" look="light" size={28} bold color="#ffd75e" y={-14} width={380} height={38} />
      </Box>
      <Text name="tomorrow" look="note" size={20} y={-40} width={400} height={32} />
      <TextButton
        name="ok"
        y={-104}
        width={200}
        height={60}
        textKey={['查看特权', '查看特權', 'See privileges']}
        click={call(VIPExpLayer, 'onBtnClick')}
      />
    </Panel>
  </Popup>
);
