/*
 * Lays out a row of the friend list and wires its nodes into the row's component. The whole row is
 * a button that selects the friend. The check box and the talk button share one place at the
 * right, which works because the component shows the box only while friends are being deleted and
 * the button only otherwise.
 */
import { at, Button, call, Label, RichText, Toggle } from '#engine';
import { Box, CheckBox, Picture, PictureButton, Text } from '../../../ui/look';
import { PersonCard } from '../PersonCard';
import { Fact, PersonCard as PersonCardLayout, Seen } from '../PersonCard.layout';
import { newfriendItem as NewfriendItem } from './newfriendItem';

/**
 * Shared by the row and its selection picture, so that the highlight covers the row exactly.
 */
const SIZE = { width: 462, height: 102 };

/**
 * Paths such as `power/value` lead into what `Fact` builds under the given name.
 */
export default (
  <Box name="newfriendItem" kind="row" {...SIZE}>
    <NewfriendItem
      person={at('person', PersonCard)}
      labellv={at('lv', Label)}
      labelCE={at('power/value', Label)}
      labelHG={at('close/value', Label)}
      labelOl={at('seen/text', RichText)}
      sprite={at('sprite')}
      newtoggle={at('newtoggle', Toggle)}
      siliaoNode={at('siliao')}
    />
    <Button click={[call(NewfriendItem, 'onClick')]} zoom={1} />
    <Picture name="sprite" image="ui/row_selected" {...SIZE} />
    <PersonCardLayout x={-176} nameWidth={196} />
    <Text name="lv" look="note" size={17} x={108} y={26} width={70} height={24} />
    <Fact name="power" x={-124} textKey={['战力', '戰力', 'Power']} />
    <Fact name="close" x={20} textKey={['亲密', '親密', 'Bond']} />
    <Seen x={-72} y={-30} />
    <CheckBox name="newtoggle" x={192} change={call(NewfriendItem, 'onClickBack')} />
    <PictureButton
      name="siliao"
      image="ui/talk"
      x={192}
      width={54}
      height={54}
      click={call(NewfriendItem, 'onClickSiliao')}
    />
  </Box>
);
