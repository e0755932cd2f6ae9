import { at, Button, call, Label, Spine } from '#engine';
import { Picture, Popup, Text } from '../../ui/look';
import { bulidunlockNode as UnlockNode } from './bulidunlockNode';

export default (
  <Popup name="bulidunlockNode">
    <UnlockNode
      boxNode={at('box')}
      nameLabel={at('box/name', Label)}
      label={at('box/about', Label)}
      spine={at('box/building', Spine)}
      bgSp={at('box/rays')}
      tipsLabel={at('box/tips', Label)}
    />
    <Button click={[call(UnlockNode, 'onClose')]} zoom={1} />
    <node name="box" width={560} height={480}>
      <Picture name="rays" image="home/rays" y={50} />
      <node name="building" y={-60} scale={1.3}>
        <Spine />
      </node>
      <Text
        name="news"
        look="title"
        y={212}
        width={500}
        height={40}
        textKey={['新建筑', '新建築', 'A new building']}
      />
      <Picture image="ui/ribbon_win" y={-104} width={480} height={84} />
      <Text name="name" look="title" size={32} y={-96} width={380} height={44} />
      <Picture image="ui/board" y={-182} width={560} height={70} />
      <Text name="about" look="light" y={-182} width={520} height={56} />
      <Text name="tips" look="picture" size={18} y={-236} width={400} height={26} />
    </node>
  </Popup>
);
