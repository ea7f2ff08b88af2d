/*
 * Takes a new password and sends it to the server, then shows it with the id that comes back.
 * OnClickOK checks the password, asks first if an id already exists, and ends in SetPassword. The
 * submit key takes the same way once the opening animation has finished.
 */
namespace Velmo;

/// <summary>Asks for the password that will open these data on another device.</summary>
public sealed class InheritInputPasswardDialog : Common2ButtonDialog
{
    [Part] private readonly CustomInputField passwordField = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    public override void Open()
    {
        base.Open();
        // The handler below runs only on a change, so the button starts disabled by hand.
        positiveButton.Enabled = false;
        passwordField.OnValueChanged.Add(text => positiveButton.Enabled = InheritRules.IsPassword(text));
    }

    public override void OnClickOK()
    {
        // Editing ends before the content is read and checked.
        passwordField.EndEdit();
        if (!InheritRules.IsPassword(passwordField.Content)) Manager.Show1ButtonDialog<Common1ButtonDialog>(
            "WORD_DATA_INHERIT", "MSG_INHERIT_SETTING_ERROR", "WORD_OK", null, DialogSize.Small, DisplayLayerType.Layer_Overlay);
        else if (UserDataManager.Instance.UserInheritIdPass?.inheritId is { Length: > 0 }) Manager.Show2ButtonDialog<Common2ButtonDialog>(
            "WORD_DATA_INHERIT", "MSG_INHERIT_IPASS_OVERWRITE_CONFIRM", "WORD_OK", "WORD_CANCEL", SetPassword, null, DialogSize.Small, DisplayLayerType.Layer_Overlay);
        else SetPassword();
    }

    /// <summary>The player can write at once.</summary>
    protected override void OnFinishOpenAnimation()
    {
        base.OnFinishOpenAnimation();
        passwordField.OnSubmitted.Add(_ =>
        {
            // The submit key does not pass through the button, so its state is checked here.
            if (positiveButton.Enabled) OnClickOK();
        });
        passwordField.BeginEdit();
    }

    private void SetPassword()
    {
        // Kept in a local, so that the result shows the very password that was sent.
        string password = passwordField.Content;
        APIExecutor.Instance.Execute(
            new PutUserInheritAPI(password),
            call =>
            {
                if (call.CurrentState != APIState.SuccessComplete) return;
                Manager.Show1ButtonDialog<InheritIPassSettingResultDialog>(Close)?.Setup(call.Response!.userInherit?.inheritId ?? "", password);
            },
            errorDialogType: AfterErrorDetectionType.Ok);
    }
}
