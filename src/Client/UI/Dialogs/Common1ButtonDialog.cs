/*
 * Adds a message and one confirming button to DialogBase, which supplies the window, the header
 * and the closing. Initialize stores the callback, sets the wordings and connects the button; a
 * click then runs OnClickOK, which calls back and closes. Button, label, message and header may
 * each be missing from a template, and the steps for a missing one are skipped.
 */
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
        // Kept here because the base method uses only the title key and the size.
        this.onClickOK = onClickOK;
        base.Initialize(titleKey, messageBodyKey, okButtonLabelKey, onClickOK, dialogSize);
        SetWording(positiveButtonLabel, okButtonLabelKey);
        positiveButton?.OnClick.Add(OnClickOK);
        SetWording(messageBodyText, messageBodyKey);
    }

    /// <summary>
    /// An override replaces what the button does, and must itself see to the closing, for example
    /// through CallAndClose.
    /// </summary>
    public virtual void OnClickOK() => CallAndClose(onClickOK);

    /// <summary>A text with markup, which is no wording.</summary>
    protected void ShowBody(string text)
    {
        if (messageBodyText is null) return;
        messageBodyText.UseWordingKey = false;
        messageBodyText.Content = text;
    }
}
