namespace Velmo;

/// <summary>A rank of a character and what it gives.</summary>
public sealed class CharacterRankRewardRankCell : RewardConfirmDialogCell
{
    public void Setup(int rank) => ShowText($"{WordingManager.Get("WORD_CHARACTER_RANK")}{rank}");

    /// <summary>Room for one more card in challenge lives.</summary>
    public void AddChatacterSlorCell() =>
        AddItem().Setup(AssetBundleNames.GetCommonMaterialThumbnailName(), "slot", $"{WordingManager.Get("WORD_CHALLENGE_LIVE_SLOT")}+1");

    public void AddCell(CharacterRankAchieveResource gift) => AddItem().Setup(gift.resources ?? []);
}
