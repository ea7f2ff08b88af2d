namespace Velmo;

/// <summary>The number of a room was copied, and can be sent to friends.</summary>
public sealed class RoomIDCopyCompleteDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText roomId = null!;

    public void Setup(string id) => roomId.Content = id;
}
