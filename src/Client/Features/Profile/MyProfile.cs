namespace Velmo;

/// <summary>The player's own postcard, to write on.</summary>
public sealed class MyProfile : PlayerProfileBase
{
    public override void Setup(GetUserProfileResponse response)
    {
        IsEditable = true;
        base.Setup(response);
    }

    /// <summary>The server hears of it when the screen is left.</summary>
    public void OnEndEditWord(string text)
    {
        string stored = ProfileResponse.userProfile?.word ?? "";
        if (text == stored) return;
        if (text.Length > 0 && !NGWordChecker.CheckNGWords(text)) return;
        wordField.Content = stored;
        if (text.Length > 0) NGWordChecker.ShowNGWordDialog(null);
        else ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_ERROR_NAME_INPUT_MIN", "WORD_OK");
    }

    /// <summary>Whoever leaves in the middle of a word has it checked as well.</summary>
    public void EndEdits()
    {
        nameField.EndEdit();
        twitterField.EndEdit();
        wordField.EndEdit();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        wordField.OnEditEnded.Add(OnEndEditWord);
        twitterField.OnEditEnded.Add(_ => UpdateTwitterButton());
    }
}
