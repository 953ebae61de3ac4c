import type { ReactNode } from 'react';

type ShowProps = {
  when?: unknown;
  children?: ReactNode;
  renderItem?: () => ReactNode;
  renderElse?: () => ReactNode;
};

export const Show = ({ when, children, renderItem, renderElse }: ShowProps) => {
  if (!when) return renderElse?.() ?? null;
  return renderItem ? renderItem() : children;
};
