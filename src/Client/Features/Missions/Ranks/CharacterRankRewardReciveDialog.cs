namespace Velmo;

/// <summary>What the ranks have given that a character has just reached.</summary>
public sealed class CharacterRankRewardReciveDialog : CharacterRankRewardDialog
{
    public void Setup(int charaId, int beforeRank, int afterRank)
    {
        Show(charaId, rank => rank.characterRank > beforeRank && rank.characterRank <= afterRank, null);
        SoundManager.Instance.PlaySEOneShot("SE_REWARD_DIALOG_OPEN");
    }
}
