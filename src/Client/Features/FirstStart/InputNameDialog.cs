namespace Velmo;

/// <summary>Asks the player for a name. Left empty, the name that the field suggests is taken.</summary>
public sealed class InputNameDialog : Common1ButtonDialog
{
    [Part] private readonly CustomInputField customInputField = null!;

    /// <param name="name">The name so far; empty for a new player.</param>
    public void Setup(string name) => customInputField.Content = name;

    public override void OnClickOK()
    {
        customInputField.EndEdit();
        customInputField.Content = customInputField.Content.Trim();
        if (UserDataManager.Instance.information?.userGamedata is null) base.OnClickOK();
        else if (UserNameChecker.Check(customInputField.Content, customInputField.BeginEdit)) ExecuteAPI();
    }

    /// <summary>The player can write at once.</summary>
    protected override void OnFinishOpenAnimation()
    {
        base.OnFinishOpenAnimation();
        customInputField.OnSubmitted.Add(_ => OnClickOK());
        customInputField.BeginEdit();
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
