import { Arrange, at, call, Label, prefab, RichText } from '#engine';
import { Box, colors, Panel, Popup, Text, TextButton } from '../../ui/look';
import { jjcpersonalInfoLayer as PersonalInfoLayer } from './jjcpersonalInfoLayer';

/** The box of a rival. */
export function RivalBox() {
  return (
    <Popup name="personalInfoNode">
      <PersonalInfoLayer
        boxNode={at('box')}
        Item={prefab('prefabs/newMonsItem')}
        HeadItem={prefab('prefabs/CharacterFactoryItem')}
        HeadNode={at('box/player/head')}
        NameLabel={at('box/player/name', RichText)}
        CENum={at('box/player/power/value', Label)}
        PetNode={at('box/team')}
      />
      <Panel
        name="box"
        width={620}
        height={440}
        title="prefab.lzxx"
        close={call(PersonalInfoLayer, 'onClose')}
      >
        <Box name="player" y={96} width={520} height={130}>
          <node name="head" x={-190} />
          <Text name="name" rich look="heading" align="left" anchorX={0} x={-116} y={26} />
          <node name="power" x={44} y={-26} width={320} height={32}>
            <Arrange gapX={8} />
            <Text look="note" height={32} textKey="prefab.zdli" />
            <Text name="value" bold size={24} color={colors.bad} height={32} />
          </node>
        </Box>
        <node name="team" y={-32} height={90}>
          <Arrange gapX={8} fits scaled />
        </node>
        <TextButton
          name="befriend"
          y={-138}
          width={220}
          textKey="prefab.tjhy"
          click={call(PersonalInfoLayer, 'onClickAddFriend')}
        />
      </Panel>
    </Popup>
  );
}
