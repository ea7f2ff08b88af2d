namespace Velmo;

/// <summary>Tells that the player's id can be pasted now.</summary>
public sealed class IDCopyCompleteDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText id = null!;

    public void Setup(string id) => this.id.Content = id;
}
