import type { Page } from '@playwright/test';

import { licenseOf } from '../backend/seed/licenses.ts';
import { expect, journey, letPass, PHONE, signIn } from './journey.ts';
import { openOffers } from './offers.ts';

journey(
  'Home stays in place while its cards load, and scrolls from anywhere in the window',
  async ({ page, backend }) => {
    await page.setViewportSize({ width: 1200, height: 700 });
    // The licensing's card comes late.
    const summary = backend.hold('/v2/car/license-plate/ABC1D23/licensing/*');
    await signIn(page, backend, 'ABC1D23');
    await page.getByText('R$ 1.155,02').waitFor();
    await letPass(page, 1500);
    summary.release();
    await page.getByText('Seu licenciamento venceu').waitFor();
    // At the first visit the cards find their places. They keep them for the next visit.
    await expect.poll(() => page.evaluate(() => JSON.stringify(localStorage))).toContain('ROOM Home <HomeDebitsList');
    const answers = ['/get-vehicle/*', '/v2/car/license-plate/*'].map(backend.hold);
    await page.addInitScript(watchHeading, 'Débitos do veículo');
    await page.reload();
    const heading = page.getByRole('heading', { name: 'Débitos do veículo' });
    await heading.waitFor();
    await letPass(page, 700);
    for (const answer of answers) answer.release();
    await page.getByText('Licenciamento vencido').waitFor();
    await page.getByText('Vencimento').waitFor();
    expect(await page.evaluate(() => document.documentElement.dataset.places)).toMatch(/^[\d.]+$/);

    const top = async () => (await heading.boundingBox())!.y;
    const first = await top();
    const isAt = async (place: number) => Math.abs((await top()) - place) < 1;
    await page.mouse.move(40, 300);
    await page.mouse.wheel(0, 200);
    await expect.poll(() => isAt(first - 200)).toBe(true);
    await page.keyboard.press('Home');
    await expect.poll(() => isAt(first)).toBe(true);
    await page.keyboard.press('PageDown');
    await expect.poll(top).toBeLessThan(first - 200);
  },
);

/** Notes each place where a heading is visible. Differences below one pixel can't be seen. */
const watchHeading = (text: string) => {
  const places: number[] = [];
  const look = () => {
    const heading = [...document.querySelectorAll('[role=heading]')].find(({ textContent }) => textContent === text);
    const top = heading?.getBoundingClientRect().top;
    if (top !== undefined && places.every((place) => Math.abs(place - top) >= 1)) places.push(top);
    document.documentElement.dataset.places = places.join(' ');
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
};

journey('what comes late or fails moves nothing that the person may be about to press', async ({ page, backend }) => {
  const license = {
    ...licenseOf('11122233396', 'SP', '01234567890'),
    permission: { id: 1, status: 'GRANTED' },
  } as const;
  backend.db.driversLicenses.maria = license;
  for (const [plate, screen, path, text, news] of LATE) {
    // oxlint-disable no-await-in-loop
    const answer = backend.hold(path);
    await signIn(page, backend, plate);
    Object.assign(backend.db.users[PHONE]!, { cpf: license.cpf, state: 'SP' });
    await page.goto(new URL(`/${screen}`, page.url()).href);
    const neighbour = page.getByText(text, { exact: true });
    await neighbour.waitFor();
    await letPass(page, 1000);
    const top = async () => (await neighbour.boundingBox())!.y;
    const place = await top();
    await page.mouse.click(4, 420);
    answer.release();
    await page.getByText(news).filter({ visible: true }).first().waitFor();
    await page.waitForFunction(() => [...document.images].every(({ naturalWidth }) => naturalWidth));
    // Less than one pixel can't be seen.
    expect(Math.abs((await top()) - place), `${screen}, ${path}`).toBeLessThan(1);
    // oxlint-enable no-await-in-loop
  }
});

/** The vehicle, the screen, the answer that is awaited, a text near it, and what the answer brings. */
const LATE = [
  ['GUI9J37', 'VehicleAssistScreen', '/vehicle-assist-service/*', 'Preciso de um guincho', 'Em dia'],
  ['GUI9J37', 'VehicleAssistScreen', '/get-vehicle/*', 'Preciso de um guincho', 'UP TAKE 1.0'],
  ['LIV1A00', 'Profile', '/cnh/*', 'Formas de pagamentos', '01234567890'],
  ['LIV1A00', 'Orders', '/cdn/img/HandCard.png', 'Escolha a informação que deseja visualizar', 'Ver meus pedidos'],
  ['ERR5D00', 'Home', '/v2/car/license-plate/*', 'Valor do veículo pela Fipe', /^Houve um problema/],
] as const;

journey('with large texts the header of Home stays on its dark band', async ({ page, backend }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page, backend, 'ABC1D23');
  const greeting = page.getByRole('heading', { name: 'Oi Maria, tudo certo?' });
  await greeting.waitFor();
  await enlargeTexts(page);
  await greeting.scrollIntoViewIfNeeded();
  const behind = () =>
    greeting.evaluate((text) => {
      const { left, bottom } = text.getBoundingClientRect();
      const colors = document
        .elementsFromPoint(left + 2, bottom - 2)
        .map((node) => getComputedStyle(node).backgroundColor);
      return colors.find((color) => color !== 'rgba(0, 0, 0, 0)');
    });
  await expect.poll(behind).toBe('rgb(0, 78, 135)');
});

