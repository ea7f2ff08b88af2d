namespace Velmo;

/// <summary>All presents that were opened at once.</summary>
public sealed class PresentRewardDialog : Common1ButtonDialog
{
    [Part] private readonly ListView listView = null!;

    public void Setup(IReadOnlyList<UserPresentData> presents) =>
        listView.Fill(presents, static (PresentRewardCell cell, UserPresentData present) => cell.Setup(present));
}
