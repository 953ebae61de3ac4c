import type { PageViewProps } from './PageView';

/** The permissions of a page in its frame. It may do everything except replace the app's own page. */
const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/** The permissions of a page for reading only. It may open its links in another window. */
const READ = 'allow-popups allow-popups-to-escape-sandbox';

export const PageView = ({ url, html, isStatic }: PageViewProps) => (
  <>
    <iframe
      title="Página"
      src={html ? undefined : url}
      srcDoc={html}
      sandbox={isStatic ? READ : html ? ALLOWED : `${ALLOWED} allow-same-origin`}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
    {url && (
      <a
        href={url}
        target="_blank"
        rel="noreferrer"
        style={{ padding: 14, textAlign: 'center', fontFamily: 'Roboto-Regular', color: '#004E87' }}
      >
        Abrir em outra aba
      </a>
    )}
  </>
);
