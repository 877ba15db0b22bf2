import { test } from '@jest/globals'
import { Navigation } from '#/navigation/Navigation'
import { expectLoaded, expectRoute, press, signIn, startApp } from './app'
import { openEverything } from './openEverything'

test.each(['doctor', 'player', 'scout'] as const)('the %s opens every tab and screen', openEverything)

test('somebody signed out opens the sign-in of an organisation, then chooses one of two accounts and signs a paper', async () => {
  await startApp()
  Navigation.push('LoginSSO', { url: 'https://sso.example/sign-in' })
  await expectLoaded('LoginSSO')
  Navigation.onPop()
  await signIn('both@demo.club')
  await expectRoute('MultiAccounts')
  await expectLoaded('MultiAccounts')
  await press('MultiAccounts', 'Harbour Town FC')
  await expectRoute('Home')
  Navigation.push('ElectronicSignatureWebView', { signatureId: 'envelope-season', action: 'signing' })
  await expectLoaded('ElectronicSignatureWebView')
})
