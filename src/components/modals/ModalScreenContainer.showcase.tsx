/*
 * Shows the black variant of the modal; its texts are made white by hand, because `isBlack`
 * recolours no more than the panel and the cross.
 */
import {Button} from '@/components/buttons';
import {LabelText, TitleText} from '@/components/texts';
import {buttonWidth, ModalScreenContainer, modalScreenNavigationOptions} from '.';

export default () => (
  <ModalScreenContainer isBlack>
    <TitleText size="small" text="A black modal" style={{color: 'white'}} />
    <LabelText text="With a white cross" style={{color: 'white'}} />
    <Button type="stroke" title="Continue" style={{width: buttonWidth, marginTop: 24}} />
  </ModalScreenContainer>
);
export const options = modalScreenNavigationOptions;
