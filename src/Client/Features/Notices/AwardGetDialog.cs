namespace Velmo;

/// <summary>Names an award that the player has got.</summary>
public sealed class AwardGetDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText awardNameText = null!;

    public void Initialize(DummyAwardData data) => awardNameText.Content = $"[{data.Name}]";

    public sealed record DummyAwardData(int Id, string Name);
}
