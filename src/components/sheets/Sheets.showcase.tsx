import {LinkButton} from '@/components/texts';
import {VerifiedIcon} from '@/components/VerifiedIcon';
import {bottomActionSheetHandler} from '@/core/state';
import {Sample, Samples} from '@/developer/showcase/Samples';

const explain = (description: string) => () =>
  bottomActionSheetHandler.setHandlerState({title: 'Polyamory', description});

export default () => (
  <Samples>
    <LinkButton title="Short explanation" onPress={explain('Loving more than one person.')} />
    <LinkButton
      title="Long explanation"
      onPress={explain(
        'Loving more than one person, openly and with everybody’s consent. '.repeat(6),
      )}
    />
    <Sample name="Somebody’s badge">
      <VerifiedIcon place="feed" style={{alignSelf: 'flex-start'}} />
    </Sample>
    <Sample name="My own badge">
      <VerifiedIcon isMyProfile size="large" place="account" style={{alignSelf: 'flex-start'}} />
    </Sample>
  </Samples>
);
