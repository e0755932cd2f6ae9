import { at, Label } from '#engine';
import { Text } from '../../ui/look';
import { subHpLabel2 as HpLabel } from './subHpLabel2';

export default (
  <node name="subHpLabel2">
    <HpLabel
      label={at('number', Label)}
      fontlist={[
        { size: 26, color: '#ffffff', outlineColor: '#7d1a10' },
        { size: 34, color: '#ffd23c', outlineColor: '#8a2a08' },
        { size: 30, color: '#ffb0f0', outlineColor: '#5a1a78' },
        { size: 28, color: '#a8f06a', outlineColor: '#1f4d10' },
        { size: 26, color: '#d8ecff', outlineColor: '#2c4a78' },
        { size: 40, color: '#ff8a3c', outlineColor: '#5a0f3c' },
      ]}
    />
    <Text name="number" look="picture" y={20} />
  </node>
);
