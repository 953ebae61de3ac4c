import { CrlvPermissionFallback } from '@/components/crlv/CrlvPermissionFallback';
import { useParams } from '@/hooks/navigation/useParams';

/** The status of the owner's check for a vehicle's document, shown right after the check. */
export const CRLVPermissionFallback = () => (
  <CrlvPermissionFallback isScreen status={useParams<'CRLVPermissionFallback'>().status} />
);
