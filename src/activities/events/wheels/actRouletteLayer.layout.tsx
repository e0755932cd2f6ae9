import { at, Button, call, Label, type NodeAttributes, prefab, Sprite } from '#engine';
import { WhyNot } from '../../../ui/controls/WhyNot';
import { Picture, Text } from '../../../ui/look';
import { activityType2 } from '../activityType2';
import { SpentStamina } from '../SpentStamina.layout';
import { actRouletteLayer as Wheels } from './actRouletteLayer';
import { RouletteLayer as Wheel } from './RouletteLayer';

const SIZE = 408;
/** From the middle of a wheel to that of a prize. */
const RADIUS = 150;
const places = Array.from({ length: 12 }, (_, index) => String(index + 1));

/** The page of the wheels. */
export function WheelsPage(place: NodeAttributes) {
  return (
    <node active={false} {...place}>
      <Wheels
        sceneLayer={at('/', activityType2)}
        node_1={at('wheel1', Wheel)}
        node_2={at('wheel2', Wheel)}
        xiaoHaoLabel={at('spent/number', Label)}
        activeTime={at('time', Label)}
      />
      <Text name="time" look="note" x={-215} y={208} width={420} height={28} />
      <SpentStamina name="spent" x={215} y={208} />
      <PrizeWheel name="wheel1" image="events/wheel_green" x={-207} y={-22} />
      <PrizeWheel name="wheel2" image="events/wheel_orange" x={207} y={-22} />
    </node>
  );
}

function PrizeWheel({ image, ...place }: NodeAttributes & { image: string }) {
  return (
    <node width={SIZE} height={SIZE} {...place}>
      <Wheel
        item={places.map((number) => at(`places/${number}`))}
        bg_deng1={at('lamps1')}
        bg_deng2={at('lamps2')}
        needSp={at('spin/price/number', Label)}
        haveNum={at('spin/left/number', Label)}
        button={at('spin', Button)}
        itemP={prefab('prefabs/CharacterFactoryItem')}
      />
      <Picture image={image} width={SIZE} height={SIZE} />
      <Picture name="lamps1" image="events/lamps_1" width={SIZE} height={SIZE} />
      <Picture name="lamps2" image="events/lamps_2" width={SIZE} height={SIZE} />
      <node name="places">
        {places.map((number, index) => (
          <PrizePlace name={number} {...onRing(index)} />
        ))}
      </node>
      <node name="spin" width={172} height={172}>
        <Sprite image="events/hub" />
        <Button click={[call(Wheel, 'onClickBtn')]} greys />
        <WhyNot
          reason={[
            '抽奖次数不足，多消耗体力可以获得',
            '抽獎次數不足，多消耗體力可以獲得',
            'No spins left. Use more stamina to earn some',
          ]}
        />
        <Text look="title" y={26} width={130} height={46} textKey={['抽奖', '抽獎', 'Spin']} />
        <node name="left" x={-12} y={-10}>
          <Text
            look="picture"
            size={17}
            x={-14}
            width={80}
            height={24}
            align="right"
            textKey={['剩余', '剩餘', 'Left:']}
          />
          <Text
            name="number"
            look="picture"
            size={20}
            color="#ffd75e"
            x={54}
            width={48}
            height={26}
            align="left"
          />
        </node>
        <node name="price" y={-40}>
          <Picture image="goods/ui_10002" x={-22} width={28} height={28} />
          <Text name="number" look="picture" size={18} x={24} width={56} height={24} align="left" />
        </node>
      </node>
    </node>
  );
}

function PrizePlace(place: NodeAttributes) {
  return (
    <node width={66} height={66} {...place}>
      <node name="prize" scale={0.72} />
      <Picture name="xuanz" image="events/prize_light" width={80} height={80} />
    </node>
  );
}

/** Clockwise, the first one on top. */
function onRing(index: number): { x: number; y: number } {
  const angle = (index * 2 * Math.PI) / places.length;
  return { x: RADIUS * Math.sin(angle), y: RADIUS * Math.cos(angle) };
}
