/*
 * Builds the popup in which a team is chosen from parts shared with other layouts, and ties its
 * buttons to the component. `teamParts` finds nodes by their paths, so the names `box` and `row`
 * matter, and the row template has to stand beside the box, not inside it.
 */
import { call } from '#engine';
import { Panel, PictureButton, Popup, Text } from '../../ui/look';
import { MosterDoubtful } from './MosterDoubtful';
import { FightButton, MonsterRow, Monsters, Power, Tabs, Team, teamParts } from './team.layout';

export default (
  <Popup name="MosterDoubtful">
    <MosterDoubtful {...teamParts} />
    <Panel
      name="box"
      width={800}
      height={600}
      title={['选择队伍', '選擇隊伍', 'Your team']}
      close={call(MosterDoubtful, 'onBack')}
    >
      <Team y={196} />
      <Tabs y={112} />
      <Monsters y={-42} />
      <Power x={-190} y={-210} />
      <PictureButton
        name="help"
        image="ui/button_round"
        x={300}
        y={-210}
        click={call(MosterDoubtful, 'open_info_box')}
      >
        <Text look="button" text="?" y={2} width={40} height={40} />
      </PictureButton>
      <FightButton x={60} y={-212} />
    </Panel>
    <MonsterRow />
  </Popup>
);
