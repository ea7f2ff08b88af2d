namespace Velmo;

/// <summary>Something that a dialog tells the player: what they got, or what is open to them now.</summary>
/// <param name="Dialog">Made for such notices: an <see cref="INoticeDialog"/>.</param>
/// <param name="Content">The records that it is about.</param>
public sealed record Notice(DialogType Dialog, object Content)
{
    /// <summary>Empty leaves what the template says.</summary>
    public string TitleKey { get; init; } = "";

    public string BodyText { get; init; } = "";

    public Action? OnClickOK { get; init; }
}
