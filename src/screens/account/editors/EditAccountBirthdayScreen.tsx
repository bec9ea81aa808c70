import {useState} from 'react';
import {EditorOnItsWay, WheelEditor} from '@/components/editor';
import {BirthdayWheel, birthdayText, defaultBirthday} from '@/components/wheel';
import {formatApiDateToLocal} from '@/core/utilities/apiDates';
import {useIsProfileLoaded} from '@/hooks/loaded';
import {useOnChange} from '@/hooks/useOnChange';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {profileOnTheWay} from '../edit/saveProfile';
import {profileEditorEvents, profileFields, UserProfileOptions} from '../profileOptions';

/** Works on calendar dates alone, so no time zone can move a birthday. */
const BirthdayEditor = () => {
  const {birthday} = profileOnTheWay.useOver(useStore(context.user.profile.store));
  const stored = formatApiDateToLocal(birthday);
  const [date, setDate] = useState(() => stored ?? defaultBirthday());
  useOnChange(stored, () => setDate(stored ?? date));
  return (
    <WheelEditor
      events={profileEditorEvents[UserProfileOptions.Birthday]}
      hasChanged={date !== stored}
      onSave={() => profileFields.birthday.save(birthdayText(date))}
    >
      <BirthdayWheel date={date} onChange={setDate} />
    </WheelEditor>
  );
};

export const EditAccountBirthdayScreen = () =>
  useIsProfileLoaded() ? <BirthdayEditor /> : <EditorOnItsWay />;
