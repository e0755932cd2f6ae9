import { at, Label } from '#engine';
import { Text } from '../../ui/look';
import { subHpLabel2 as HpLabel } from './subHpLabel2';

export default (
  <node name="subHpLabel2" order={1}>
    <HpLabel
      label={at('number', Label)}
      fontlist={[
        { size: 30, color: '#ffffff' },
        { size: 38, color: '#ffd23c' },
        { size: 36, color: '#ffb347' },
        { size: 30, color: '#a8f06a' },
        { size: 26, color: '#d8ecff' },
        { size: 46, color: '#ff8a2a' },
      ]}
    />
    <Text name="number" look="picture" anchorY={0} y={4} />
  </node>
);