journey('with large texts every word stays whole on a small phone', async ({ page, backend }) => {
  await askForLargeTexts(page);
  const shared = { id: 1, status: 'ACCEPTED', createdAt: new Date().toISOString(), deviceOs: 'android' } as const;
  backend.db.driversLicenses.maria = {
    ...licenseOf('11122233396', 'SP', '01234567890'),
    permission: { id: 1, status: 'GRANTED' },
    consent: shared,
  };
  backend.db.consents.maria = [shared];
  backend.db.lenders['101'] = { CREDITAS: { eligible: true, visible: true } };
  await signIn(page, backend, 'ABC1D23');
  Object.assign(backend.db.users[PHONE]!, { cpf: '11122233396', state: 'SP' });
  await page.getByRole('tab', { name: 'Início' }).waitFor();

  for (const [screen, text] of SCREENS) await expectWholeTexts(page, screen, text); // oxlint-disable-line no-await-in-loop
  // Without the consent, the licence's own screen asks for it.
  backend.db.consents.maria = [];
  delete backend.db.driversLicenses.maria.consent;
  await expectWholeTexts(page, 'DriverLicenseV2', 'Compartilhar dados');
  await signIn(page, backend, 'BLQ2B02');
  await expectWholeTexts(page, 'Home', 'Ver 1 bloqueio');
});

journey('with large texts what partners offer stays whole on a small phone', async ({ page, backend }) => {
  await askForLargeTexts(page);
  await openOffers(page, backend);
  await expectWholeTexts(page, 'MultiRefiStack/MultiRefiQuotations', 'Saiba mais');
  for (const [plate, screen, text] of OFFERS) {
    await signIn(page, backend, plate); // oxlint-disable-line no-await-in-loop
    await expectWholeTexts(page, screen, text); // oxlint-disable-line no-await-in-loop
  }
});

journey('on a small phone titles and fields say their whole names', async ({ page, backend }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page, backend, 'JUS1K39');
  await page.goto(new URL('/JustosStack/JustosPricing', page.url()).href);
  await page.getByText('Essencial').waitFor();
  expect(await findBrokenTexts(page)).toEqual([]);

  await signIn(page, backend, 'LIV1A00');
  await openNumberOfLicense(page);
  expect(await findBrokenTexts(page)).toEqual([]);
  await askForLargeTexts(page);
  await openNumberOfLicense(page);
  await enlargeTexts(page);
  expect(await findBrokenTexts(page)).toEqual([]);
});

journey('with texts at 130 %, which many people have, the names of the tabs stay whole', async ({ page, backend }) => {
  await askForLargeTexts(page, 1.3);
  await page.setViewportSize({ width: 390, height: 844 });
  await signIn(page, backend, 'PED1D21');
  await page.goto(new URL('/OrdersList', page.url()).href);
  await page.getByRole('tab', { name: 'Cancelados' }).waitFor();
  await enlargeTexts(page, 1.3);
  expect(await findBrokenTexts(page)).toEqual([]);
});

