/*
 * Lays out the popup of date kinds: an empty scrolling column that `useTableContBox` fills with
 * `teachContent` cells. The column is found by its node path, and the title given here stands
 * until `set_title_content` writes over it.
 */
import { Arrange, at, call, Label, prefab } from '#engine';
import { Panel, Popup, Scroll } from '../../../ui/look';
import { useTableContBox as UseTableContBox } from './useTableContBox';

export default (
  <Popup name="useTableContBox">
    <UseTableContBox
      boxNode={at('bg')}
      scrollViewContent={at('bg/scrollView/view/content')}
      teachContent={prefab('prefabs/teachContent')}
      titleLabel={at('bg/title/text', Label)}
    />
    <Panel
      name="bg"
      width={560}
      height={520}
      title="AutoTrans.3dd4c68"
      close={call(UseTableContBox, 'close_click_button')}
    >
      <Scroll width={470} height={420} y={-4}>
        <Arrange as="column" gapY={8} padding={4} fits />
      </Scroll>
    </Panel>
  </Popup>
);
