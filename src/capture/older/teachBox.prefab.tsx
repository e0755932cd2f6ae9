import { Arrange, at, Clips, call, Label, prefab } from '#engine';
import { popupClips } from '../../ui/boxes/popup-clips';
import { Panel, Popup, Scroll, Title } from '../../ui/look';
import { teachBox as TeachBox } from './teachBox';

export default (
  <Popup name="teachBox">
    <TeachBox
      bg={at('bg', Clips)}
      scrollViewContent={at('bg/scrollView/view/content')}
      teachContent={prefab('prefabs/teachContent')}
      titleLabel={at('bg/title/text', Label)}
    />
    <Panel name="bg" width={560} height={520} close={call(TeachBox, 'close_click_button')}>
      <Clips clips={popupClips} />
      <Title y={246} />
      <Scroll width={470} height={420} y={-4}>
        <Arrange as="column" gapY={8} padding={4} fits />
      </Scroll>
    </Panel>
  </Popup>
);
