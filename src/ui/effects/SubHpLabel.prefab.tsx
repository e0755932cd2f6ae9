import { at, Clips, clip, Label } from '#engine';
import { Text } from '../look';
import { SubHpLabel as HpLabel } from './SubHpLabel';

const float = clip('float', {
  0: { y: 0, scale: 0.4, opacity: 255 },
  0.12: { scale: 1.25, ease: 'backOut' },
  0.25: { scale: 1 },
  0.55: { opacity: 255 },
  0.9: { y: 70, opacity: 0, ease: 'sineOut' },
});

export default (
  <node name="SubHpLabel">
    <HpLabel
      label={at('number', Label)}
      ani={at('number', Clips)}
      fontlist={[
        { color: '#ffffff', outlineColor: '#7d1a10' },
        { color: '#a8f06a', outlineColor: '#1f4d10' },
        { color: '#ffd23c', outlineColor: '#8a2a08' },
        { color: '#ffb0f0', outlineColor: '#5a1a78' },
      ]}
    />
    <Text name="number" look="picture">
      <Clips clips={[float]} />
    </Text>
  </node>
);
