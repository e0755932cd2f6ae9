/*
 * Lays out a row of the message list and wires it to its component: the icon at the left, the text
 * above the time and the result, and a check box at the right. A click on the row opens the
 * message, while the check box reports its own change.
 */
import { at, Button, call, Label, RichText, Sprite, Toggle } from '#engine';
import { Box, CheckBox, Picture, RedDot, Text } from '../../ui/look';
import { LegionMsgItem } from './LegionMsgItem';

/**
 * The text spans -7 to 35 in height and the time -36 to -14, so both fit into the 82 without
 * touching.
 */
const SIZE = { width: 350, height: 82 };

export default (
  <Box name="LegionMsgItem" kind="board" {...SIZE}>
    <LegionMsgItem
      logsprite={at('icon', Sprite)}
      logLabel={at('result', Label)}
      richtext1={at('text', RichText)}
      richtext2={at('time', Label)}
      newsp={at('new')}
      newtoggle={at('choice', Toggle)}
      sprite={at('selected')}
    />
    <Button click={[call(LegionMsgItem, 'onClick')]} zoom={1} />
    <Picture name="selected" image="ui/board_selected" {...SIZE} />
    <Picture name="icon" x={-140} width={52} height={52} />
    <Text name="text" rich look="light" size={17} x={26} y={14} width={260} height={42} align="left" />
    <Text
      name="time"
      look="light"
      size={15}
      x={-24}
      y={-25}
      width={160}
      height={22}
      align="left"
      color="#6bbcda"
    />
    <Text name="result" look="light" size={15} x={106} y={-25} width={120} height={22} align="right" />
    <RedDot name="new" x={-166} y={32} width={22} height={22} />
    <CheckBox name="choice" x={146} y={8} change={call(LegionMsgItem, 'onClickBack')} />
  </Box>
);
