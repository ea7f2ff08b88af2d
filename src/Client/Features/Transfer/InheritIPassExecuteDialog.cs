/*
 * Lets OK through only while both fields have a valid form, then asks the server whose data they
 * open and hands over to InheritConfirmDialog, which does the actual move.
 */
namespace Velmo;

/// <summary>Asks for the id and the password of the data that shall come to this device.</summary>
public sealed class InheritIPassExecuteDialog : Common2ButtonDialog
{
    [Part] private readonly CustomInputField inheritIdField = null!;
    [Part] private readonly CustomInputField passwordField = null!;

    public override void Open()
    {
        base.Open();
        Check("");
        inheritIdField.OnValueChanged.Add(Check);
        passwordField.OnValueChanged.Add(Check);
    }

    public override void OnClickOK()
    {
        (string id, string password) = (inheritIdField.Content, passwordField.Content);
        // With isExecute false this only looks up the player. Id and password are kept in locals,
        // so the confirmation moves the data that were looked up.
        APIExecutor.Instance.Execute(
            new PostUserInheritAPI(id, password, isExecute: false),
            call =>
            {
                if (call.CurrentState != APIState.SuccessComplete) return;
                ScreenManager.Instance.Show2ButtonDialog<InheritConfirmDialog>(Close)?.InheritIDPassSetup(id, password, call.Response!.afterUserGamedata);
            },
            errorDialogType: AfterErrorDetectionType.Ok, errorHandling: InheritFailures.Tell("MSG_INHERIT_IPASS_NOT_FOUND", "MSG_INHERIT_INVALID_ID"));
    }

    /// <summary>
    /// The text is ignored, because either field may have changed and both must be valid.
    /// </summary>
    private void Check(string text) =>
        positiveButton.Enabled = InheritRules.IsId(inheritIdField.Content) && InheritRules.IsPassword(passwordField.Content);
}