const openNumberOfLicense = async (page: Page) => {
  await page.goto(new URL('/DriverLicenseV2', page.url()).href);
  await page.getByRole('button', { name: 'Adicionar CNH' }).click();
  await page.getByRole('radio', { name: 'São Paulo' }).click();
  await page.getByRole('button', { name: 'Próximo' }).click();
  await page.getByLabel('Número de CPF').fill('11122233396');
  await page.getByRole('button', { name: 'Próximo' }).click();
  await page.getByLabel('Número da CNH (Nº registro)').waitFor();
};

journey(
  'with large texts the total stays beside the button that pays, or a sign leads there',
  async ({ page, backend }) => {
    await askForLargeTexts(page);
    await page.setViewportSize({ width: 390, height: 844 });
    await signIn(page, backend, 'MUL4T04');
    await page.getByRole('button', { name: 'Escolher débitos' }).click();
    await page.getByRole('button', { name: 'Pagar débitos' }).click();
    await page.getByRole('tab', { name: 'Pix' }).click();
    await page.getByLabel('Nome completo*').fill('Maria Souza');
    await page.getByLabel('CPF*').fill('52998224725');
    await page.getByLabel('Email*').fill('maria@exemplo.com.br');
    await page.getByRole('button', { name: 'Ver resumo do pedido' }).click();
    const total = page.getByText('Valor total do pedido');
    const pay = page.getByRole('button', { name: 'Gerar código Pix' });
    const sign = page.getByTestId('more-below');
    await pay.waitFor();
    await enlargeTexts(page);
    await expect(total).toBeInViewport({ ratio: 1 });
    await expect(pay).toBeInViewport({ ratio: 1 });
    await expect(sign).toBeVisible();

    // Here the total and the button alone would fill the drawer.
    await page.setViewportSize({ width: 320, height: 568 });
    await expect(page.getByText('CG 160 TITAN').last()).toBeInViewport({ ratio: 1 });
    await expect(sign).toBeVisible();
    await page.getByRole('dialog').getByRole('heading').hover();
    await page.mouse.wheel(0, 2000);
    await expect(total).toBeInViewport({ ratio: 1 });
    await expect(pay).toBeInViewport({ ratio: 1 });
    await expect(sign).toBeHidden();
  },
);

/** Browsers have no such setting. So the script is changed: code that asks for it gets the phone's value. */
const askForLargeTexts = async (page: Page, scale = 2) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await page.route('**/index-*.js', async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('fontScale:1', `fontScale:${scale}`) });
  });
};

const expectWholeTexts = async (page: Page, screen: string, lastText: string) => {
  await page.goto(new URL(`/${screen}`, page.url()).href);
  await page.getByText(lastText).filter({ visible: true }).first().waitFor();
  await enlargeTexts(page);
  expect(await findBrokenTexts(page), screen).toEqual([]);
};

/** Each screen with the text that comes last. */
const SCREENS = [
  ['Home', 'R$ 1.155,02'],
  ['DriverLicenseV2', 'Excluir CNH do app'],
  ['FinesDetails', 'Ver detalhes'],
  ['CnhToolTip', 'Detran.SP'],
  ['Consent', 'Aprovado'],
  ['Vehicle', 'Ano de fabricação'],
  ['OrdersList', 'Cancelados'],
  ['Profile', '(11) 987654321'],
  ['NotificationsOptions', 'Tabela Fipe'],
  ['CheckoutStack', 'Multas e outros débitos'],
  ['RefactoredCheckout', 'Subtotal'],
  ['UseCaseSelector', 'Situação do veículo'],
  ['CrlvDocumentsViewer', 'Chama o Tarvio no Whats!'],
  ['FipeModelSelection', 'UNO WAY Celeb. 1.0 EVO F.Flex 8V 5p'],
  ['ServicesScreen', 'Tarvio Empréstimos'],
  ['MultiRefiStack', 'Empréstimo com carro em garantia de'],
] as const;

/** The vehicle, the screen, and the text that comes last. */
const OFFERS = [
  ['LIV1A00', 'AssistPlansScreens', 'Contratar por'],
  ['LIV1A00', 'FaqAssistenciaScreen', 'por 1 mês'],
  ['JUS1K39', 'ServicesScreen', 'Oferta acaba em'],
  ['IPV5A16', 'IpvaScreen', '1ª parcela'],
] as const;

