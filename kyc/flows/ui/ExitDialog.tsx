import { useTheme } from '@kyc/base/theme/context';
import { CustomModalComponent } from '@kyc/engine/ui/CustomModalComponent';
import type { ExitModalConfig } from '@kyc/engine/uiConfig';

/** State and actions of the dialog that asks whether to leave. */
export interface Exit {
  isAsking: boolean;
  /** Opens the dialog, or leaves at once if the user wouldn't lose anything. */
  request: () => void;
  leave: () => void;
  stay: () => void;
}

interface ExitDialogProps {
  exit: Exit;
  texts: ExitModalConfig;
}

export function ExitDialog({ exit, texts }: ExitDialogProps) {
  const { colors, typography } = useTheme();
  const start = { textAlign: 'left', color: colors.primaryText } as const;
  return (
    <CustomModalComponent
      headerTxt={texts.title}
      headerTxtStyle={[typography.h1Bold, start]}
      onClose={exit.stay}
      onPrimaryBtnClick={exit.stay}
      onSecondaryBtnClick={exit.leave}
      primaryBtnText={texts.primaryCTA}
      secondaryBtnText={texts.secondaryCTA}
      subHeaderTxt={texts.subTitle}
      subHeaderTxtStyle={[typography.h3Regular, start]}
      variant="decision"
      visible={exit.isAsking}
    />
  );
}
