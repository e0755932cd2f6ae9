import { at, Button, call, Label, RichText } from '#engine';
import { Box, Picture } from '../../../ui/look';
import { PersonCard } from '../PersonCard';
import { Fact, PersonCard as PersonCardLayout, Seen } from '../PersonCard.layout';
import { dateTargetItem as DateTargetItem } from './dateTargetItem';

const SIZE = { width: 462, height: 102 };

export default (
  <Box name="dateTargetItem" kind="row" {...SIZE}>
    <DateTargetItem
      person={at('person', PersonCard)}
      dateTimesLabel={at('dates/value', Label)}
      opinion={at('close/value', Label)}
      offlineTimeLabel={at('seen/text', RichText)}
      selFrame={at('selFrame')}
    />
    <Button click={[call(DateTargetItem, 'onClickItem')]} zoom={1} />
    <Picture name="selFrame" image="ui/row_selected" {...SIZE} />
    <PersonCardLayout x={-176} nameWidth={222} />
    <Seen x={162} y={26} />
    <Fact name="close" x={-124} y={-14} textKey={['亲密', '親密', 'Bond']} />
    <Fact name="dates" x={40} y={-14} textKey={['约会', '約會', 'Dates']} />
  </Box>
);
