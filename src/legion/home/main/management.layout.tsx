import { Arrange, at, call, Label, Sprite } from '#engine';
import { Panel, Picture, PictureButton, Popup, RedDot, Text } from '../../../ui/look';
import { btManagerBtn as Deed } from './btManagerBtn';
import { btManagerLayer as Management } from './btManagerLayer';

const DEED = { width: 136, height: 124 };

/** The node "btManagerLayer". */
export function ManagementBox() {
  return (
    <Popup name="btManagerLayer">
      <Management boxNode={at('box')} btnList={at('box/deeds')} prefabItem={at('deed')} />
      <Panel
        name="box"
        width={700}
        height={400}
        title="associationScene.btgl"
        close={call(Management, 'onClose')}
      >
        <node name="deeds" width={4 * DEED.width + 3 * 12} y={-8}>
          <Arrange as="grid" gapX={12} gapY={14} fits />
        </node>
      </Panel>
      <PictureButton name="deed" active={false} image="legion/entry" {...DEED} click={call(Deed, 'onClick')}>
        <Deed icon={at('icon', Sprite)} nameLabel={at('name', Label)} redNode={at('red')} />
        <Picture name="icon" y={18} width={72} height={72} />
        <Text name="name" look="picture" size={17} y={-40} width={DEED.width - 22} height={28} />
        <RedDot name="red" x={56} y={50} />
      </PictureButton>
    </Popup>
  );
}
