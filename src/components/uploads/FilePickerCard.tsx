import { Box, colors, Icons, Row, Typography } from '@/design-system';
import { Picture } from '@/design-system/Picture';
import { TouchArea } from '@/design-system/TouchArea';
import type { PickedFile } from '@/platform/pickFile';

import { RemotePicture } from '../media/RemotePicture';
import { PdfView } from '../pdf/PdfView';

type FilePickerCardProps = {
  title: string;
  /** An example of the document, as a picture's path on the asset host. */
  placeholder: string;
  document?: PickedFile;
  buttonText?: string;
  onPick: () => void;
  onDelete: () => void;
};

/** A file to send, shown as it will arrive. A press removes it. */
export const FilePickerCard = ({
  title,
  placeholder,
  document,
  buttonText = 'Enviar documento',
  onPick,
  onDelete,
}: FilePickerCardProps) => (
  <Box style={{ gap: 8 }}>
    <Typography type="body2" weight={700} color="neutral_dark">
      {title}
    </Typography>
    <TouchArea aria-label={`${title}: ${document ? 'Excluir' : buttonText}`} onPress={document ? onDelete : onPick}>
      <Box
        bg={colors.brand_primary_lightest}
        borderRadius="8px"
        borderWidth={1}
        borderColor={colors.neutral_light}
        style={{ overflow: 'hidden' }}
      >
        <Box h={126} alignItems="center" justifyContent="center" pointerEvents="none">
          {document ? <Preview document={document} /> : <RemotePicture path={placeholder} width="100%" height={94} />}
        </Box>
        <Row
          bg={colors.neutral_white}
          minHeight={58}
          px="24px"
          py="8px"
          alignItems="center"
          justifyContent="center"
          style={{ gap: 8 }}
        >
          {document ? (
            <>
              <Icons icon="Acerto" fill={colors.status_success} />
              <Typography type="caption" numberOfLines={2} flex={1}>
                {document.name || 'Documento anexado'}
              </Typography>
            </>
          ) : null}
          <Typography type="caption" weight={700} color="brand_primary_darkest">
            {document ? 'Excluir' : buttonText}
          </Typography>
        </Row>
      </Box>
    </TouchArea>
  </Box>
);

const Preview = ({ document: { uri, type } }: { document: PickedFile }) =>
  type === 'application/pdf' ? (
    <PdfView source={uri} singlePage style={{ width: '100%', height: '100%' }} />
  ) : (
    <Picture source={{ uri }} resizeMode="cover" style={{ width: '100%', height: '100%' }} />
  );
