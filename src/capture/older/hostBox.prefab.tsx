import { at, Button, call, Label, ProgressBar } from '#engine';
import { Bar, Popup, Text, TextButton } from '../../ui/look';
import { hostBox as HostBox } from './hostBox';
import { RivalPanel, rivalParts } from './rival.layout';

const fight = call(HostBox, 'thirdButtonClick');

export default (
  <Popup name="hostBox">
    <HostBox
      {...rivalParts()}
      boxNode={at('bg')}
      card={at('bg/card')}
      type1={at('bg/card/type1')}
      type2={at('bg/card/type2')}
      fuchouButton={at('bg/card/type1/revenge', Button)}
      rescueButton={at('bg/card/type2/button', Button)}
      gradeProgressBar={at('bg/card/gradeProgressBar', ProgressBar)}
      progressLabel={at('bg/card/gradeProgressBar/progressLabel', Label)}
    />
    <RivalPanel title="Home_tribal_scene.ts18" close={call(HostBox, 'close_button')}>
      <Bar name="gradeProgressBar" tone="orange" y={-94} width={340}>
        <Text name="progressLabel" look="picture" size={17} width={300} height={24} />
      </Bar>
      <node name="type1" y={-164}>
        <TextButton
          name="ransom"
          x={-110}
          textKey="Home_tribal_scene.ssheng"
          click={call(HostBox, 'firstButtonClick')}
        />
        <TextButton name="revenge" tone="orange" x={110} textKey="Home_tribal_scene.fchou" click={fight} />
      </node>
      <node name="type2" y={-164}>
        <TextButton name="button" tone="orange" textKey="AutoTrans.D4013009" click={fight} />
      </node>
    </RivalPanel>
  </Popup>
);
