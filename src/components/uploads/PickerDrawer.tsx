import { type ReactNode, useState } from 'react';

import { Box, Button, colors, Drawer, type IconName, Icons, Typography } from '@/design-system';
import { TypographyEnhanced } from '@/design-system/TypographyEnhanced';
import { reportError } from '@/platform/crashReporter';
import { type PickedFile, pickFile } from '@/platform/pickFile';

import { isOfKind, namesOf } from './fileKinds';
import { dropFile } from './useDocuments';

type PickerDrawerProps = {
  isVisible: boolean;
  handleCloseDrawer: () => void;
  icon: IconName;
  title: string;
  /** Explains what the document should look like. */
  children?: ReactNode;
  /** The accepted file types, as MIME types. */
  types: string[];
  setDocument: (file: PickedFile) => void;
};

/** Explains what a document should look like, and lets the person choose its file. */
export const PickerDrawer = ({ isVisible, handleCloseDrawer, ...content }: PickerDrawerProps) => (
  <Drawer isVisible={isVisible} handleCloseDrawer={handleCloseDrawer} aria-label={content.title}>
    <Content {...content} handleCloseDrawer={handleCloseDrawer} />
  </Drawer>
);

/** The services' limit, minus some room for the data that are sent around the file. */
const LARGEST = 19_800_000;

const Content = ({
  icon,
  title,
  children,
  types,
  setDocument,
  handleCloseDrawer,
}: Omit<PickerDrawerProps, 'isVisible'>) => {
  const [isPicking, setPicking] = useState(false);
  const [problem, setProblem] = useState<keyof typeof PROBLEMS>();

  const pick = async () => {
    setPicking(true);
    try {
      const file = await pickFile(types);
      const refusal = file && refusalOf(file, types);
      if (refusal) {
        dropFile(file);
        return setProblem(refusal);
      }
      if (file) setDocument(file);
      handleCloseDrawer();
    } catch (error) {
      reportError('Erro ao escolher um arquivo', error);
      setProblem('unreadable');
    } finally {
      setPicking(false);
    }
  };

  return (
    <UploadGuide
      icon={icon}
      title={(problem && PROBLEMS[problem].title) ?? title}
      problem={problem && PROBLEMS[problem].tell(types)}
      isBusy={isPicking}
      onPress={pick}
      onClose={handleCloseDrawer}
    >
      {children}
    </UploadGuide>
  );
};

/** The reason why the services wouldn't accept a file. */
const refusalOf = (file: PickedFile, types: string[]) => {
  if (!isOfKind(file, types)) return 'wrongKind';
  return (file.size ?? 0) > LARGEST ? 'tooLarge' : undefined;
};

const PROBLEMS = {
  tooLarge: { title: 'O arquivo é muito grande!', tell: () => 'Só são aceitos arquivos de até 20MB.' },
  wrongKind: {
    title: 'Este tipo de arquivo não é aceito!',
    tell: (types: string[]) => `Só são aceitos arquivos ${namesOf(types)}.`,
  },
  unreadable: {
    title: undefined,
    tell: () => 'Não conseguimos abrir este arquivo. Escolha outro, ou tente de novo.',
  },
};

type UploadGuideProps = {
  icon: IconName;
  title: string;
  /** Explains what the document should look like. */
  children?: ReactNode;
  /** An error message, which replaces that explanation. */
  problem?: string;
  isBusy: boolean;
  onPress: () => void;
  onClose: () => void;
};

/** The explanation before the person chooses a file or takes a photo. */
export const UploadGuide = ({ icon, title, children, problem, isBusy, onPress, onClose }: UploadGuideProps) => (
  <Box>
    <Box alignItems="center">
      <Icons icon={icon} width={40} height={40} fill={colors.brand_primary} />
      <Typography type="subtitle2" role="heading" align="center" my="12px">
        {title}
      </Typography>
    </Box>
    {problem ? (
      <Typography align="center" role="alert">
        {problem}
      </Typography>
    ) : (
      children
    )}
    <Box mt="24px" style={{ gap: 8 }}>
      <Button
        contained
        text={isBusy ? 'Carregando...' : problem ? 'Tentar novamente' : 'Continuar'}
        disabled={isBusy}
        onPress={onPress}
      />
      <Button text="Fechar" onPress={onClose} />
    </Box>
  </Box>
);

/** Numbered instructions. They may have bold words between <b> and </b>. */
export const DrawerType1 = ({ texts }: { texts: string[] }) => (
  <Box style={{ gap: 8 }}>
    {texts.map((text, index) => (
      <Box key={text} flexDirection="row">
        <Typography mr="8px">{`${index + 1}.`}</Typography>
        <Box flex={1}>
          <TypographyEnhanced>{text}</TypographyEnhanced>
        </Box>
      </Box>
    ))}
  </Box>
);

/** Explains which document is right for which person. */
export const DrawerType2 = ({ texts }: { texts: { title?: string; subtitle: string }[] }) => (
  <Box style={{ gap: 16 }}>
    {texts.map(({ title, subtitle }) => (
      <Box key={subtitle} style={{ gap: 4 }}>
        {title ? <Typography weight={700}>{title}</Typography> : null}
        <TypographyEnhanced type="body2" color="neutral_dark">
          {subtitle}
        </TypographyEnhanced>
      </Box>
    ))}
  </Box>
);
