namespace Velmo;

/// <summary>A singer and how well the player knows them.</summary>
public sealed class CharacterRankCharacterSelectCell : CharacterSelectCellBase
{
    [Part] private readonly UIPartsCharacterRankBadge rank = null!;

    public override void Setup(MasterGameCharacter master, int index)
    {
        base.Setup(master, index);
        rank.Setup(UserDataManager.Instance.GetCharacter(master.id)?.characterRank ?? 1);
    }
}
