import {
  at,
  Button,
  Clips,
  call,
  clip,
  HitArea,
  Label,
  type NodeAttributes,
  Sprite,
  type TextKey,
} from '#engine';
import { Panel, Picture, Popup, Text } from '../../ui/look';
import { areas } from './areas';
import { hDongTouched as Area } from './hDongTouched';
import { huodLayer as EventMap } from './huodLayer';

const names = ['wheels', 'fateCards', 'stamina'] as const;

export default (
  <Popup name="huodLayer">
    <EventMap
      collider={names.map((name) => at(`box/${name}`, Area))}
      timeStr={at('box/time', Label)}
      boxNode={at('box')}
    />
    <Panel
      name="box"
      y={-16}
      width={900}
      height={540}
      title={['限时活动', '限時活動', 'Limited events']}
      close={call(EventMap, 'onClose')}
    >
      <Picture image="events/sea" y={-2} width={822} height={462} />
      <Place name="wheels" x={-256} y={42} title={['冒险的馈赠', '冒險的饋贈', 'Gifts of adventure']} />
      <Place name="fateCards" x={6} y={-34} title={['命运塔牌', '命運塔牌', 'Fate cards']} />
      <Place name="stamina" x={264} y={42} title={['全服体力大作战', '全服體力大作戰', 'All together']} />
      <Text name="time" look="picture" y={-206} width={760} height={32} />
    </Panel>
  </Popup>
);

function Place({
  name,
  title,
  x,
  y,
}: NodeAttributes & { name: (typeof names)[number]; title: TextKey; y: number }) {
  return (
    <node name={name} x={x} y={y} width={260} height={260}>
      <Sprite image={`events/isle_${name}`} />
      <HitArea points={areas[name]} />
      <Area />
      <Clips clips={[floating(y)]} playOnShow />
      <Button zoom={1} click={[call(Area, 'onClick')]} />
      <Text look="button" size={22} y={-76} width={210} height={36} textKey={title} />
    </node>
  );
}

/** The isles rise and sink with the waves. */
function floating(y: number) {
  const low = { y: y - 4, ease: 'sineInOut' as const };
  return clip('float', { 0: low, 1.6: { ...low, y: y + 4 }, 3.2: low }, { loop: true });
}
