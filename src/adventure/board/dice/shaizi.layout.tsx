/*
 * Holds the dice skeleton on a child node, hidden until `playByNum` activates it for a roll.
 */
import { at, Spine } from '#engine';
import { shaizi as Dice } from './shaizi';

export function TumblingDice() {
  return (
    <node name="shaizi" active={false}>
      <Dice shaiziSke={at('dice', Spine)} />
      <node name="dice">
        <Spine path="Spine/shaizi/shaizi" />
      </node>
    </node>
  );
}
