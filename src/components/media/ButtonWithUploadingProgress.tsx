/*
 * Puts the percentage of the current upload in the place of the main button's title.
 */
import {type ComponentProps, memo} from 'react';
import {Button} from '@/components/buttons';
import {useUploadProgress} from '@/hooks/media/useUploadProgress';

type ButtonWithUploadingProgressProps = Pick<
  ComponentProps<typeof Button>,
  'disabled' | 'style' | 'titleStyle' | 'title' | 'onPress'
> & {isUploading: boolean};

export const ButtonWithUploadingProgressView = ({
  isUploading,
  title,
  ...props
}: ButtonWithUploadingProgressProps) => {
  const progress = useUploadProgress();
  // A progress of 0 counts as none, so the plain title stays until there is a first figure; 40
  // then reads `40%`.
  const isLoading = isUploading && Boolean(progress);
  return <Button {...props} loading={isLoading} title={isLoading ? `${progress}%` : title} />;
};

/** The main button; during an upload it shows how far that is. */
export const ButtonWithUploadingProgress = memo(ButtonWithUploadingProgressView);
