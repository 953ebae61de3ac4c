import type { PageViewProps } from './PageView';

/** What a page may do in its frame: everything but lead the app's own page away. */
const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/** What one that is only read may do: open its links, elsewhere. */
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
