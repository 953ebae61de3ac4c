import { useWindowDimensions, type ViewProps } from 'react-native';

import { PdfView } from '@/components/pdf/PdfView';
import { appConfig } from '@/config/appConfig';
import { useAppWidth } from '@/design-system/useAppWidth';

import { type LegalDocument, legalDocuments } from './legalDocuments';

/** The current version of a legal text. It can change without a new version of the app. */
export const TermsAndConditions = ({ content, style, ...view }: ViewProps & { content: LegalDocument }) => {
  const { height } = useWindowDimensions();
  const width = useAppWidth();
  return (
    <PdfView
      isFresh
      source={`${appConfig.cdnUrl}docs/${legalDocuments[content].file}.pdf`}
      {...view}
      style={[{ width: width - 50, height: height - 230 }, style]}
    />
  );
};
