import { useTheme } from '@kyc/base/theme/context';
import { createStackNavigator } from '@react-navigation/stack';
import { BankScreen } from './bank/BankScreen';
import { DigilockerAadhaarScreen } from './digilocker/DigilockerAadhaarScreen';
import { PreviewScreen } from './documents/PreviewScreen';
import { UploadScreen } from './documents/UploadScreen';
import { MainScreen } from './landing/MainScreen';
import { MinPOAScreenComponent } from './minAddress/MinPOAScreenComponent';
import { MinPOIComponent } from './minPan/MinPOIComponent';
import { UpiScreen } from './upi/UpiScreen';

const Main = createStackNavigator();
const ParallelFlow = createStackNavigator();

/**
 * Without `flex`, a screen in the browser is as high as its content, and its footer can be outside
 * the window.
 */
const WITHOUT_HEADER = { headerShown: false, cardStyle: { flex: 1 } };

/**
 * The landing screen and the screens for submitting documents. Sequential workflows use them, too.
 */
function ParallelFlowStackNavigator() {
  return (
    <ParallelFlow.Navigator initialRouteName="main_screen" screenOptions={WITHOUT_HEADER}>
      <ParallelFlow.Screen component={DigilockerAadhaarScreen} name="digilocker_initiate" />
      <ParallelFlow.Screen
        component={MainScreen}
        initialParams={{ reload: false }}
        name="main_screen"
      />
      <ParallelFlow.Screen component={UploadScreen} name="upload_screen" />
      <ParallelFlow.Screen component={PreviewScreen} name="preview_screen" />
    </ParallelFlow.Navigator>
  );
}

const TRANSPARENT_CARD = { flex: 1, backgroundColor: 'transparent' };

/** All screens of the KYC SDK. `findWorkflow` decides which one a workflow opens first. */
export function MainStackNavigator() {
  const { background: backgroundColor } = useTheme().colors;
  return (
    <Main.Navigator screenOptions={{ ...WITHOUT_HEADER, cardStyle: { flex: 1, backgroundColor } }}>
      <Main.Screen
        component={MinPOIComponent}
        name="min_poi"
        options={{ cardStyle: TRANSPARENT_CARD }}
      />
      <Main.Screen component={MinPOAScreenComponent} name="min_poa" />
      <Main.Screen component={ParallelFlowStackNavigator} name="parallel_flow" />
      <Main.Screen component={BankScreen} name="bank_flow" />
      <Main.Screen component={UpiScreen} name="upi_flow" />
    </Main.Navigator>
  );
}
