/*
 * Draws the menu of deeds: a board with three buttons inside a node that spans the screen and so
 * receives the touches beside them.
 */
import { Align, Arrange, at, Button, call, Sprite } from '#engine';
import { Box, Text } from '../../../ui/look';
import { jtcySelectBox as Menu } from './jtcySelectBox';

/**
 * Each number is a node's name, its path and the index that `set_click_func` gets. Three suffice
 * for the longest list in `RIGHTS`.
 */
const CHOICES = [0, 1, 2];

export default (
  <node name="jtcySelectBox" active={false} width={960} height={640}>
    <Align left={0} right={0} top={0} bottom={0} />
    <Menu board={at('board')} allLayout={CHOICES.map((choice) => at(`board/${choice}`))} />
    <Box name="board" kind="board" width={180} height={160}>
      <Arrange as="column" gapY={2} padding={6} />
      {CHOICES.map((choice) => (
        <node name={String(choice)} width={168} height={48}>
          <Sprite image="ui/button_blue" />
          <Button click={[call(Menu, 'set_click_func', String(choice))]} />
          <Text name="Label" look="button" size={19} y={3} width={146} height={26} />
        </node>
      ))}
    </Box>
  </node>
);
