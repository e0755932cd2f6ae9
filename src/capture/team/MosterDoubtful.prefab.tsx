import { Arrange, at, Button, call, Label, prefab, ScrollView, type TextKey, Toggle } from '#engine';
import { ChoiceRow } from '../../ui/controls/ChoiceRow';
import { Box, Panel, Picture, PictureButton, Popup, Scroll, Text, TextButton } from '../../ui/look';
import { MosterDoubtful } from './MosterDoubtful';
import { szTableViewCell as TeamRow } from './szTableViewCell';

const PLACES = [0, 1, 2, 3, 4];
const TABS: TextKey[] = ['PetScene.qbu', 'PetScene.wuli', 'PetScene.mofa', ['飞行', '飛行', 'Flying']];
const WIDTH = 680;

export default (
  <Popup name="MosterDoubtful">
    <MosterDoubtful
      boxNode={at('box')}
      scrollView={at('box/list/scrollView', ScrollView)}
      petTableViewCell={at('row')}
      fightLabel={at('box/power/value', Label)}
      boxLayout={at('box/team')}
      MEitem={prefab('prefabs/MCItem')}
      toggleGroup={TABS.map((_, index) => at(`box/tabs/${index}`, Toggle))}
    />
    <Panel
      name="box"
      width={800}
      height={600}
      title={['选择队伍', '選擇隊伍', 'Your team']}
      close={call(MosterDoubtful, 'onBack')}
    >
      <Team y={196} />
      <ChoiceRow
        name="tabs"
        y={112}
        size={[150, 46]}
        captions={TABS}
        choose={(tab) => call(MosterDoubtful, 'onClickTab', tab)}
      />
      <Box name="list" kind="box_dark" y={-42} width={WIDTH + 20} height={244}>
        <Scroll width={WIDTH} height={228} />
      </Box>
      <node name="power" x={-190} y={-210}>
        <Picture image="ui/battle" x={-60} width={40} height={40} />
        <Text name="value" look="heading" x={30} width={130} height={36} align="left" />
      </node>
      <PictureButton
        name="help"
        image="ui/button_round"
        x={300}
        y={-210}
        click={call(MosterDoubtful, 'open_info_box')}
      >
        <Text look="button" text="?" y={2} width={40} height={40} />
      </PictureButton>
      <TextButton
        name="fight"
        tone="orange"
        x={60}
        y={-212}
        textKey={['开战', '開戰', 'Fight']}
        click={call(MosterDoubtful, 'gotoFighting')}
      />
    </Panel>
    <node name="row" active={false} width={WIDTH} height={92}>
      <TeamRow prefabItem={prefab('prefabs/MCItem')} />
      <Arrange gapX={11} padding={10} />
    </node>
  </Popup>
);

/** The places of the team. */
function Team({ y }: { y: number }) {
  return (
    <node name="team" y={y}>
      <Arrange as="row" gapX={16} fits />
      {PLACES.map((place) => (
        <Box name={`place${place}`} kind="box_dark" width={100} height={100}>
          <Button click={[call(MosterDoubtful, 'onClickPlace', String(place))]} />
          <Picture name="suo" image="ui/lock" width={44} height={44} />
          <Picture name="jia" image="ui/plus" width={44} height={44} />
        </Box>
      ))}
    </node>
  );
}
