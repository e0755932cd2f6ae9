import { Button, type Call, type Children, type NodeAttributes, Sprite, type TextKey } from '#engine';
import { WhyNot } from '../../ui/controls/WhyNot';
import { Picture, Text } from '../../ui/look';
import { Price } from './price.layout';

interface Place extends NodeAttributes {
  click: Call;
  /** What a tap is told while it rests. */
  whyNot?: TextKey;
}

/** Has the next level at once. `showPrice` tells what that costs. */
export function AtOnceButton(place: Place) {
  return (
    <BuildButton tone="orange" {...place}>
      <node name="paid">
        <Caption textKey="AutoTrans.3dcb0f8" y={18} />
        <Price name="price" y={-14} />
      </node>
      <node name="free" active={false}>
        <Caption textKey="AutoTrans.3e4cce0" y={2} />
      </node>
    </BuildButton>
  );
}

/** Begins with the next level. How long that takes stands in "time". */
export function BeginButton({ textKey, ...place }: Place & { textKey: TextKey }) {
  return (
    <BuildButton tone="green" {...place}>
      <Caption textKey={textKey} y={18} />
      <Picture image="ui/clock" x={-70} y={-14} width={28} height={28} />
      <Text name="time" look="picture" size={22} x={14} y={-14} width={140} height={32} />
    </BuildButton>
  );
}

function BuildButton({
  tone,
  click,
  whyNot,
  children,
  ...place
}: Place & { tone: 'orange' | 'green'; children: Children }) {
  return (
    <node width={220} height={84} {...place}>
      <Sprite image={`ui/button_${tone}`} />
      <Button click={[click]} greys />
      {whyNot && <WhyNot reason={whyNot} />}
      {children}
    </node>
  );
}

function Caption({ textKey, y }: { textKey: TextKey; y: number }) {
  return <Text look="button" size={24} y={y} width={190} height={32} textKey={textKey} />;
}
