import {useState} from 'react';
import {View} from 'react-native';
import {
  GenderIdentityPreferences,
  LookingForPreferences,
  RelationshipGoalsPreferences,
  RelationshipPreferencePreferences,
  SexualOrientationPreferences,
  UserTagType,
  WaitListTag,
} from '@/api';
import {Collapse} from '@/components/inputs/Collapse';
import {TextInputWithLabel} from '@/components/inputs/TextInputWithLabel';
import {BirthdayWheel} from '@/components/wheel/BirthdayWheel';
import {Dropdown} from '../form/Dropdown';
import {type FormProps, withPreferences} from './generatorForm';
import {styles} from './generatorStyles';
import {SwitchRow} from './SwitchRow';

const optionsOf = (enumeration: Record<string, string>) =>
  Object.entries(enumeration).map(([label, value]) => ({label, value}));

const PREFERENCES = [
  ['Gender Identity', 'gender-identity', GenderIdentityPreferences],
  ['Sexual Orientation', 'sexual-orientation', SexualOrientationPreferences],
  ['Relationship Goals', 'relationship-goals', RelationshipGoalsPreferences],
  ['Relationship Preference', 'relationship-preference', RelationshipPreferencePreferences],
  ['Looking For', 'looking-for', LookingForPreferences],
] as const;

const toggled = (list: string[], value: string) =>
  list.includes(value) ? list.filter(one => one !== value) : [...list, value];

/** The parts of the generator's form that are folded away at first. */
export const DraftSections = ({form, change}: FormProps) => {
  // While it is folded away a wheel cannot be turned to its date.
  const [hasRoom, setHasRoom] = useState(false);
  const choose = (kind: (typeof PREFERENCES)[number][1], value: string) => {
    const now = form.preferences[kind];
    change(withPreferences(form, {[kind]: Array.isArray(now) ? toggled(now, value) : value}));
  };
  return (
    <View>
      <Collapse label="Base Info">
        <View
          style={styles.fields}
          onLayout={event => setHasRoom(event.nativeEvent.layout.width > 0)}
        >
          <TextInputWithLabel
            label="Name"
            placeholder="Name"
            autoCorrect={false}
            value={form.name}
            onChangeText={name => change({name: name.trim()})}
          />
          <TextInputWithLabel
            label="Height (cm)"
            placeholder="Height"
            keyboardType="number-pad"
            value={String(form.height)}
            onChangeText={text => change({height: Number(text) || 0})}
          />
          {hasRoom && (
            <BirthdayWheel date={form.birthday} onChange={birthday => change({birthday})} />
          )}
        </View>
      </Collapse>
      <Collapse label="Preferences">
        <View style={styles.fields}>
          {PREFERENCES.map(([label, kind, enumeration]) => (
            <Dropdown
              key={kind}
              placeholder={label}
              infoLabel={label}
              items={optionsOf(enumeration)}
              value={form.preferences[kind]}
              onChoose={value => choose(kind, value)}
            />
          ))}
          <SwitchRow
            label="Do they have partner?"
            isOn={form.preferences.partner}
            onToggle={partner => change(withPreferences(form, {partner}))}
          />
        </View>
      </Collapse>
      <Collapse label="Tags (DANGER)">
        <View style={styles.fields}>
          <Dropdown
            placeholder="Tags"
            infoLabel="Tags "
            items={optionsOf(UserTagType)}
            value={form.tags}
            onChoose={tag => change({tags: toggled(form.tags, tag)})}
          />
          <Dropdown
            placeholder="Waitlist Tag"
            infoLabel="Waitlist Tag"
            items={optionsOf(WaitListTag)}
            value={form.waitListTag}
            onChoose={waitListTag => change({waitListTag})}
          />
        </View>
      </Collapse>
    </View>
  );
};
