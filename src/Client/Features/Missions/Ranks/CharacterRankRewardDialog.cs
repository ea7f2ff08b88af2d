namespace Velmo;

/// <summary>What the ranks of a character give: a row for each.</summary>
public abstract class CharacterRankRewardDialog : Common1ButtonDialog
{
    private const float RowHeight = 286;

    [Part] private readonly SceneObject rankRows = null!;

    /// <param name="isGot">None: nothing is marked as received, and also ranks without gifts are told.</param>
    private protected void Show(int characterId, Func<MasterCharacterRank, bool> isWanted, Func<MasterCharacterRank, bool>? isGot)
    {
        List<int> slots = MasterDataManager.Instance.GetMasterChallengeLiveSlotReleaseLevels(characterId) ?? [];
        foreach (MasterCharacterRank rank in (MasterDataManager.Instance.GetMasterCharacterRanks() ?? []).OrderBy(static it => it.characterRank))
        {
            // Everybody begins with the first.
            if (rank.characterId != characterId || rank.characterRank <= 1 || !isWanted(rank)) continue;
            var row = Templates.Create<CharacterRankRewardRankCell>(rankRows);
            row.Setup(rank.characterRank);
            row.GetImage = isGot?.Invoke(rank) == true;
            if (slots.Contains(rank.characterRank)) row.AddChatacterSlorCell();
            foreach (CharacterRankAchieveResource gift in rank.characterRankAchieveResources ?? [])
                if (isGot is null || gift.resources is { Length: > 0 }) row.AddCell(gift);
            foreach (int id in rank.rewardResourceBoxIds ?? [])
                if (MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_CHARACTER_RANK_REWARD, id) is { } box && box.IsExistDetails())
                    row.AddBox(box);
        }

        // The window has room for two.
        var window = (RectTransform)windowObject.Transform;
        if (rankRows.Children.Count < 2) window.Size = window.Size with { Y = window.Size.Y - RowHeight };
    }
}
