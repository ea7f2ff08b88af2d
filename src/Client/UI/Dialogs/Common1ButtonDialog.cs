namespace Velmo;

/// <summary>A title, a message and one button. The base of all dialogs that ask nothing.</summary>
public class Common1ButtonDialog : DialogBase
{
    [Part] private readonly CustomButton? positiveButton = null;
    [Part] private readonly CustomText? positiveButtonLabel = null;
    [Part] private readonly CustomText? messageBodyText = null;
    private Action? onClickOK;

    public CustomText? MessageBodyText => messageBodyText;

    public string TitleText
    {
        get => header?.TitleText ?? "";
        set
        {
            if (header is not null) header.TitleText = value;
        }
    }

    public string TitleKey
    {
        get => header?.TitleKey ?? "";
        set
        {
            if (header is not null) header.TitleKey = value;
        }
    }

    public override void Initialize(string titleKey, string messageBodyKey, string okButtonLabelKey, Action? onClickOK, DialogSize dialogSize)
    {
        this.onClickOK = onClickOK;
        base.Initialize(titleKey, messageBodyKey, okButtonLabelKey, onClickOK, dialogSize);
        SetWording(positiveButtonLabel, okButtonLabelKey);
        positiveButton?.OnClick.Add(OnClickOK);
        SetWording(messageBodyText, messageBodyKey);
    }

    /// <summary>Tells a notice in words; the window grows with them.</summary>
    internal void ShowLines(Notice notice)
    {
        if (messageBodyText is null) return;
        const int most = 12;
        IEnumerable<string> lines = notice.Lines.Take(most).Select(TextMarkup.Escape);
        if (notice.Lines.Count > most) lines = lines.Append($"+{notice.Lines.Count - most}");
        if (notice.BodyText.Length > 0) lines = lines.Prepend(TextMarkup.Escape(notice.BodyText));
        ShowBody(string.Join('\n', lines));
        ChangeWindowSize(1120, Math.Max(462, 330 + messageBodyText.PreferredHeight), 0, 0);
    }

    public virtual void OnClickOK() => CallAndClose(onClickOK);

    /// <summary>A text with markup, which is no wording.</summary>
    protected void ShowBody(string text)
    {
        if (messageBodyText is null) return;
        messageBodyText.UseWordingKey = false;
        messageBodyText.Content = text;
    }
}
