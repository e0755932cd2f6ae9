import { Arrange, at, Label, type NodeAttributes, Sprite } from '#engine';
import { Text } from './look';
import { playerInfoBox as PlayerInfoBox } from './playerInfoBox';

/** A small board with a text, the component `playerInfoBox`. It is as high as its text. */
export function InfoBox({ width = 260, ...place }: NodeAttributes) {
  return (
    <node name="playerInfoBox" active={false} width={width} height={60} anchorY={1} {...place}>
      <Sprite image="ui/board" />
      <Arrange as="column" padding={14} fits />
      <PlayerInfoBox label={at('label', Label)} />
      <Text name="label" look="light" size={18} width={width - 32} />
    </node>
  );
}
