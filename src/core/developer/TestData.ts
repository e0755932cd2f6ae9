import { Component } from '#engine';
import { Network2 } from '../../login/Network2';
import { settings } from '../../settings';
import { CommonData } from '../CommonData';
import { KovData } from '../KovData';
import { ScutPre } from '../net/ScutPre';

/** Tries out a login, the error reports and a result box. */
export class TestData extends Component {
  override onLoad(): void {
    CommonData.initLanguageFunc(0);
  }

  doSomething(): void {
    const account = settings.developer?.account;
    if (account) ScutPre.send({ ActionId: 1004, ...account });
  }

  onClick(): void {
    Network2.sendErrorReport(() => {}, 0, 'a test of the error reports');
  }

  onCreatorError(): void {
    Network2.errorcallback('test.js', 1, 'a test of the error hook');
  }

  onBtnClick(): void {
    KovData.panelLoadFunc(this, 'prefabs/newWinBox', 'onClickTest');
  }
}
