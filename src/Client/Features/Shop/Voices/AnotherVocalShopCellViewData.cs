namespace Velmo;

/// <summary>A song as others sing it.</summary>
public sealed record AnotherVocalShopCellViewData(
    MasterMusicAll MusicAll, MasterMusicVocal MusicVocal, int ShopId, MasterShopItem MasterShopItem, UserShopItem? UserData)
    : ShopCellViewData(ShopId, MasterShopItem, UserData)
{
    /// <summary>Who sings, in the order of the version.</summary>
    public int[] CharacterIds { get; } = [.. (MusicVocal.characters ?? []).Select(static it => it.characterId)];

    public string SingerNames => string.Join(", ", CharacterIds.Select(static id => MasterDataManager.Instance.GetMasterGameCharacter(id)?.FullName));
}
