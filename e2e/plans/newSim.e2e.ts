import { expect, nextButton, openApp, test } from '../support';
import { choice, priceBar, takePlan } from '../support/plans';
import { scan } from '../support/scan';

const flows = [
  {
    navigator: 'signUp',
    suffix: '',
    edit: 'DuringSignUp',
    steps: { plan: 1, editAddOn: 1, validity: 1, all: 4 },
  },
  {
    navigator: 'activate',
    suffix: 'DuringActivate',
    edit: 'DuringActivate',
    steps: { plan: 2, editAddOn: 2, validity: 2, all: 5 },
  },
];

for (const { navigator, suffix, edit, steps } of flows) {
  test(`the plan steps of "${navigator}" count and lead on`, async ({ page, preview }) => {
    const expectStep = (step: number) =>
      expect(page.getByRole('progressbar', { name: `Step ${step} of ${steps.all}` })).toBeVisible();
    const arrivesAt = (route: string) => expect.poll(preview.route).toBe(route);

    await openApp(page, `/#${navigator}`);
    await preview.navigate(navigator, { screen: `preSelectPlan${suffix}` });
    await expectStep(steps.plan);
    await expect(page.getByRole('button', { name: /Free SIM/ })).toHaveCount(navigator === 'signUp' ? 1 : 0);
    await scan(page, 'ways to a plan');
    await page.getByRole('button', { name: /Build Your Own/ }).click();
    await arrivesAt(`choosePlan${suffix}`);
    // An empty offer starts from the defaults.
    await expect(priceBar(page)).toContainText('RM 30/month');
    await expectStep(steps.plan);
    await nextButton(page).click();
    await arrivesAt(`chooseAddOn${suffix}`);
    await expectStep(steps.plan);
    await nextButton(page).click();
    await arrivesAt(`chooseNumber${suffix}`);

    await preview.navigate(`recommendedPlan${suffix}`);
    await expectStep(steps.plan);
    await takePlan(page, 'Light 20GB');
    await arrivesAt(`chooseNumber${suffix}`);

    // The pages of an edit close together, and lead back to the checkout.
    await preview.navigate(`confirmPlan${suffix}`);
    await preview.navigate(`editPlan${edit}`, { recommendedPlan: true });
    await expect(page.getByText(/You can add more to your plan/)).toBeVisible();
    await expect(choice(page, /^100 mins/)).toBeChecked();
    await scan(page, 'the plan of an edit');
    await nextButton(page).click();
    await arrivesAt(`editAddOn${edit}`);
    await expectStep(steps.editAddOn);
    await scan(page, 'the add-ons of an edit');
    await nextButton(page).dblclick();
    await arrivesAt(`confirmPlan${suffix}`);

    await preview.navigate(`customiseValidity${suffix}`);
    await expect(page.getByRole('slider')).toBeVisible();
    await expectStep(steps.validity);
    await nextButton(page).click();
    await arrivesAt(`chooseNumber${suffix}`);
    expect(await preview.state()).toMatchObject({ newOffer: { validity: { name: 'UPFRONT_DISCOUNT_90DAYS' } } });
  });
}

test('the builder waits for options that failed at first, and then starts from the defaults', async ({
  page,
  control,
  preview,
}) => {
  await control.answer({ path: 'productOffering', status: 500 });
  await openApp(page, '/#signUp');
  await preview.navigate('signUp', { screen: 'choosePlan' });
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('(40GB + FREE 25GB)')).toBeVisible();
});
