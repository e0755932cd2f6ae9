/*
 * Lays out the card of a player: head, name and power in a box, with two buttons below. The
 * component gets its nodes by their paths from the root, so a renamed node needs its path changed
 * too.
 */
import { Arrange, at, call, Label, prefab } from '#engine';
import { Box, colors, Panel, Popup, Text, TextButton } from '../look';
import { LookUser } from './LookUser';

/**
 * The node `head` is empty here, because `initData` adds the cell made by the factory in
 * `headItem`. The power value has no place of its own: the row arranges it after the caption.
 */
export default (
  <Popup name="LookUser">
    <LookUser
      boxNode={at('box')}
      head={at('box/player/head')}
      headItem={prefab('prefabs/CharacterFactoryItem')}
      NickName={at('box/player/name', Label)}
      CE={at('box/player/power/value', Label)}
    />
    <Panel name="box" width={580} height={350} title="prefab.lzxx" close={call(LookUser, 'onClose')}>
      <Box name="player" y={44} width={480} height={130}>
        <node name="head" x={-170} />
        <Text name="name" look="heading" align="left" x={52} y={26} width={320} height={40} />
        <node name="power" x={52} y={-26} width={320} height={32}>
          <Arrange gapX={8} />
          <Text look="note" height={32} textKey="prefab.zdli" />
          <Text name="value" bold size={24} color={colors.bad} height={32} />
        </node>
      </Box>
      <TextButton
        tone="blue"
        x={-120}
        y={-80}
        width={210}
        textKey="ChatRoom.ts8"
        click={call(LookUser, 'onClickSiLiao')}
      />
      <TextButton
        x={120}
        y={-80}
        width={210}
        textKey="prefab.tjhy"
        click={call(LookUser, 'onClickAddFriend')}
      />
    </Panel>
  </Popup>
);
