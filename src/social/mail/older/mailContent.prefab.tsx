import { at, Button, call, Label } from '#engine';
import { Box, Picture, RedDot, Text } from '../../../ui/look';
import { mailContent as MailContent } from './mailContent';

const SIZE = { width: 320, height: 76 };

export default (
  <Box name="mailContent" kind="row" {...SIZE}>
    <MailContent
      mailSprite={at('new')}
      gift={at('gift')}
      titleLabel={at('title', Label)}
      timer={at('time', Label)}
      sprite={at('sprite')}
    />
    <Button click={[call(MailContent, 'onClick')]} zoom={1} />
    <Picture name="sprite" image="ui/row_selected" {...SIZE} />
    <Picture image="ui/mail" x={-126} width={46} height={46} />
    <Text name="title" bold size={19} x={10} y={14} width={210} height={28} align="left" />
    <Text name="time" look="note" size={15} x={10} y={-16} width={210} height={24} align="left" />
    <Picture name="gift" image="ui/gift" x={132} width={34} height={34} />
    <RedDot name="new" x={-146} y={28} width={22} height={22} />
  </Box>
);
