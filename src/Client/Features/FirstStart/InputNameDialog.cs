namespace Velmo;

/// <summary>Asks the player for a name. Left empty, the name that the field suggests is taken.</summary>
public sealed class InputNameDialog : Common1ButtonDialog
{
    /// <summary>In letters of 16 bits, as the server counts.</summary>
    private const int LongestName = 10;

    [Part] private readonly CustomInputField customInputField = null!;

    /// <param name="name">The name so far; empty for a new player.</param>
    public void Setup(string name) => customInputField.Content = name;

    public override void OnClickOK()
    {
        customInputField.EndEdit();
        if (UserDataManager.Instance.information?.userGamedata is null) base.OnClickOK();
        else if (Validate()) ExecuteAPI();
    }

    private bool Validate()
    {
        string name = customInputField.Content = customInputField.Content.Trim();
        if (name.Length > LongestName)
        {
            ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>(
                "WORD_ERROR", "MSG_ERROR_NAME_INPUT_MAX", "WORD_OK", null, DialogSize.Small,
                DisplayLayerType.Layer_Overlay);
            return false;
        }

        if (name.Length == 0 || !NGWordChecker.CheckNGWords(name)) return true;
        NGWordChecker.ShowNGWordDialog(null);
        return false;
    }

    private void ExecuteAPI()
    {
        string name = customInputField.Content;
        if (name.Length == 0) name = WordingManager.Get("WORD_DEFAULT_USER_NAME");
        APIExecutor.Instance.Execute(
            new PatchUserNameAPI(new UserNameAPIRequest(name)),
            call =>
            {
                if (call.CurrentState == APIState.SuccessComplete) base.OnClickOK();
            }, afterInterruptionType: AfterInterruptionType.Restart);
    }
}
