/*
 * Shows the options of one profile field as a list of checkboxes and saves the choice. The
 * exported screen first waits until the field's data is loaded; the inner component then takes
 * options, selection and saving from `useSelectParams`. Taps change a local choice, and the save
 * button hands it on through `saveAndClose`. The relationship status has extras: a link to the
 * partners and a clean-up after a tap.
 */
import {UserPreferences} from '@/api/enumerations';
import {CheckboxView} from '@/components/answers';
import {ItemHeight} from '@/components/answers/CheckboxItem';
import {EditorOnItsWay, EditorScreen, SaveButton, useEditor} from '@/components/editor';
import {createStyles, scaleSizeByHeight} from '@/core/theme';
import {useAreInterestsLoaded, useArePreferencesLoaded} from '@/hooks/loaded';
import {useScrollHandler} from '@/hooks/useScrollHandler';
import {useSelector} from '@/hooks/useSelector';
import type {ScreenProps} from '@/navigation/types';
import {DeletePartnerActionSheet} from '@/screens/partners/DeletePartnerActionSheet';
import {context} from '@/stores/context';
import {profileEditorEvents, UserProfileOptions} from '../profileOptions';
import {SINGLE} from './choices';
import {PartnersLink} from './PartnersLink';
import {usePartnerCleanUp} from './usePartnerCleanUp';
import {useSelectParams} from './useSelectParams';

/** Edits a field whose values are the answers of a question. */
const EditAccountSelect = ({route}: ScreenProps<'EditAccountSelect'>) => {
  const type = route.params?.type ?? '';
  const field = useSelectParams(type);
  const gender = useSelector(context.user.profile.selectors, 'gender');
  const {goBack, saveAndClose} = useEditor(profileEditorEvents[type]);
  const {sheet, onPress: cleanUpAfter} = usePartnerCleanUp();
  const scroll = useScrollHandler();

  const isStatus = type === UserPreferences.Partner;
  // The clean-up is started by the tap itself, not by the save button. It gets the tapped id,
  // because the new selection is not rendered yet at this point.
  const toggle = (id: string) => {
    field.handleToggle(id);
    if (isStatus) {
      cleanUpAfter(id);
    }
  };
  return (
    <EditorScreen isCard onBack={goBack}>
      <CheckboxView
        gender={gender}
        options={field.options}
        selected={field.selected}
        multiSelection={field.isMultiple}
        onToggle={toggle}
        onRemoveCustom={context.quiz.actions.removeCustomDesire}
        ListFooterComponent={
          isStatus ? <PartnersLink disabled={field.selected[0] === SINGLE} /> : undefined
        }
        style={[styles.list, scroll.listAnimatedStyle]}
        contentContainerStyle={styles.content}
        {...scroll.listProps}
      />
      <SaveButton
        disabled={!field.hasValueChanged}
        animatedContainerStyle={scroll.buttonContainerAnimatedStyle}
        onPress={() => saveAndClose(field.updateUser)}
      />
      {isStatus && <DeletePartnerActionSheet ref={sheet} />}
    </EditorScreen>
  );
};

/**
 * The editor must not mount early: a tap builds on the stored list and a save sends the whole
 * result. With ["a", "b"] stored but not loaded, tapping "c" would save just ["c"].
 */
export const EditAccountSelectScreen = (props: ScreenProps<'EditAccountSelect'>) => {
  const arePreferencesLoaded = useArePreferencesLoaded();
  const areInterestsLoaded = useAreInterestsLoaded();
  // Interests are loaded apart from the preferences, so each kind of field waits for its own data.
  const isInterests = props.route.params?.type === UserProfileOptions.Interests;
  const isLoaded = isInterests ? areInterestsLoaded : arePreferencesLoaded;
  return isLoaded ? <EditAccountSelect {...props} /> : <EditorOnItsWay isCard />;
};

const styles = createStyles({
  list: {flex: 1, borderTopColor: '$frenchLilacLight'},
  content: {paddingTop: 0, paddingBottom: scaleSizeByHeight(131) + ItemHeight},
});
