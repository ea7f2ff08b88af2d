namespace Velmo;

/// <summary>Something that a dialog tells the player: what they got, or what is open to them now.</summary>
/// <param name="Content">The records that it is about, for the dialog that is made for them.</param>
/// <param name="Lines">The same in words, as long as there is no such dialog.</param>
public sealed record Notice(DialogType Dialog, object Content, IReadOnlyList<string> Lines)
{
    /// <summary>Empty leaves what the template says.</summary>
    public string TitleKey { get; init; } = "";

    public string BodyText { get; init; } = "";

    public Action? OnClickOK { get; init; }
}
