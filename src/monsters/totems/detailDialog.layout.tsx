import { Arrange, at, type NodeAttributes, RichText, Sprite } from '#engine';
import { Text } from '../../ui/look';
import { detailDialog as DetailDialog } from './detailDialog';

/** Holds the text about a set bonus, which stands in "box". Screens show it and move it to the icon. */
export function BonusDialog({ children: _, ...place }: NodeAttributes & { children?: never }) {
  const width = 280;
  return (
    <node name="detailDialog" active={false} {...place}>
      <node name="box" width={width}>
        <Sprite image="ui/board" />
        <Arrange as="column" padding={16} fits />
        <DetailDialog label={at('text', RichText)} />
        <Text name="text" look="light" rich size={19} align="left" width={width - 32} />
      </node>
    </node>
  );
}
