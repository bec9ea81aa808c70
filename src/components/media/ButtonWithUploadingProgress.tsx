import {type ComponentProps, memo} from 'react';
import {Button} from '@/components/buttons';
import {useSelector} from '@/hooks/useSelector';
import {context} from '@/stores/context';

type ButtonWithUploadingProgressProps = Pick<
  ComponentProps<typeof Button>,
  'disabled' | 'style' | 'titleStyle' | 'title' | 'onPress'
> & {isUploading: boolean};

export const ButtonWithUploadingProgressView = ({
  isUploading,
  title,
  ...props
}: ButtonWithUploadingProgressProps) => {
  const progress = useSelector(context.objectStorage.selectors, 'progress');
  const isLoading = isUploading && Boolean(progress);
  return <Button {...props} loading={isLoading} title={isLoading ? `${progress}%` : title} />;
};

/** The main button; during an upload it shows how far that is. */
export const ButtonWithUploadingProgress = memo(ButtonWithUploadingProgressView);
