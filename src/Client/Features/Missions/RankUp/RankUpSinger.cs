namespace Velmo;

/// <summary>Whoever a success is about: they come when its picture opens, and are glad.</summary>
public sealed class RankUpSinger : Component
{
    private const string Cheer = "happy-cheer";

    [Part] private readonly UIPartsModel2DCharacterViewer viewer = null!;
    private int characterId;

    public bool IsOnTheWay => viewer.CurrentStatus is ViewerStatus.Downloading or ViewerStatus.Downloaded or ViewerStatus.Loading;

    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>To be called before the picture opens.</summary>
    public void Setup(int characterId) => this.characterId = characterId;

    /// <summary>The first of the player's main deck, or of those in it who belong to a unit. Without any the unit's first singer comes.</summary>
    public void Setup(UnitType? unit = null) => characterId =
        DeckUtility.GetMainDeckCharacterIds().Concat(Master.GetMasterGameCharacterList()?.Select(static it => it.id) ?? [])
            .FirstOrDefault(id => unit is null || Master.GetMasterGameCharacter(id)?.UnitType == unit);

    protected override void OnEnabled()
    {
        if (Master.GetMasterGameCharacter(characterId) is not { } singer) return;
        viewer.Initialize();
        viewer.SetupCharacter(singer.id, singer.UnitType, () => viewer.Act(Cheer));
    }

    protected override void OnDisabled() => viewer.Destroy();
}
