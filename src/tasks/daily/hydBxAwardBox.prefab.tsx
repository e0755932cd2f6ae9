import { Arrange, at, call, Label, prefab, RichText } from '#engine';
import { Box, Panel, Popup, Text, Title } from '../../ui/look';
import { hydBxAwardBox as ChestBox } from './hydBxAwardBox';

export default (
  <Popup name="hydBxAwardBox">
    <ChestBox
      contentNode={at('box')}
      itemList={at('box/goods/list')}
      itemFac={prefab('prefabs/CharacterFactoryItem')}
      titleLabel={at('box/title/text', Label)}
      desText={at('box/about', RichText)}
    />
    <Panel name="box" width={560} height={330} close={call(ChestBox, 'onClickClose')}>
      <Title y={151} />
      <Box name="goods" kind="box_dark" y={26} width={470} height={130}>
        <node name="list" height={110}>
          <Arrange gapX={16} fits />
        </node>
      </Box>
      <Box kind="board" y={-82} width={470} height={56} />
      <Text name="about" rich look="light" y={-82} width={440} height={44} />
    </Panel>
  </Popup>
);
