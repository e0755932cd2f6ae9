import { at, Button, call, Label, Sprite } from '#engine';
import { Picture, Text } from '../../ui/look';
import { towerDuplicatesBox as TowerDuplicatesBox } from './towerDuplicatesBox';
import { towerTableViewCell as TowerTableViewCell } from './towerTableViewCell';

const size = 78;

/** What the floors of the towers are copies of. Their pictures are a little higher, so that no sky shows between them. */
export function Storey({ box }: { box: string }) {
  return (
    <node name="storey" active={false} width={440} height={140}>
      <TowerTableViewCell
        towerName={at('name', Label)}
        icon={at('icon', Sprite)}
        bones={at('bones')}
        team={at('team')}
        sp={at('wall', Sprite)}
        towerDuplicatesBox={at(box, TowerDuplicatesBox)}
        spFrame={[0, 1, 2, 3, 4, 5].map((number) => `tower/storey_${number}`)}
        gates={['tower/gate_locked', 'tower/gate_open']}
      />
      <Button zoom={1} click={[call(TowerTableViewCell, 'click_btn')]} />
      <Picture name="wall" />
      <Picture name="icon" y={-23} width={size} height={size} />
      <node name="bones" y={-23}>
        <Picture image="ui/glow" width={190} height={190} />
        <Picture image="tower/gate_next" width={size} height={size} />
      </node>
      <node name="team" x={112} y={-20}>
        <Picture image="ui/button_round" width={58} height={58} />
        <Picture image="tower/hourglass" y={2} width={38} height={38} />
      </node>
      <Text name="name" look="button" size={20} width={120} height={26} />
    </node>
  );
}
