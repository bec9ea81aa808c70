/*
 * Gives the safe mode modals their common picture and passes the rest on to `NoticeModal`.
 */
import type {ReactNode} from 'react';
import {NoticeModal} from '@/components/modals/NoticeModal';
import {scaleSizeByHeight} from '@/core/theme';
import {images} from '@/resources/images';

type SafeModeCardProps = {
  title: string;
  /** One paragraph each. */
  texts: string[];
  buttonTitle: string;
  isBusy?: boolean;
  onPress: () => void;
  /** Stands below the button. */
  children?: ReactNode;
};

/**
 * `texts` is taken out because the modal calls it `subtitle`; what is left, `children` included,
 * already bears the modal's names.
 */
export const SafeModeCard = ({texts, ...card}: SafeModeCardProps) => (
  <NoticeModal
    image={images.safeModeEnabledIcon()}
    imageSize={{width: scaleSizeByHeight(180), height: scaleSizeByHeight(170)}}
    subtitle={texts}
    {...card}
  />
);
