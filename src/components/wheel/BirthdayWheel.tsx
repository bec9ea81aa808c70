import {type ComponentProps, useState} from 'react';
import {dateMinusYears} from '@/core/utilities/apiDates';
import {DateWheel} from './DateWheel';

const yearsAgo = (years: number) => dateMinusYears(years).toISOString().slice(0, 10);

/** Where the wheel stands for somebody who has named no birthday. */
export const defaultBirthday = () => yearsAgo(19);

/** How a chosen date travels to the server. */
export const birthdayText = (date: string) => `${date}T00:00:00.000Z`;

type BirthdayWheelProps = Omit<ComponentProps<typeof DateWheel>, 'earliest' | 'latest'>;

/** Offers the birthdays of those between 18 and 100. */
export const BirthdayWheel = (props: BirthdayWheelProps) => {
  // Today's limits, also when the application was started yesterday.
  const [limits] = useState(() => ({earliest: yearsAgo(100), latest: yearsAgo(18)}));
  return <DateWheel {...props} {...limits} />;
};
