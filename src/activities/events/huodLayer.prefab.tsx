import { at, Button, call, HitArea, Label, type NodeAttributes, Sprite, type TextKey } from '#engine';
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
      title={['限时活动', '限時活動', 'Events']}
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

function Place({ name, title, ...place }: NodeAttributes & { name: (typeof names)[number]; title: TextKey }) {
  return (
    <node name={name} width={260} height={260} {...place}>
      <Sprite image={`events/isle_${name}`} />
      <HitArea points={areas[name]} />
      <Area />
      <Button zoom={1} click={[call(Area, 'onClick')]} />
      <Text look="button" size={22} y={-76} width={210} height={36} text="" textKey={title} />
    </node>
  );
}
