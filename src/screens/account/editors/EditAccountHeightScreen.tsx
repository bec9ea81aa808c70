import {useState} from 'react';
import {EditorOnItsWay, WheelEditor} from '@/components/editor';
import {HeightWheels} from '@/components/wheel';
import {DefaultHeight, preferredUnit, storePreferredUnit} from '@/core/utilities/heights';
import {useIsProfileLoaded} from '@/hooks/loaded';
import {useOnChange} from '@/hooks/useOnChange';
import {useStore} from '@/hooks/useStore';
import {context} from '@/stores/context';
import {profileOnTheWay} from '../edit/saveProfile';
import {profileEditorEvents, profileFields, UserProfileOptions} from '../profileOptions';

const HeightEditor = () => {
  const profile = profileOnTheWay.useOver(useStore(context.user.profile.store));
  const stored = profile.height || DefaultHeight;
  const [height, setHeight] = useState(stored);
  const [unit, setUnit] = useState(preferredUnit);
  useOnChange(stored, () => setHeight(stored));

  const save = () => {
    if (height !== stored) {
      profileFields.height.save(height);
    }
    if (unit !== preferredUnit()) {
      storePreferredUnit(unit);
    }
  };
  return (
    <WheelEditor
      events={profileEditorEvents[UserProfileOptions.Height]}
      hasChanged={height !== stored}
      onSave={save}
    >
      <HeightWheels height={height} unit={unit} onHeightChange={setHeight} onUnitChange={setUnit} />
    </WheelEditor>
  );
};

export const EditAccountHeightScreen = () =>
  useIsProfileLoaded() ? <HeightEditor /> : <EditorOnItsWay />;
