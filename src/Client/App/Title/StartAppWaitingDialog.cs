namespace Velmo;

/// <summary>Tells what a slow login is busy with. Asked to open it stays invisible, until <see cref="Show"/>.</summary>
public sealed class StartAppWaitingDialog : Common1ButtonDialog
{
    public override void Open()
    {
    }

    public void SetText(string key) => MessageBodyText?.SetWordingText(key);

    public void Show() => base.Open();
}