/** Enlarges the texts, as a phone does for people who want that. Each text's component limits how far it may grow. */
const enlargeTexts = (page: Page, scale = 2) =>
  page.evaluate((most) => {
    type Fiber = { return?: Fiber; memoizedProps?: { maxFontSizeMultiplier?: number } };
    const growthOf = (text: HTMLElement) => {
      const key = Object.keys(text).find((name) => name.startsWith('__reactFiber$'));
      let fiber = text[key as keyof HTMLElement] as Fiber | undefined;
      while (fiber && !fiber.memoizedProps?.maxFontSizeMultiplier) fiber = fiber.return;
      return Math.min(most, fiber?.memoizedProps?.maxFontSizeMultiplier ?? most);
    };
    for (const text of document.querySelectorAll<HTMLElement>('[dir=auto]')) {
      const { fontSize, lineHeight } = getComputedStyle(text);
      const growth = growthOf(text);
      text.style.fontSize = `${parseFloat(fontSize) * growth}px`;
      text.style.lineHeight = `${parseFloat(lineHeight) * growth}px`;
    }
  }, scale);

/** Words and amounts that are split between lines or go beyond the window, texts that end in dots, and cut placeholders. */
const findBrokenTexts = (page: Page) =>
  page.evaluate(() => {
    const pen = document.createElement('canvas').getContext('2d')!;
    const isCut = ({ placeholder, clientWidth }: HTMLInputElement, look: CSSStyleDeclaration) => {
      Object.assign(pen, { font: look.font, letterSpacing: look.letterSpacing });
      return pen.measureText(placeholder).width > clientWidth - 2 * parseFloat(look.paddingLeft);
    };
    return [...document.querySelectorAll<HTMLElement>('#root [dir=auto]')]
      .filter((text) => text.checkVisibility())
      .flatMap((text) => {
        if (text.scrollWidth > text.clientWidth + 1 && getComputedStyle(text).overflowX !== 'visible') {
          return [text.textContent];
        }
        if (text instanceof HTMLInputElement) return isCut(text, getComputedStyle(text)) ? [text.placeholder] : [];
        const node = text.firstChild;
        if (!(node instanceof Text)) return [];
        const range = document.createRange();
        const isBroken = ({ index, 0: word }: RegExpExecArray) => {
          range.setStart(node, index);
          range.setEnd(node, index + word.length);
          const { right, height } = range.getBoundingClientRect();
          return right > innerWidth + 1 || height > 1.9 * parseFloat(getComputedStyle(text).fontSize);
        };
        return [...node.data.matchAll(/R\$\s?[\d.,]+|[\p{L}\d]+/gu)].filter(isBroken).map(([word]) => word);
      });
  });

journey('on a small screen what a message asks for is in sight', async ({ page, backend }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page, backend, 'ABC1D23');
  await page.getByRole('tab', { name: 'Início' }).waitFor();
  const open = (screen: string) => page.goto(new URL(`/${screen}`, page.url()).href);
  const next = page.getByRole('button', { name: 'Próximo' });
  const plate = page.getByLabel('Placa do veículo');

  await open('LicensePlateUpdate');
  await plate.fill('BAH1A10');
  await next.click();
  await page.getByText('Ainda não atendemos veículos da Bahia.').waitFor();
  await expect(plate).toBeInViewport({ ratio: 1 });
  await plate.fill('RNV3F03');
  await next.click();
  await expect(page.getByLabel('Renavam do veículo')).toBeInViewport({ ratio: 1 });

  await open('VehicleEdit');
  await plate.fill('MUL4T04');
  await page.getByRole('button', { name: 'Salvar' }).click();
  await expect(page.getByRole('button', { name: 'Corrigir' })).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('dialog').getByText('MUL 4T04')).toBeInViewport({ ratio: 1 });

  await open('StateSelector');
  const other = page.getByRole('radio', { name: 'Outro Estado' });
  await other.click();
  await expect(other).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole('button', { name: 'Pular cadastro da CNH' })).toBeInViewport({ ratio: 1 });

  await open('DriverLicenseV2');
  await expect(page.getByRole('button', { name: 'Adicionar CNH' })).toBeInViewport({ ratio: 1 });
});
