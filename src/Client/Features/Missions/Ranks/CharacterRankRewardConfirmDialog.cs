namespace Velmo;

/// <summary>All ranks of a character and their rewards.</summary>
public sealed class CharacterRankRewardConfirmDialog : CharacterRankRewardDialog
{
    public void Setup(int charaId)
    {
        int reached = UserDataManager.Instance.GetCharacter(charaId)?.characterRank ?? 1;
        Show(charaId, static _ => true, rank => rank.characterRank <= reached);
    }
}
